using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Opens, closes and replaces windows by type and keeps the stack of those that are open. A running game stands
/// still while a window that stops game time is open. The in-game screen is a window, but never on the stack.
/// </summary>
public sealed class WindowManager : Component, IEachFrame
{
    private readonly List<OpenWindowEntry> openWindows = [];
    private readonly Dictionary<(WindowType Type, bool IsPortrait), AbstractUiWindow> lastingWindows = [];

    /// <summary>Windows that take each other's place within a frame make one sound.</summary>
    private SoundableActions? dueSound;

    private sealed record OpenWindowEntry(WindowUiData Row, AbstractUiWindow Window)
    {
        public WindowType Type => Row.WindowType;
    }

    /// <summary>Where windows are made; the last child is on top.</summary>
    public Node WindowLayer { get; set; } = null!;

    /// <summary>Where the in-game screens are made, below all windows.</summary>
    public Node GameLayer { get; set; } = null!;

    /// <summary>Open windows close only to come back in another shape. Whatever moves on them is at its end at once, without a sound.</summary>
    public bool IsRebuilding { get; private set; }

    /// <summary>One window is being exchanged for another in two steps.</summary>
    public bool ManualWindowsReplacementInProgress { get; private set; }

    private static UiManager Hub => Singletons.Instance.UiHub;

    protected override void OnCreated() => Singletons.Instance.WindowManager = this;

    public void EachFrame()
    {
        if (dueSound is { } sound) Hub.PlaySFX(sound);
        dueSound = null;
    }

    public void OpenWindow(WindowType newWindowType, bool shouldPlaySfx)
    {
        var row = WindowRegistry.AllWindows[newWindowType];
        if (shouldPlaySfx && !IsRebuilding) dueSound = SoundableActions.OPEN_MENU;
        if (row.ShouldStopGameTime && Singletons.Instance.Game is { GameState: SolitaireGameState.DURING_GAME })
        {
            Singletons.Instance.SolverManager!.PauseCurrentlyPlayingMoves();
            Hub.PauseGame();
            Hub.TerminateHintsAndNotifications();
        }
        if (GetTopWindow() == newWindowType) return;

        Singletons.Instance.AnalyticsManager.LogCrashlytics("Open window " + newWindowType);
        var window = row.InstantiatedFromPrefab ? Make(row, WindowLayer) : SwitchOn(row, WindowLayer);
        // A lasting window exists once: opened again from another one, it comes to the top.
        openWindows.RemoveAll(entry => entry.Window == window);
        openWindows.Add(new OpenWindowEntry(row, window));
        window.Initialize(newWindowType);
        Singletons.Instance.GameManager.ShowOrHideAdsBanner();
        Singletons.Instance.GameManager.ScreenCounters.WindowOpened(newWindowType);
    }

    public static AbstractUiWindow Make(WindowUiData row, Node parent)
    {
        // Built before it is attached, so that it is created only when it knows its shape.
        var node = new Node(row.WindowType.ToString());
        var window = row.Make();
        window.IsPortrait = Hub.IsPortraitOrientation;
        node.AddSheet(window.HasWholeUnit);
        node.Add(window);
        node.SetParent(parent, keepPlaceOnScreen: false);
        return window;
    }

    private AbstractUiWindow SwitchOn(WindowUiData row, Node parent)
    {
        var key = (row.WindowType, Hub.IsPortraitOrientation);
        if (!lastingWindows.TryGetValue(key, out var window))
            return lastingWindows[key] = Make(row, parent);
        window.Node.IsActive = true;
        window.Node.MoveToFront();
        return window;
    }

    public void CloseWindow(WindowType windowType, bool mayResumeTime, bool shouldPlaySfx)
    {
        if (shouldPlaySfx) dueSound ??= SoundableActions.CLOSE_MENU;
        Singletons.Instance.AnalyticsManager.LogCrashlytics("Close window " + windowType);
        var index = openWindows.FindLastIndex(entry => entry.Type == windowType);
        if (index >= 0)
        {
            var (row, window) = openWindows[index];
            openWindows.RemoveAt(index);
            if (!IsRebuilding) Afterimage.Leave(window.Node);
            window.OnClosing();
            if (row.InstantiatedFromPrefab) window.Node.Destroy();
            else window.Node.IsActive = false;
        }
        if (mayResumeTime && (!IsGameTimeStopped || Singletons.Instance.SolverManager!.IsSolverWindowOpen))
            Hub.ResumeGame();
    }

    public void CloseTopWindow()
    {
        if (GetTopWindow() is { } top) CloseWindow(top, mayResumeTime: true, shouldPlaySfx: true);
    }

    /// <returns>Whether a list of games lay open over the top window.</returns>
    public bool CloseOpenList()
    {
        var list = openWindows.LastOrDefault()?.Window.Node.FindAll<GamesDropdownListUIConnector>(includeInactive: false).Find(list => list.IsOpen);
        list?.CloseDropdownList();
        return list is not null;
    }

    public void BackClickedTopWindow() => openWindows.LastOrDefault()?.Window.BackClicked();

    /// <summary>With the same type on both sides the window starts afresh.</summary>
    public void ReplaceWindow(WindowType oldWindowType, WindowType newWindowType, bool shouldPlaySfx)
    {
        CloseWindow(oldWindowType, mayResumeTime: false, shouldPlaySfx: false);
        OpenWindow(newWindowType, shouldPlaySfx);
    }

    public void ManualWindowReplacementStarted() => ManualWindowsReplacementInProgress = true;

    public void ManualWindowReplacementEnded() => ManualWindowsReplacementInProgress = false;

    /// <summary>False when one of them was made for a screen of another size and can't follow.</summary>
    public bool FitScreen => openWindows.TrueForAll(entry => entry.Window.FitsScreen);

    /// <summary>
    /// After the screen changed its shape or the language: all open windows come back as they were, and lists where they were read.
    /// What had begun on them has ended.
    /// </summary>
    public void RebuildOpenWindows()
    {
        IsRebuilding = true;
        try { MakeOpenWindowsAnew(); }
        finally { IsRebuilding = false; }
    }

    private void MakeOpenWindowsAnew()
    {
        foreach (var entry in openWindows.ToArray()) entry.Window.FinishMovements();
        var before = openWindows.ConvertAll(entry => (entry.Row, entry.Window, Place: entry.Window.Get<Page>()?.Scroll.NormalisedPosition));
        CloseAll();
        SetOpenGameCanvas();
        var after = before.ConvertAll(entry =>
        {
            OpenWindow(entry.Row.WindowType, shouldPlaySfx: false);
            return openWindows.FindLast(open => open.Type == entry.Row.WindowType)?.Window;
        });
        foreach (var ((_, window, place), now) in before.Zip(after))
        {
            if (!now.Exists()) continue;
            now.ContinueFrom(window);
            if (place is { } read && now.Get<Page>() is { } page) page.Scroll.NormalisedPosition = read;
        }
        if (before.Count > 0) World!.RunNew();
    }

    public void CloseAll()
    {
        while (GetTopWindow() is { } top) CloseWindow(top, mayResumeTime: false, shouldPlaySfx: false);
    }

    /// <summary>Windows that are made at every opening read the language then; only the lasting ones are told.</summary>
    public void ChangeLanguage()
    {
        foreach (var window in lastingWindows.Values) window.ChangeLanguage();
    }

    public void AppInitializationFinished()
    {
        SetOpenGameCanvas();
        Singletons.Instance.LoadingUiManager.FadeoutAndClose();
    }

    /// <summary>Shows the in-game screen that fits the window's shape.</summary>
    public void SetOpenGameCanvas()
    {
        if (lastingWindows.TryGetValue((WindowType.IN_GAME, !Hub.IsPortraitOrientation), out var other)) other.Node.IsActive = false;
        SwitchOn(WindowRegistry.AllWindows[WindowType.IN_GAME], GameLayer).Initialize(WindowType.IN_GAME);
    }

    public bool IsWindowOpen(WindowType windowType) => openWindows.Exists(entry => entry.Type == windowType);

    public WindowType? GetTopWindow() => openWindows.LastOrDefault()?.Type;

    public bool IsGameTimeStopped => openWindows.Exists(entry => entry.Row.ShouldStopGameTime);

    public bool AreAnyWindowsOpen() => openWindows.Count > 0;

    public WindowBackBehaviour GetTopWindowBackBehaviour() =>
        openWindows.LastOrDefault()?.Row.BackBehaviour ?? WindowBackBehaviour.QUIT_APP;

    public bool IsWindowExacltyUnderneath(WindowType lowerWindowType, WindowType upperWindowType)
    {
        var lower = openWindows.FindIndex(entry => entry.Type == lowerWindowType);
        return lower >= 0 && openWindows.FindIndex(entry => entry.Type == upperWindowType) == lower + 1;
    }
}
