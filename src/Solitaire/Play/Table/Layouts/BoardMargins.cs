namespace Calyra.Solitaire;

/// <summary>Whether the player may ask for more room above a landscape board.</summary>
public enum LandscapeTopMarginMode { ACCORDING_TO_OPTION, IRRELEVANT }

/// <summary>Gaps of a family's board.</summary>
/// <param name="BetweenColumns">In card widths.</param>
/// <param name="BetweenRows">In card heights.</param>
/// <param name="Edge">Above and below everything, in board heights.</param>
public readonly record struct BoardMargins(
    float BetweenColumns, float BetweenRows, float Edge, LandscapeTopMarginMode LandscapeTop = LandscapeTopMarginMode.ACCORDING_TO_OPTION);
