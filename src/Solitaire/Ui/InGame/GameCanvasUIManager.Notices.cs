using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

// What appears over the table for a while: notices and the offer to complete the game.
public sealed partial class GameCanvasUIManager
{
    private const float NoticeMiddle = 56, FreecellExplanationBottom = 20;
    private const float AutoCompleteWidth = 500, AutoCompleteHeight = 118, AwayFromPiles = 26;
    private const float SecondsBeforeFade = AllElementsForUIFromInspector.notificationDuration - AllElementsForUIFromInspector.notificationFadeOutDuration;

    private bool isNotificationCurrentlyShown;
    private bool isFreecellExplanationCurrentlyShown;
    private Node notificationRT = null!;
    private CanvasGroup notificationCanvasGroup = null!;
    private Image notificationIcon = null!;
    private Text notificationText = null!;
    private Node freecellExplanationRT = null!;
    private CanvasGroup freecellExplanationCanvasGroup = null!;
    private Text freecellExplanationText = null!;
    private PushButton freecellExplanationButton = null!;
    private Node autoCompleteAreaRT = null!;
    private Node autoCompleteDefaultButtonRT = null!;
    private PushButton autoCompleteDefaultButton = null!;
    private Node autoCompleteButtonLandscapeSpiderRT = null!;

    private void BuildNotices()
    {
        notificationRT = new Node("Notice", Node) { Anchor = Side.Bottom, SizeDelta = new(400, 72), IsActive = false };
        notificationRT.AddPlate(PlateStyle.GlassNotice with { Radius = 36 }).Touchable = false;
        notificationCanvasGroup = notificationRT.Add<CanvasGroup>();
        notificationRT.Add<GrowsIn>();
        notificationRT.Add<HorizontalGroup>(row =>
            (row.Padding, row.Spacing, row.SizesChildren, row.Alignment) = (new Padding(26, 14, 34, 14), 16, true, Side.Middle));
        notificationRT.Add<ContentFitter>(fit => fit.Horizontal = fit.Vertical = true);
        notificationIcon = notificationRT.AddIcon("hint", 42, Look.Accent);
        notificationIcon.Node.Wants(42, 42);
        notificationText = notificationRT.AddText(new TextStyle(34, Font.Regular), SKColors.White);
        notificationText.Wrap = false;

        freecellExplanationRT = new Node("FreecellExplanation", Node) { Anchor = Side.Bottom, Pivot = Side.Bottom, SizeDelta = new(1000, 132), IsActive = false };
        freecellExplanationRT.AddPlate(PlateStyle.GlassNotice with { Radius = 44 }).Touchable = false;
        freecellExplanationCanvasGroup = freecellExplanationRT.Add<CanvasGroup>();
        freecellExplanationRT.Add<GrowsIn>();
        freecellExplanationText = freecellExplanationRT.AddText(new TextStyle(36, Font.Regular), SKColors.White,
            () => Localization.FreecellExplanationThereAreNotEnoughEmptySpacesForThisMove);
        freecellExplanationButton = freecellExplanationRT.AddButton(ButtonKind.Soft, () => Localization.FreecellExplanationButtonText,
            Data.FreecellExplanationReadMoreClicked, height: Buttons.InRow);
    }

    private void PlaceFreecellExplanation()
    {
        Place(freecellExplanationText.Node, Localization.FreecellExplanationTextPostion, new Vector2(570, 110));
        Place(freecellExplanationButton.Node, Localization.FreecellReadMorePosition, new Vector2(300, Buttons.InRow));
        freecellExplanationText.LineSpacing = Localization.FreecellEplanationTextLineSpacing;
        freecellExplanationButton.Label!.VerticalAlignment = Localization.FreecellReadMoreVerticalAlignment;

        static void Place(Node node, Vector2 position, Vector2 size) =>
            (node.Anchor, node.Pivot, node.SizeDelta, node.AnchoredPosition) = (Side.Left, Side.Left, size, position);
    }

    /// <summary>Above everything that stands at the lower edge just now.</summary>
    private void PlaceNotices()
    {
        var ground = IsAutoCompleteShown && autoCompleteDefaultButtonRT.IsActive ? autoCompleteAreaRT.AnchoredPosition.Y + AutoCompleteHeight / 2
            : playModeBadgeRT.IsActive ? playModeBadgeRT.AnchoredPosition.Y - 6
            : menuBarRT.AnchoredPosition.Y + menuBarRT.Height;
        notificationRT.AnchoredPosition = new Vector2(0, ground + NoticeMiddle);
        freecellExplanationRT.AnchoredPosition = new Vector2(0, ground + FreecellExplanationBottom);
    }

    /// <param name="icon">Says at a glance what the notice is about.</param>
    public void ShowNotification(string? text, string icon = "hint")
    {
        notificationCanvasGroup.Alpha = 1;
        notificationIcon.Picture = Icons.Get(icon);
        notificationText.Node.Get<Wording>()!.Say(() => text ?? "");
        isNotificationCurrentlyShown = true;
        notificationRT.IsActive = true;
    }

    public IEnumerator<Wait?> ShowTimedNotification(string text, string icon)
    {
        ShowNotification(text, icon);
        yield return Wait.Seconds(SecondsBeforeFade);
        yield return Run(CalyraCommon.FadeCanvasGroup(notificationCanvasGroup, AllElementsForUIFromInspector.notificationFadeOutDuration, 1, 0));
        HideNotification();
    }

    private void HideNotification()
    {
        isNotificationCurrentlyShown = false;
        notificationRT.IsActive = false;
    }

    public void ShowFreecellExplanation()
    {
        (freecellExplanationCanvasGroup.Alpha, freecellExplanationCanvasGroup.TakesTouches) = (1, true);
        isFreecellExplanationCurrentlyShown = true;
        freecellExplanationRT.IsActive = true;
    }

    public IEnumerator<Wait?> ShowTimedFreecellExplanation()
    {
        ShowFreecellExplanation();
        yield return Wait.Seconds(SecondsBeforeFade);
        yield return Run(FadeOutFreecellExplanation());
    }

    private IEnumerator<Wait?> FadeOutFreecellExplanation()
    {
        freecellExplanationCanvasGroup.TakesTouches = false;
        yield return Run(CalyraCommon.FadeCanvasGroup(freecellExplanationCanvasGroup, AllElementsForUIFromInspector.notificationFadeOutDuration,
            freecellExplanationCanvasGroup.Alpha, 0));
        isFreecellExplanationCurrentlyShown = false;
        freecellExplanationRT.IsActive = false;
    }

    public IEnumerator<Wait?> StopShowingAllNotifications()
    {
        if (isNotificationCurrentlyShown) HideNotification();
        if (isFreecellExplanationCurrentlyShown) yield return Run(FadeOutFreecellExplanation());
    }

    // The offer to complete the game

    public bool IsAutoCompleteShown => autoCompleteAreaRT.IsActiveInTree;

    private void BuildAutoComplete()
    {
        autoCompleteAreaRT = new Node("AutoComplete", Node) { Anchor = Side.Bottom, AnchoredPosition = new(0, 300), SizeDelta = Vector2.Zero, IsActive = false };
        autoCompleteAreaRT.Add<GrowsIn>();
        var button = autoCompleteAreaRT.AddButton(ButtonKind.Primary, () => Localization.AutoComplete, Data.AutoCompleteClicked, "auto", AutoCompleteHeight);
        autoCompleteDefaultButton = button;
        autoCompleteDefaultButtonRT = button.Node.At(Side.Middle, 0, 0, AutoCompleteWidth, AutoCompleteHeight);
        var smallButton = autoCompleteAreaRT.AddButton(ButtonKind.Primary, () => Localization.AutoCompleteForSmallButton, Data.AutoCompleteClicked, height: Buttons.InRow);
        smallButton.Label!.Node.Fill(left: 8, right: 8);
        autoCompleteButtonLandscapeSpiderRT = smallButton.Node.At(Side.Middle, 0, 0, 236, AutoCompleteHeight);
    }

    private void SpaceAutoCompleteLabel()
    {
        var label = autoCompleteDefaultButton.Label!;
        label.CharacterSpacing = Localization.AutoCompleteButtonCharacterSpacing;
        label.Margins = new Padding(0, Localization.AutoCompleteButtonTextBottomMargin, 0, 0);
        autoCompleteDefaultButtonRT.Width = Math.Max(AutoCompleteWidth, autoCompleteDefaultButton.WidthForWords);
    }

    private static bool MayHaveSmallAutoCompleteButton => Game?.SolitaireType.IsOfSpiderFamily() == true;

    public bool ShouldUseSpiderAutoCompleteButton() => isLandscape && MayHaveSmallAutoCompleteButton;

    private void ChooseAutoCompleteButton()
    {
        var isSmall = ShouldUseSpiderAutoCompleteButton();
        autoCompleteButtonLandscapeSpiderRT.IsActive = isSmall;
        autoCompleteDefaultButtonRT.IsActive = !isSmall;
    }

    private static Node? StockView => (Game?.Stock?.UIConnector as StockUIConnector) is { } view && view.Exists() ? view.Node : null;

    /// <summary>The small button takes the place of the stock, which has no cards left by then.</summary>
    private void PlaceSmallAutoCompleteButton()
    {
        if (!ShouldUseSpiderAutoCompleteButton() || Game!.Foundations is not [{ UIConnector: FoundationUIConnector first }, ..] || !first.Exists()) return;

        // Measured on the whole screen: the offer itself may still be growing.
        var place = Node.FromScreenPoint(first.Node.ScreenPosition).X - Node.FromScreenPoint(autoCompleteAreaRT.ScreenPosition).X
            + (OptionsManager.IsRightHanded ? AwayFromPiles : -AwayFromPiles);
        autoCompleteButtonLandscapeSpiderRT.AnchoredPosition = autoCompleteButtonLandscapeSpiderRT.AnchoredPosition with { X = place };
    }

    public void ShowAutoComplete(bool isToShowAutoComplete)
    {
        autoCompleteAreaRT.IsActive = isToShowAutoComplete;
        PlaceNotices();

        // A turned screen may have left the stock hidden.
        if (MayHaveSmallAutoCompleteButton && StockView is { } stock) stock.IsActive = !(isToShowAutoComplete && isLandscape);
    }
}
