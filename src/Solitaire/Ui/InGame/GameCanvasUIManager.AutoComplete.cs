/*
 * Shows the offer to complete the game and finds a place for it among the cards. BuildAutoComplete
 * has to run first, as it makes one area with two buttons: a wide one for the middle of the table
 * and a small one for Spider games in landscape. ChooseAutoCompleteButton decides between them,
 * and ShowAutoComplete switches the area on or off, then places it. Placing tries ever less strict
 * demands and falls back to the usual place, so the offer appears even on a crowded table.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

// The offer to complete the game.
public sealed partial class GameCanvasUIManager
{
    private const float UsualAutoCompleteWidth = 500, LeastAutoCompleteWidth = 380, AutoCompleteHeight = 118, AwayFromPiles = 9;

    /// <summary>
    /// Has no size of its own. Both buttons sit around its middle, so moving it moves them, and
    /// switching it off hides them.
    /// </summary>
    private Node autoCompleteAreaRT = null!;
    private Node autoCompleteDefaultButtonRT = null!;
    private PushButton autoCompleteDefaultButton = null!;
    private Node autoCompleteButtonLandscapeSpiderRT = null!;

    public bool IsAutoCompleteShown => autoCompleteAreaRT.IsActiveInTree;

    private void BuildAutoComplete()
    {
        autoCompleteAreaRT = new Node("AutoComplete", Node) { Anchor = Side.Bottom, SizeDelta = Vector2.Zero, IsActive = false };
        autoCompleteAreaRT.Add<PointerLayer>();
        var button = autoCompleteAreaRT.AddButton(ButtonKind.Primary, () => Localization.AutoComplete, Data.AutoCompleteClicked, "auto", AutoCompleteHeight);
        autoCompleteDefaultButton = button;
        autoCompleteDefaultButtonRT = button.Node.AtMiddle(0, 0, UsualAutoCompleteWidth, AutoCompleteHeight);
        var smallButton = autoCompleteAreaRT.AddButton(ButtonKind.Primary, () => Localization.AutoCompleteForSmallButton, Data.AutoCompleteClicked, height: Buttons.InRow);
        smallButton.Label!.Node.Fill(left: 8, right: 8);
        autoCompleteButtonLandscapeSpiderRT = smallButton.Node.AtMiddle(0, 0, 236, AutoCompleteHeight);
        foreach (var node in (ReadOnlySpan<Node>)[autoCompleteDefaultButtonRT, autoCompleteButtonLandscapeSpiderRT]) node.Add<GrowsIn>();
    }

    /// <summary>
    /// These values are copied, unlike the button's words, which come from a function. After a
    /// change of language this has to run again.
    /// </summary>
    private void SpaceAutoCompleteLabel()
    {
        var label = autoCompleteDefaultButton.Label!;
        label.CharacterSpacing = Localization.AutoCompleteButtonCharacterSpacing;
        label.Margins = new Padding(0, Localization.AutoCompleteButtonTextBottomMargin, 0, 0);
    }

    /// <summary>
    /// Never below 500: words that need 430 leave it at 500, words that need 560 widen it to 560.
    /// </summary>
    private float AutoCompleteWidth => Math.Max(UsualAutoCompleteWidth, autoCompleteDefaultButton.WidthForWords);

    /// <summary>With smaller words.</summary>
    private float NarrowAutoCompleteWidth =>
        Math.Max(LeastAutoCompleteWidth, autoCompleteDefaultButton.WidthForWords - 0.18f * autoCompleteDefaultButton.Label!.PreferredWidth);

    /// <summary>
    /// Without a game the comparison is null == true, which is false, so the wide button is used.
    /// </summary>
    private static bool MayHaveSmallAutoCompleteButton => Game?.SolitaireType.IsOfSpiderFamily() == true;

    public bool ShouldUseSpiderAutoCompleteButton() => isLandscape && MayHaveSmallAutoCompleteButton;

    /// <summary>
    /// Exactly one of the two is active. The choice depends on the game and the orientation, so it
    /// has to be repeated when either changes.
    /// </summary>
    private void ChooseAutoCompleteButton()
    {
        var isSmall = ShouldUseSpiderAutoCompleteButton();
        autoCompleteButtonLandscapeSpiderRT.IsActive = isSmall;
        autoCompleteDefaultButtonRT.IsActive = !isSmall;
    }

    /// <summary>
    /// Null without a game, a stock or a view that still exists, so callers can skip the stock.
    /// </summary>
    private static Node? StockView => (Game?.Stock?.UIConnector as StockUIConnector) is { } view && view.Exists() ? view.Node : null;

    /// <summary>The small button takes the place of the stock, which has no cards left by then.</summary>
    private void PlaceSmallAutoCompleteButton()
    {
        // The list pattern needs at least one foundation with a view; an empty list ends here too.
        if (!ShouldUseSpiderAutoCompleteButton() || Game!.Foundations is not [{ UIConnector: FoundationUIConnector first }, ..] || !first.Exists()) return;
        // The foundation's place on the screen is converted to this node's coordinates, then moved
        // 9 to the right for right-handed players and 9 to the left for others. The height stays
        // as it is.
        var place = Node.FromScreenPoint(first.Node.ScreenPosition).X + (OptionsManager.IsRightHanded ? AwayFromPiles : -AwayFromPiles);
        autoCompleteButtonLandscapeSpiderRT.AnchoredPosition = autoCompleteButtonLandscapeSpiderRT.AnchoredPosition with { X = place };
    }

    public void ShowAutoComplete(bool isToShowAutoComplete)
    {
        // Comes before placing, because PlaceAutoComplete asks IsAutoCompleteShown and would
        // otherwise skip the search for a free place.
        autoCompleteAreaRT.IsActive = isToShowAutoComplete;
        PlaceAutoComplete();

        // A turned screen may have left the stock hidden.
        if (MayHaveSmallAutoCompleteButton && StockView is { } stock) stock.IsActive = !(isToShowAutoComplete && isLandscape);
    }

    /// <summary>In the middle above the menu bar, or as near to that as the cards allow.</summary>
    private void PlaceAutoComplete()
    {
        if (IsAutoCompleteShown && autoCompleteDefaultButtonRT.IsActive)
        {
            var (place, width) = FindPlaceForAutoComplete();
            autoCompleteAreaRT.AnchoredPosition = place;
            autoCompleteDefaultButtonRT.SizeDelta = new Vector2(width, AutoCompleteHeight);
        }
        else autoCompleteAreaRT.AnchoredPosition = UsualPlaceOfAutoComplete;
        // Runs last, when the offer's place and size, which OfferArea reports, are settled.
        PlaceNotices();
    }

    /// <summary>
    /// Measured up from the bottom: 330 with the badge, 300 without, each raised by the banner's
    /// offset, so 330 becomes 430 for an offset of 100. Compact landscape uses 270 and adds
    /// nothing.
    /// </summary>
    private Vector2 UsualPlaceOfAutoComplete => new(0, IsCompactLandscape ? 270 : (playModeBadgeRT.IsActive ? 330 : 300) + UiManager.GetBottomOffsetForAdBanner());

    private (Vector2 Place, float Width) FindPlaceForAutoComplete()
    {
        var (piles, lastCards) = (GetAreasOfContainers(), GetAreasOfLastCards());
        // Each search runs if the one before found nothing: full width clear of whole piles, then
        // narrow, then full width clear of the last cards alone. With 540 for the words and a
        // label of 400, narrow means 540 - 72 = 468. If all fail, the offer takes its usual place
        // and may cover cards.
        return Find(AutoCompleteWidth, piles) ?? Find(NarrowAutoCompleteWidth, piles) ?? Find(AutoCompleteWidth, lastCards)
            ?? (UsualPlaceOfAutoComplete, AutoCompleteWidth);

        (Vector2, float)? Find(float width, List<Rect> taken) =>
            FindFreePlace(new Vector2(width, AutoCompleteHeight), UsualPlaceOfAutoComplete, taken) is { } place ? (place, width) : null;
    }

    /// <summary>Of the offer in the middle of the table; the small one is in nobody's way.</summary>
    private Rect? OfferArea => !IsAutoCompleteShown || !autoCompleteDefaultButtonRT.IsActive ? null
        : AreaAround(autoCompleteAreaRT.AnchoredPosition, autoCompleteDefaultButtonRT.Size);
}
