/*
 * Shows two kinds of notices over the table: a short text with an icon, and the Freecell
 * explanation with its button. Showing one sets its flag, switches its node on and calls
 * PlaceNotices, which looks for a place that hides no cards. PlaceNotices is also called when the
 * bars or the badge move, and the flags tell it which notices to place. The timed variants are
 * routines that show, wait and fade, and have to be run to their end to clear the flag.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

// Notices, which appear over the table for a while.
public sealed partial class GameCanvasUIManager
{
    private const float AboveGround = 20, Bulb = 60, FromBulb = 118;
    /// <summary>
    /// What the row adds around the text: across, padding 26 + 34, icon 42 and spacing 16 make 118;
    /// down, 14 + 14 make 28. It must change together with the row in BuildNotices.
    /// </summary>
    private static readonly Vector2 AroundNoticeText = new(118, 28);
    /// <summary>
    /// The fade is part of the whole duration, so the wait is shorter by its length.
    /// </summary>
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

    private void BuildNotices()
    {
        notificationRT = new Node("Notice", Node) { Anchor = Side.Bottom, Pivot = Side.Bottom, SizeDelta = new(400, 72), IsActive = false };
        notificationRT.AddPlate(PlateStyle.GlassNotice with { Radius = 36 }).Touchable = false;
        notificationCanvasGroup = notificationRT.Add<CanvasGroup>();
        notificationRT.Add<GrowsIn>();
        notificationRT.Add<ReadingSide>();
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
        freecellExplanationRT.Add<ReadingSide>();
        if (isLandscape) freecellExplanationRT.AddIcon("hint", Bulb, Look.Accent).Node.At(Side.Left, 40, 0, Bulb, Bulb);
        freecellExplanationText = freecellExplanationRT.AddText(new TextStyle(36, Font.Regular), SKColors.White,
            () => Localization.FreecellExplanationThereAreNotEnoughEmptySpacesForThisMove);
        freecellExplanationButton = freecellExplanationRT.AddButton(ButtonKind.Soft, () => Localization.FreecellExplanationButtonText,
            Data.FreecellExplanationReadMoreClicked, height: Buttons.InRow);
    }

    private void PlaceFreecellExplanation()
    {
        var words = Localization.FreecellExplanationTextPostion;
        // On a wide screen the text starts behind the bulb: 40 from the side + 60 wide + 18 of
        // room = 118. The language's own X counts only on a tall screen.
        Place(freecellExplanationText.Node, isLandscape ? words with { X = FromBulb } : words, new Vector2(isLandscape ? 530 : 570, 110));
        Place(freecellExplanationButton.Node, Localization.FreecellReadMorePosition, new Vector2(300, Buttons.InRow));
        freecellExplanationText.LineSpacing = Localization.FreecellEplanationTextLineSpacing;
        freecellExplanationButton.Label!.VerticalAlignment = Localization.FreecellReadMoreVerticalAlignment;

        static void Place(Node node, Vector2 position, Vector2 size) =>
            (node.Anchor, node.Pivot, node.SizeDelta, node.AnchoredPosition) = (Side.Left, Side.Left, size, position);
    }

    /// <summary>Above everything that stands at the lower edge just now, beside the cards.</summary>
    private void PlaceNotices()
    {
        if (isFreecellExplanationCurrentlyShown) PlaceNotice(freecellExplanationRT, freecellExplanationRT.Size);
        // The size comes from the text and not from the node, so it is right even if the row
        // hasn't been fitted to a new text yet.
        if (isNotificationCurrentlyShown)
            PlaceNotice(notificationRT, new Vector2(notificationText.PreferredWidth + AroundNoticeText.X, notificationText.PreferredHeight + AroundNoticeText.Y));
    }

    private void PlaceNotice(Node notice, Vector2 size)
    {
        var offer = OfferArea;
        var isAboveOffer = offer is not null && autoCompleteAreaRT.AnchoredPosition == UsualPlaceOfAutoComplete;
        // The ground is the top of the offer while the auto complete area stands at its usual
        // place, else the badge if shown, else the upper edge of the bar. The badge's position is
        // its upper edge, so with the 6 taken off a notice stands 14 above it.
        var ground = isAboveOffer ? offer!.Value.Top
            : playModeBadgeRT.IsActive ? playModeBadgeRT.AnchoredPosition.Y - 6
            : menuBarRT.AnchoredPosition.Y + menuBarRT.Height;
        // FindFreePlace works with middles: ground 300 and a height of 100 give 300 + 20 + 50 =
        // 370.
        var usual = new Vector2(0, ground + AboveGround + size.Y / 2);
        // First a place clear of whole piles, then one that covers cards but no last card, and at
        // last the usual place, even if it hides something.
        var place = Find(GetAreasOfContainers()) ?? Find(GetAreasOfLastCards()) ?? usual;
        // The pivot of a notice is its lower edge, so half the height is taken off the middle
        // again.
        notice.AnchoredPosition = place with { Y = place.Y - size.Y / 2 };

        // The offer counts as taken in both searches, so a notice found this way doesn't cover it.
        Vector2? Find(List<Rect> taken) => FindFreePlace(size, usual, offer is { } area ? [.. taken, area] : taken);
    }

    /// <param name="icon">Says at a glance what the notice is about.</param>
    public void ShowNotification(string? text, string icon = "hint")
    {
        // An earlier timed notice has left the alpha at 0.
        notificationCanvasGroup.Alpha = 1;
        notificationIcon.Picture = Icons.Get(icon);
        notificationText.Node.Get<Wording>()!.Say(() => text ?? "");
        // The flag must be set before PlaceNotices, which passes over notices that aren't marked
        // as shown.
        isNotificationCurrentlyShown = true;
        notificationRT.IsActive = true;
        PlaceNotices();
    }

    public IEnumerator<Wait?> ShowTimedNotification(string text, string icon)
    {
        ShowNotification(text, icon);
        yield return Wait.Seconds(SecondsBeforeFade);
        // The outer routine waits for the fade; hiding the node earlier would cut it off.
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
        PlaceNotices();
    }

    public IEnumerator<Wait?> ShowTimedFreecellExplanation()
    {
        ShowFreecellExplanation();
        yield return Wait.Seconds(SecondsBeforeFade);
        yield return Run(FadeOutFreecellExplanation());
    }

    private IEnumerator<Wait?> FadeOutFreecellExplanation()
    {
        // The button stops taking taps before the fade begins. The flag falls only after it, so
        // the explanation still moves with the bars while it is fading.
        freecellExplanationCanvasGroup.TakesTouches = false;
        yield return Run(CalyraCommon.FadeCanvasGroup(freecellExplanationCanvasGroup, AllElementsForUIFromInspector.notificationFadeOutDuration,
            freecellExplanationCanvasGroup.Alpha, 0));
        isFreecellExplanationCurrentlyShown = false;
        freecellExplanationRT.IsActive = false;
    }

    public IEnumerator<Wait?> StopShowingAllNotifications()
    {
        // The short notice vanishes at once, while the explanation fades, and this routine ends
        // only after that fade.
        if (isNotificationCurrentlyShown) HideNotification();
        if (isFreecellExplanationCurrentlyShown) yield return Run(FadeOutFreecellExplanation());
    }
}
