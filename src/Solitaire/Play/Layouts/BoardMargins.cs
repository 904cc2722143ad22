namespace Calyra.Solitaire;

/// <summary>Whether a landscape board keeps more room above it, for everything that hangs from the upper edge.</summary>
public enum LandscapeTopMarginMode { LARGE_MARGIN, ACCORDING_TO_OPTION, IRRELEVANT }

/// <summary>Gaps of a family's board.</summary>
/// <param name="BetweenColumns">In card widths.</param>
/// <param name="BetweenRows">In card heights.</param>
/// <param name="Edge">Above and below everything, in board heights.</param>
public readonly record struct BoardMargins(
    float BetweenColumns, float BetweenRows, float Edge, LandscapeTopMarginMode LandscapeTop = LandscapeTopMarginMode.ACCORDING_TO_OPTION);
