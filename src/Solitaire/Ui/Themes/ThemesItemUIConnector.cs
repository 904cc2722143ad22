/*
 * Builds one cell of a theme list according to the state of its item. On is the way in: a locked
 * item gets a lock with its level and no tap, the others get their pictures and a tap, and an
 * unlocked one also a claim button. The cell only reads Item.State: whoever handles the claimed
 * callback has to change it and call ShowClaimed, after which the same cell treats taps as those
 * on a claimed item.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A theme item in its list: locked, won and waiting to be claimed, or ready to be tried.</summary>
public sealed class ThemesItemUIConnector : Component
{
    private const float ClaimWidth = 236, ClaimEdge = 14, FacesEdge = 22, FaceStep = 0.62f;

    private static readonly PlateStyle Locked = new(Look.Sunk);
    private static readonly SKColor Hovered = SKColors.White.Faded(0.16f), Unclaimed = SKColor.Parse("#0A1422").Faded(0.42f);

    private ThemesGrid grid = null!;
    private Action<ThemesItemUiData> tapped = null!;
    /// <summary>
    /// Set only in a cell built for an unlocked item, and kept after the claim, when its node is
    /// merely switched off.
    /// </summary>
    private CanvasGroup? claimArea;
    private Routine? highlight;

    public ThemesItemUiData Item { get; private set; } = null!;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    /// <param name="tapped">On an item that the player has.</param>
    /// <param name="claimed">On the button of one that was won.</param>
    public static ThemesItemUIConnector On(Node list, ThemesItemUiData item, ThemesGrid grid, Action<ThemesItemUiData> tapped, Action<ThemesItemUiData> claimed)
    {
        var cell = new Node($"{item.ThemesItemSetup.ItemId}", list) { SizeDelta = grid.CellSize }.Add<ThemesItemUIConnector>();
        (cell.Item, cell.grid, cell.tapped) = (item, grid, tapped);
        if (item.State == ThemesRewardState.LOCKED) cell.ShowLock();
        else
        {
            cell.ShowPictures();
            cell.Node.AddTouchArea();
            cell.Node.AddTap(new Node("Shade", cell.Node).Fill().AddPlate(new PlateStyle(Hovered) { Radius = grid.Corner }), cell.Tapped);
            if (item.State == ThemesRewardState.UNLOCKED) cell.OfferClaim(claimed);
        }
        return cell;
    }

    private void Tapped()
    {
        // The state is read at the time of the tap, so a cell built as unlocked passes taps on
        // once its item is claimed, without being built anew.
        if (Item.State == ThemesRewardState.CLAIMED) tapped(Item);
        else if (highlight is null or { HasEnded: true }) highlight = Run(HighlightClaimButton());
    }

    private void ShowLock()
    {
        Node.AddPlate(Locked with { Radius = grid.Corner }).Touchable = false;
        // Below 240 the word and the level badge stand side by side, with a smaller badge and
        // tighter spacing, to save height.
        var isFlat = grid.CellSize.Y < 240;
        var content = new Node("Lock", Node).Fill();
        content.Add<VerticalGroup>(group => (group.Alignment, group.Spacing, group.SizesChildren) = (Side.Middle, isFlat ? 6 : 10, true));
        content.AddIcon("lock", 60, Look.Ink2).Node.Wants(60, 60);

        // A high cell has room for the level below the word.
        var level = new Node("Level", content);
        if (isFlat) level.Add<HorizontalGroup>(group => (group.Spacing, group.SizesChildren, group.Alignment) = (10, true, Side.Middle));
        else level.Add<VerticalGroup>(group => (group.Spacing, group.SizesChildren, group.Alignment) = (10, true, Side.Middle));
        level.AddText(Look.Note, Look.Ink2, () => Localization.Reward, shrinks: false).Wrap = false;
        level.AddLevelBadge(Item.RewardLevelNumber, isFlat ? 78 : 88);
    }

    private void ShowPictures()
    {
        var pictures = Item.PreviewSprites;
        switch (Item.ThemesItemSetup.ItemType)
        {
            case ThemesItemType.BACKGROUND: Show(RoundedPicture.Of(pictures[0], grid.Corner), new Node("Picture", Node).Fill()); break;
            case ThemesItemType.CARD_BACK: Show(pictures[0], new Node("Picture", Node).Fill()); break;
            default: ShowFaces(pictures); break;
        }
    }

    private void ShowFaces(IReadOnlyList<Picture> faces)
    {
        Node.AddPlate(PlateStyle.Group).Touchable = false;
        // Finds the card width at which the overlapping row just fills the cell between its edges.
        // Four faces take 1 + 3 * 0.62 = 2.86 widths: a cell 330 wide leaves 286, so the cards are
        // 100 wide and start at 22, 84, 146 and 208.
        var width = (grid.CellSize.X - 2 * FacesEdge) / (1 + (faces.Count - 1) * FaceStep);
        var height = width * CardBody.Aspect;

        // Cards have their signs at the left in every language.
        var row = new Node("Faces", Node) { Mirrors = false }.Fill();
        for (var place = 0; place < faces.Count; place++)
            Show(faces[place], new Node("Face", row).At(Side.Left, FacesEdge + place * FaceStep * width, 0, width, height));
        if (!Item.LargeCardsSet) return;
        var label = Node.AddBadge(() => Localization.LargeCards);
        label.Anchor = label.Pivot = Side.Bottom;
        label.AnchoredPosition = new Vector2(0, 10);
    }

    /// <summary>Its pixels are made on another thread, long before it scrolls into sight.</summary>
    private static void Show(Picture picture, Node place)
    {
        var image = place.AddPicture(picture);
        image.Touchable = false;
        _ = image.Prepare(picture);
    }

    private void OfferClaim(Action<ThemesItemUiData> claimed)
    {
        var area = new Node("Claim", Node).Fill();
        claimArea = area.Add<CanvasGroup>();
        area.AddPlate(new PlateStyle(Unclaimed) { Radius = grid.Corner }).Touchable = false;
        // The icon is left out when GameManager reports that the player can't load a reward ad.
        var button = area.AddButton(ButtonKind.Primary, () => Localization.Claim, () => claimed(Item),
            icon: Singletons.Instance.GameManager.PlayerNotCapableOfLoadingRewardAd ? null : "watch", height: Buttons.InRow);
        // A cell 200 wide gets a button of 172, one 300 wide the full 236. In cells higher than
        // 400 the button goes to the bottom, which leaves the middle of the picture free.
        var width = Math.Min(ClaimWidth, grid.CellSize.X - 2 * ClaimEdge);
        if (grid.CellSize.Y > 400) button.Node.At(Side.Bottom, 0, 2 * ClaimEdge, width, Buttons.InRow);
        else button.Node.AtMiddle(0, 0, width, Buttons.InRow);
    }

    /// <summary>Shows where to tap instead.</summary>
    private IEnumerator<Wait?> HighlightClaimButton()
    {
        // The button is looked up by node name, so this depends on AddButton leaving a node called
        // Button under the claim area.
        var button = claimArea!.Node.Find("Button")!;
        yield return Run(CalyraCommon.ChangeScaleGradually(button, 0.4f, 1.2f, 1.2f));
        yield return Run(CalyraCommon.ChangeScaleGradually(button, 0.4f, 1, 1));
    }

    /// <summary>The item was claimed: its button goes, and a glare crosses it.</summary>
    public void ShowClaimed()
    {
        // Touches end at once, so the button can't be used again while it fades. Needs a cell that
        // was built with a claim area.
        claimArea!.TakesTouches = false;
        // In a cell that isn't running nothing is animated; OnEnabled hides the claim area when
        // the cell comes back.
        if (IsRunning) Run(Reveal(claimArea));
    }

    private IEnumerator<Wait?> Reveal(CanvasGroup claimArea)
    {
        yield return Run(CalyraCommon.FadeCanvasGroup(claimArea, 0.3f, 1, 0));
        claimArea.Node.IsActive = false;
        var glare = SlideboxAnimationUiConnector.On(Node, Node, grid.Corner);
        glare.RunSlideboxAnimation(shouldPlaySfx: false, delayBeforeStartInSeconds: 0);
        Singletons.Instance.UiHub.PlaySFX(SoundableActions.KIV_STORIES_REWARDED_CARD_GROW);
        yield return Wait.Seconds(2);
        glare.StopSlidebox();
    }

    /// <summary>The player may have looked at another list when the claim went through.</summary>
    protected override void OnEnabled()
    {
        // With claimArea tested first, Item is not read in a cell that never had a claim button.
        if (claimArea is not null && Item.State == ThemesRewardState.CLAIMED) claimArea.Node.IsActive = false;
    }
}
