namespace Calyra.Solitaire;

/// <summary>A size in canvas units and a cut: the narrower display cut is for titles and big numbers.</summary>
public readonly record struct TextStyle(float Size, bool IsBold = false, bool IsDisplay = false);
