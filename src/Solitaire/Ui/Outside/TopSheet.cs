using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Lies above all windows and the loading curtain, for what isn't the game's own: advertisements, and what the system would
/// ask or show. While a panel stands here, pointer and keys belong to it. No new layout touches it.
/// </summary>
public sealed class TopSheet : Component, IOutsidePanels
{
    private Node panels = null!;

    /// <summary>Below the panels and in pixels of the screen, for what only takes a strip of the window.</summary>
    public Node Strips { get; private set; } = null!;

    public static bool IsInUse => Singletons.Instance.TopSheet is { panels.Children.Count: > 0 };

    protected override void OnCreated()
    {
        Singletons.Instance.OutsidePanels = this;
        Strips = new Node("Strips", Node).Fill();
        panels = new Node("Panels", Node);
        panels.AddSheet();
    }

    /// <summary>Covers the window until the node is destroyed. Put a <see cref="Popup"/> on it, or a ground that takes touches.</summary>
    /// <param name="escaped">What Escape does, if anything.</param>
    public Node Open(string name, Action? escaped = null)
    {
        World!.Pointer.Cancel();
        var panel = new Node(name, panels).Fill();
        panel.Add<KeyKeeper>(keeper => keeper.Escaped = escaped);
        return panel;
    }

    public Node OpenAdvertisement(string network, float seconds, bool mayBeLeftEarly, Action<bool> closed) =>
        AdPanel.Open(this, network, seconds, mayBeLeftEarly, closed);

    public Node AddBanner(int height, bool isAtTop) => AdPanel.AddBanner(this, height, isAtTop);
    public void AskForConsent(bool mayStay, Action<bool?> closed) => ConsentQuestion.Ask(this, mayStay, closed);
    public void OfferToShare(SharedApp app, Action<string> shared) => ShareSheet.Open(this, app, shared);

    private sealed class KeyKeeper : Component, IEachFrame
    {
        public Action? Escaped { get; set; }

        protected override void OnEnabled() => World!.Input.KeyboardFocus = null;

        public void EachFrame()
        {
            var input = World!.Input;

            // A window below may be made anew and want to be typed into.
            if (input.KeyboardFocus is Component focus && !focus.Node.IsWithin(Node)) input.KeyboardFocus = null;
            if (input.WasPressed(Key.Escape) && Node.SiblingIndex == Node.Parent!.Children.Count - 1) Escaped?.Invoke();
        }
    }
}
