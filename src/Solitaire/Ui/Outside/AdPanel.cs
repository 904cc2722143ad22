/*
 * Shows a plain panel that behaves like a timed advertisement, and a plain strip in place of a
 * banner. Open builds the panel and adds the component, which counts down each frame and shows the
 * cross when leaving is allowed. Leave then tells the caller whether the full time had passed.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Looks like no advertisement in particular, but lasts and closes like one.</summary>
public sealed class AdPanel : Component, IEachFrame
{
    private const string Words = "Advertisement";
    private const float ButtonSize = 108, FromEdge = 26;

    private static readonly SKColor Ground = new(0xFF222732), Quiet = new(0xFFA9B1C7);

    private float seconds;
    private bool mayBeLeftEarly;
    private Action<bool> closed = null!;
    private Node cross = null!;
    private Wording countdown = null!;
    private double start;
    /// <summary>
    /// Minus one never equals a real count, so the first frame always writes the text and sets the
    /// cross.
    /// </summary>
    private int shownSeconds = -1;

    private float SecondsLeft => Math.Max(0, seconds - World!.SecondsSince(start));

    public static Node Open(TopSheet sheet, string network, float seconds, bool mayBeLeftEarly, Action<bool> closed)
    {
        AdPanel ad = null!;
        // The component is added only further down; the action reads the variable when it is
        // called, not now.
        var panel = sheet.Open(Words, () => ad.Leave());
        panel.AddGround(Ground);
        panel.Add<KeyboardPath>();
        panel.AddText(Look.Title, SKColors.White, () => Words, isNumber: true);
        panel.AddText(Look.Value, Quiet, () => network, isNumber: true).Node.Fill(top: 150);
        // Set while adding, because OnCreated already needs these values.
        ad = panel.Add<AdPanel>(ad => (ad.seconds, ad.mayBeLeftEarly, ad.closed) = (seconds, mayBeLeftEarly, closed));
        return panel;
    }

    public static Node AddBanner(TopSheet sheet, int height, bool isAtTop)
    {
        const float textPart = 0.36f;
        // Anchors and pivot share this edge, so the strip spans the width and grows inwards from
        // it.
        var edge = isAtTop ? 1 : 0;
        var strip = new Node(Words, sheet.Strips)
        {
            AnchorMin = new Vector2(0, edge), AnchorMax = new Vector2(1, edge), Pivot = new Vector2(0.5f, edge), SizeDelta = new Vector2(0, height),
        };
        strip.AddGround(Ground);
        strip.AddText(new TextStyle(height * textPart, Font.Bold), Quiet, () => Words, isNumber: true);
        return strip;
    }

    protected override void OnCreated()
    {
        start = World!.PreciseTime;
        cross = Node.AddCross(ButtonKind.OnHead, Leave, ButtonSize / 2).Node.At(Side.TopRight, FromEdge, FromEdge, ButtonSize, ButtonSize);
        var left = Node.AddText(Look.Score, SKColors.White, isNumber: true);
        // The count stands beside a cross that is there from the start, otherwise in the place
        // where the cross will appear.
        left.Node.At(Side.TopRight, mayBeLeftEarly ? FromEdge + ButtonSize : FromEdge, FromEdge, ButtonSize, ButtonSize);
        countdown = left.Node.Get<Wording>()!;
        EachFrame();
    }

    public void EachFrame()
    {
        // Rounded up: 4.2 seconds show as 5, and 0 appears only when the time is over.
        var left = (int)MathF.Ceiling(SecondsLeft);
        if (left == shownSeconds) return;
        shownSeconds = left;
        countdown.Say(() => left > 0 ? $"{left}" : "");
        cross.IsActive = mayBeLeftEarly || left == 0;
    }

    private void Leave()
    {
        // The sheet can call this too, so a hidden cross blocks leaving that way as well.
        if (cross.IsActive) closed(SecondsLeft == 0);
    }
}
