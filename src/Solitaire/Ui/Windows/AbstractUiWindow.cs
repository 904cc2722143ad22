using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The base of every window: a component that builds its screen, one for each shape of the window.</summary>
public abstract class AbstractUiWindow : Component
{
    protected WindowType windowType;
    private object? arrangedFor;

    protected static UiManager UiManager => Singletons.Instance.UiHub;
    protected static WindowManager WindowManager => Singletons.Instance.WindowManager;
    protected static BaseLocalization Localization => UiManager.Localization;

    /// <summary>Set before the window is built.</summary>
    public bool IsPortrait { get; internal set; }

    /// <summary>It is one large picture, which grows with the window. All others have the <see cref="SmallUnit"/> on a monitor.</summary>
    public virtual bool HasWholeUnit => false;

    /// <summary>Makes the nodes of the screen, once, with their texts in the current language.</summary>
    protected abstract void Build();

    /// <summary>Puts every text in the current language. Only windows that are kept when they close are asked.</summary>
    public virtual void ChangeLanguage()
    {
        foreach (var wording in Node.FindAll<Wording>()) wording.ChangeLanguage();
        foreach (var part in Node.FindAll<ReadingSide>()) part.ChangeLanguage();
    }

    /// <summary>Called at every opening, when the window is already visible.</summary>
    public virtual void Initialize(WindowType windowType) => (this.windowType, arrangedFor) = (windowType, ArrangedFor);

    /// <summary>Nobody sees the window: it only moves and draws as it will at its first opening.</summary>
    /// <seealso cref="Rehearsal"/>
    public virtual void Rehearse(WindowType windowType) => Initialize(windowType);

    /// <summary>
    /// Layouts follow the screen while its size changes. What else the arrangement depends on belongs here: when it becomes
    /// another, the window is made anew.
    /// </summary>
    protected virtual object? ArrangedFor => null;

    public bool FitsScreen => Equals(ArrangedFor, arrangedFor);

    /// <summary>The window is about to be made anew: what moves on it ends, and what should follow happens now.</summary>
    public virtual void FinishMovements() => World!.ResumeSteps(Node);

    /// <summary>
    /// Made anew after the screen changed its shape, the window takes over what the player had begun. All others that were open
    /// are open again.
    /// </summary>
    public virtual void ContinueFrom(AbstractUiWindow before) { }

    /// <summary>
    /// For the window's own buttons. Escape comes here only where <see cref="WindowRegistry"/> lets the window decide: what
    /// must happen whenever it closes belongs into <see cref="OnClosing"/>.
    /// </summary>
    public virtual void CloseSelf() => WindowManager.CloseWindow(windowType, mayResumeTime: true, shouldPlaySfx: true);

    /// <summary>The manager is taking the window off the screen, whoever asked for it.</summary>
    public virtual void OnClosing() { }

    /// <summary>For windows that decide themselves what Back does.</summary>
    public virtual void BackClicked() => CloseSelf();

    /// <summary>This window is gone before the action opens another one, and nothing shows between the two.</summary>
    protected void CloseAndThen(Action action)
    {
        WindowManager.ManualWindowReplacementStarted();
        CloseSelf();
        action();
        WindowManager.ManualWindowReplacementEnded();
    }

    protected override void OnCreated() => Build();
}
