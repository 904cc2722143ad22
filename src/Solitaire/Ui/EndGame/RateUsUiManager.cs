/*
 * Shows a popup with a row of stars that spring up one after another, and reports the player's
 * choice to EndGameUIManager. Build makes the stars, which Initialize then animates, so it has to
 * run first.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Asks a player who has won often to rate the program.</summary>
public sealed class RateUsUiManager : AbstractUiWindow
{
    private const int Stars = 5;
    private const float StarSize = 84, BetweenStars = 0.08f;

    private readonly List<Node> stars = [];

    protected override void Build()
    {
        var popup = Popup.On(Node, Kiv.Joy);
        var row = new Node("Stars", popup.Content).Wants(-1, StarSize + Look.Space2);
        for (var place = 0; place < Stars; place++)
        {
            var star = row.AddIcon("star-full", StarSize, Look.Accent2).Node;
            // Centres the row: with five stars the third stands at 0 and the others one or two
            // steps beside it.
            star.AnchoredPosition = new Vector2((place - (Stars - 1) / 2f) * (StarSize + Look.Space2), 0);
            stars.Add(star);
        }
        popup.Explanation(() => Localization.RateUsDescription);
        popup.Answer(() => Localization.RateUsButtonText, RateUsClicked);
        popup.Content.AddCross(ButtonKind.Soft, CloseSelf, 44, 44).Node.Free().At(Side.TopRight, 30, 30, 88, 88);
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        for (var place = 0; place < Stars; place++)
        {
            var star = stars[place];
            // The stars start at 0.25, 0.33 and so on to 0.57 seconds, so the last is done after
            // 0.87.
            this.Animate(0.3f, Curve.Spring, t => star.Scale = new Vector2(t), delay: 0.25f + place * BetweenStars);
        }
    }

    public void RateUsClicked()
    {
        Singletons.Instance.EndGameUIManager!.RateUsClicked();
        // Calls the base and not the override below, which would also report the window as closed
        // without a rating.
        base.CloseSelf();
    }

    public override void CloseSelf()
    {
        Singletons.Instance.EndGameUIManager!.RateUsClosed();
        base.CloseSelf();
    }
}
