using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A size in canvas units and a font.</summary>
public readonly record struct TextStyle(float Size, Font Font)
{
    public void ApplyTo(Text text) => (text.Size, text.Font) = (Size, Font);
}
