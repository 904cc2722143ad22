/*
 * Gives screens the measures that have to follow the length of a language's texts. Each property
 * hands its usual value to Layout, and the type of that value has to fit the property. Data files
 * name the values that differ, so renaming a property here affects them too.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Sizes, spacings and switches that depend on how long a language's texts are, with the values that fit English-length
/// texts. A language's data file names the ones that differ.
/// </summary>
public abstract partial class BaseLocalization
{
    public float BottomMenuButtonsFontSizeLandscape => Layout(49f);
    public float BottomMenuButtonsFontSizePortrait => Layout(46f);
    public float AutoCompleteButtonCharacterSpacing => Layout(0f);
    public float AutoCompleteButtonTextBottomMargin => Layout(0f);
    public float KivStoriesAddToAlbumFontSize => Layout(56f);
    /// <summary>
    /// Below zero the letters stand closer than the font sets them, which makes room for longer
    /// words.
    /// </summary>
    public float KivStoriesAddToAlbumCharSpacing => Layout(-2f);
    public float KivStoriesLockedFontSize => Layout(80f);
    public float KivStoriesIntroMessageHeightPortrait => Layout(380f);
    public float KivStoriesIntroHeaderFontSizePortrait => Layout(55f);
    public float KivStoriesIntroMessageFontSizePortrait => Layout(55f);
    /// <summary>
    /// Equal to the portrait height by default, but separate, so that a language can change one
    /// orientation without the other.
    /// </summary>
    public float KivStoriesIntroMessageHeightLandscape => Layout(380f);
    public float KivStoriesIntroHeaderFontSizeLandscape => Layout(52f);
    public float KivStoriesIntroMessageFontSizeLandscape => Layout(52f);
    public float KivStoriesFarewellMessageHeight => Layout(324f);
    /// <summary>
    /// A whole number, unlike the other character spacings here, so fractions can't be used.
    /// </summary>
    public int QuitAppCharacterSpacing => Layout(0);
    public float EndGameRibbonTextCurve => Layout(16f);
    public float EndGameRibbonCharacterSpacing => Layout(0f);
    public float EndGameRibbonFontSize => Layout(170f);
    /// <summary>
    /// Negative, to draw the lines of the explanation closer together.
    /// </summary>
    public float FreecellEplanationTextLineSpacing => Layout(-15f);
    public Vector2 FreecellExplanationTextPostion => Layout(new Vector2(65, 4));
    /// <summary>
    /// Set apart from the position of the explanation, so moving one of them leaves the other where
    /// it is.
    /// </summary>
    public Vector2 FreecellReadMorePosition => Layout(new Vector2(661, 5));
    public int FreecellReadMoreVerticalAlignment => Layout(TextAlignment.Capline);
    public float NewGameMenuButtonsFontSize => Layout(64f);
    public float MenuSaveLoadButtonsFontSize => Layout(66f);
    public float MenuCollectiblesButtonLeftOffset => Layout(0f);
    public float ThemesLevelLineFontSize => Layout(56f);
    public float ThemesTabButtonsFontSize => Layout(50f);
    public int MenuCollectiblesButtonAlignment => Layout(TextAlignment.Capline);
    public int DailyChallengeButtonFontSize => Layout(50);
    public bool DailyChallengeButtonShouldBeWithIcon => Layout(true);

    /// <summary>The tab says <see cref="Stories"/> where <see cref="DiduruvedEduzozi"/> is too long for it.</summary>
    public bool CollectiblesTabHasShortName => Layout(false);
}
