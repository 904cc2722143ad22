/*
 * Draws and animates one level of the journey map. `On` makes the node with its touch area and
 * button, and `Show` has to follow, since it creates the look and the canvas group that the rest
 * works on. Each state adds its tile, sign or number, lock, stars and arrows below `look`, so
 * replacing the look replaces them all. The two public routines work on what `Show` left: one
 * moves the arrows to and fro, the other turns a locked level into the current one.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

public enum JourneyLevelState { COMPLETED, LOCKED, CURRENT }

/// <summary>One level on the map.</summary>
public sealed class JourneyLevelButtonUiConnector : Component
{
    private const float RegularSize = 116, CurrentSize = 130, BadgeSize = 168, MedalSize = 172, KeySize = 80;
    private const float CurrentNumber = 56, LockedNumber = 48;
    private const float LockScale = 0.9f, LockInwards = 12, LockDown = 9;
    /// <summary>
    /// `FarArrows` multiplies `ArrowDistance`, so the gap between tile and arrow swings between 14
    /// and 35.
    /// </summary>
    private const float ArrowDistance = 14, FarArrows = 2.5f, ArrowHeight = 26;

    /// <summary>From the middle of a tile to its round corners, in tile widths.</summary>
    private const float ToCorner = 0.585f;
    private const float SecondsBeforeChange = 0.4f, ChangeSeconds = 0.3f;

    private JourneyMapData map = null!;
    private JourneyDesign design = null!;
    private int level;
    private Button button = null!;
    private Node look = null!;
    private CanvasGroup fade = null!;
    /// <summary>
    /// Set only while the locked look is shown; `MakeButtonBecomeCurrent` shrinks it if it is
    /// there.
    /// </summary>
    private Node? lockSign;
    /// <summary>
    /// The index is the side, 0 to 3, from which `PlaceArrows` works out the direction.
    /// </summary>
    private readonly List<Node> arrows = [];

    private JourneyBadgeType Badge => map.Keys.BadgeOf(level);
    private bool IsBadge => Badge != JourneyBadgeType.NONE;
    /// <summary>
    /// A badge takes precedence: a level that the map counts as both is drawn as a badge.
    /// </summary>
    private bool IsKey => !IsBadge && map.Keys.IsKey(level);
    private float CurrentWidth => IsBadge ? BadgeSize : CurrentSize;

    /// <summary>What flies to the other keys when the level is won.</summary>
    public Picture Sign => IsBadge ? design.BadgesOut[(int)Badge] : design.Key;
    public float SignSize => IsBadge ? MedalSize : KeySize;

    /// <summary>
    /// `level` counts from zero, while the node's name and the number shown count from one. The tap
    /// hands the zero-based level back to the map.
    /// </summary>
    public static JourneyLevelButtonUiConnector On(Node road, JourneyMapData map, int level, Action<int> tapped)
    {
        var node = new Node($"Level {level + 1}", road) { Anchor = Side.Bottom, Pivot = Side.Middle, AnchoredPosition = JourneyRoad.PlaceOf(level) };
        var made = node.Add<JourneyLevelButtonUiConnector>();
        (made.map, made.design, made.level) = (map, JourneyDesign.Of(map.JourneyId), level);
        node.AddTouchArea();
        made.button = node.Add<Button>(button => button.OnTap = () => tapped(level));
        return made;
    }

    /// <summary>Every look is made afresh: nothing of the one before is left.</summary>
    public void Show(JourneyLevelState state)
    {
        if (look.Exists()) look.Destroy();
        // The bouncing routine may still be running, and must not move arrows that went with the
        // old look.
        arrows.Clear();
        lockSign = null;
        var size = IsBadge ? BadgeSize : RegularSize;
        // Set before the switch, because `ShowLocked` takes its tile size from `Node.Width`.
        Node.SizeDelta = new Vector2(size);
        look = new Node(state.ToString(), Node).Fill();
        fade = look.Add<CanvasGroup>();
        // A locked level still takes taps, so that the map can answer with its notice.
        button.Interactable = state != JourneyLevelState.COMPLETED;
        switch (state)
        {
            case JourneyLevelState.COMPLETED: ShowCompleted(); break;
            case JourneyLevelState.LOCKED: ShowLocked(); break;
            case JourneyLevelState.CURRENT: ShowCurrent(); break;
        }
    }

    private void ShowCompleted()
    {
        // A won badge stands alone, without a tile behind it.
        if (!IsBadge) AddTile(JourneyTileLook.Solved, RegularSize);
        if (IsBadge || IsKey) AddSign(Sign, SignSize);
        else AddSign(design.Check, 54, 42);
    }

    private void ShowLocked()
    {
        AddTile(IsBadge ? JourneyTileLook.LockedBadge : IsKey ? JourneyTileLook.LockedKey : JourneyTileLook.Locked, Node.Width);
        if (IsBadge) AddSign(design.BadgesIn[(int)Badge], 98);
        else if (IsKey) AddSign(design.LockedKey, 77);
        else AddNumber(LockedNumber, SKColors.White);
        // The lock grows with the tile: 0.9 on ordinary levels and keys, 0.9 * 1.5 = 1.35 on
        // badges.
        var scale = LockScale * (IsBadge ? 1.5f : 1);
        lockSign = new Node("Lock", look).At(Side.TopRight, 0, 0, JourneyDesign.LockWidth * scale, JourneyDesign.LockHeight * scale);
        lockSign.AnchoredPosition = new Vector2(-LockInwards, -LockDown) * (IsBadge ? 1.4f : 1);
        lockSign.AddPicture(IsBadge || IsKey ? JourneyDesign.KeyLock : design.Lock).Touchable = false;
    }

    private void ShowCurrent()
    {
        // The node keeps its 116 on ordinary levels and keys, so the tile of 130 reaches 7 beyond
        // it on each side. Badges have 168 for both.
        AddTile(JourneyTileLook.Current, CurrentWidth);
        if (IsBadge) AddSign(design.BadgesIn[(int)Badge], 110);
        else if (IsKey) AddSign(design.Key, 90);
        else AddNumber(CurrentNumber, design.LockedBadgeOverlay);
        if (IsBadge || IsKey) AddStars();
        AddArrows();
    }

    private void AddTile(JourneyTileLook tile, float size) => AddSign(design.Tiles[tile], size);

    private void AddSign(Picture picture, float size) => AddSign(picture, size, size);

    private void AddSign(Picture picture, float width, float height) =>
        new Node("Sign", look).AtMiddle(0, 0, width, height).AddPicture(picture).Touchable = false;

    private void AddNumber(float size, SKColor color)
    {
        var number = look.AddText(new TextStyle(size, Font.Bold), color, () => $"{level + 1}", isNumber: true);
        var (left, top, right, bottom) = CalyraCommon.LevelNumberOffsetInsideBadge(level + 1);
        number.Margins = new Padding(left, top, right, bottom);
    }

    private void AddStars()
    {
        var stars = new Node("Stars", look).Fill().Add<StarsAnimationUiConnector>(stars => stars.AnimationInALoop = true);
        // Half the tile, 84 for a badge and 65 for a key, puts the stars at or near its corners.
        var away = CurrentWidth / 2;
        stars.AddStars(44, new(-away, -away), new(away, -away * 0.7f), new(-away * 0.8f, away), new(away, away));
        stars.StartStarsSparkle();
    }

    /// <summary>At every third level the road turns back, and the arrows leave it free.</summary>
    private bool AreTurned => level % 3 == 0;

    private void AddArrows()
    {
        // Turning the whole group by 45 degrees moves the arrows from the sides to the corners, at
        // levels 0, 3, 6 and so on. `PlaceArrows` needs no angle of its own for this, only the
        // longer way to a corner.
        var group = new Node("Arrows", look) { Rotation = new Vector3(0, 0, AreTurned ? 45 : 0) }.AtMiddle(0, 0, 0, 0);
        for (var side = 0; side < 4; side++)
        {
            // The quarter turns have to keep step with the angles in `PlaceArrows`, or the arrows
            // would point elsewhere than at the level.
            var arrow = new Node("Arrow", group) { Rotation = new Vector3(0, 0, side * 90) }.AtMiddle(0, 0, 44, ArrowHeight);
            arrow.AddPicture(JourneyStroke.Arrow).Touchable = false;
            arrows.Add(arrow);
        }
        PlaceArrows(ArrowDistance);
    }

    private void PlaceArrows(float distance)
    {
        for (var side = 0; side < arrows.Count; side++)
        {
            // Each points at the level from outside.
            var (sin, cos) = MathF.SinCos(side * MathF.PI / 2);
            // Side 0 lies below, side 1 to the right. For an ordinary level at rest the arrow's
            // middle is 130 * 0.5 + 14 + 13 = 92 from the centre, or 130 * 0.585 + 27 = about 103
            // when turned.
            arrows[side].AnchoredPosition = new Vector2(sin, -cos) * (CurrentWidth * (AreTurned ? ToCorner : 0.5f) + distance + ArrowHeight / 2);
        }
    }

    /// <summary>Without end. The arrows may come later.</summary>
    /// <param name="isSeen">Under other windows nothing has to move.</param>
    public IEnumerator<Wait?> BounceCurrentLevelButtonArrows(float duration, Func<bool> isSeen)
    {
        while (true)
        {
            // Asked only between two bounces: one that has begun runs to its end even if a window
            // opens meanwhile.
            yield return Wait.Until(isSeen);
            yield return Run(CalyraCommon.Animate(duration / 2, t => PlaceArrows(ArrowDistance * float.Lerp(1, FarArrows, CalyraCommon.SmootherStep(t)))));
            yield return Run(CalyraCommon.Animate(duration / 2, t => PlaceArrows(ArrowDistance * float.Lerp(FarArrows, 1, CalyraCommon.SmootherStep(t)))));
        }
    }

    /// <summary>
    /// Meant for a level shown as locked: the lock shrinks away, the old look fades out, and the
    /// new one fades in.
    /// </summary>
    public IEnumerator<Wait?> MakeButtonBecomeCurrent()
    {
        yield return Wait.Seconds(SecondsBeforeChange);
        Singletons.Instance.UiHub.PlaySFX(SoundableActions.JOURNEY_LEVEL_PROGRESS);
        if (lockSign is not null) yield return Run(CalyraCommon.ChangeScaleGradually(lockSign, ChangeSeconds, 0, 0));
        fade.FadesAsOne = true;
        yield return Run(CalyraCommon.FadeCanvasGroup(fade, ChangeSeconds, 1, 0));
        Show(JourneyLevelState.CURRENT);
        // `Show` has put a new canvas group into `fade`, so this fades the new look and not the
        // destroyed one.
        yield return Run(CalyraCommon.FadeCanvasGroup(fade, ChangeSeconds, 0, 1));
    }
}
