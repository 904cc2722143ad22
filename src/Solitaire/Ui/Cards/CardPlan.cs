using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Where the middle of a card stands and how large it is: a big index or a bar pushes it down.</summary>
internal readonly record struct CardPlan(SKPoint Middle, float CourtScale, float AceScale, float PipScale)
{
    public static CardPlan For(CardFrontStyle style) => style switch
    {
        { Index: CardIndex.Grand } => new(new(125, 228), 0.70f, 0.78f, 0.86f),
        { Frame: CardFrame.Bar } => new(new(125, 222), 0.76f, 0.85f, 0.86f),
        _ => new(new(125, 177.5f), 1, 1, 1),
    };
}
