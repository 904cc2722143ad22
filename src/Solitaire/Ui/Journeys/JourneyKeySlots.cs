/*
 * Lays out the slots of one stage in a row, the last one for the badge, with an arrow before each
 * but the first. On makes the plate, the tap and empty slots; nothing is in them until Show is
 * called with the number collected and the stage. A single slot can be faded out, filled anew and
 * faded in, because its group sits on the slot's node while filling replaces only the children.
 * Fade covers the whole row.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The keys of one stage: two keys and the badge that closes it.</summary>
public sealed class JourneyKeySlots : Component
{
    public const float Width = 456, Height = 140;

    private const float SlotSize = 100, BetweenSlots = 138, KeySize = 76, MedalSize = 92, FadeSeconds = 0.2f;

    private readonly List<Node> slots = [];
    private JourneyDesign design = null!;

    /// <summary>Place its node.</summary>
    public static JourneyKeySlots On(Node parent, JourneyDesign design, Action tapped)
    {
        var node = new Node("Keys", parent).At(Side.Top, 0, 0, Width, Height);
        node.AddPlate(new PlateStyle(design.Overlay.Lighter(0.04f)) { Lower = design.Overlay, Line = design.Overlay.Lighter(0.3f), LineWidth = 3 });
        var shade = new Node("Shade", node).Fill().AddPlate(new PlateStyle(SKColors.White.Faded(0.12f)));
        node.AddTap(shade, tapped);
        var made = node.Add<JourneyKeySlots>();
        made.design = design;
        made.Fade = node.Add<CanvasGroup>();
        for (var slot = 0; slot < JourneyKeys.InStage; slot++)
        {
            // Centres three slots: their middles lie at -138, 0 and 138.
            var x = (slot - 1) * BetweenSlots;
            made.slots.Add(new Node("Slot", node).AtMiddle(x, 0, SlotSize, SlotSize));
            // An arrow stands halfway to the slot before, at -69 and 69, and the first slot has
            // none before it.
            if (slot == 0) continue;
            var arrow = node.AddIcon("arrow", 34, design.LockIconOverlay);
            arrow.Node.AtMiddle(x - BetweenSlots / 2, 0, 34, 34);
        }
        return made;
    }

    /// <summary>Of all together.</summary>
    public CanvasGroup Fade { get; private set; } = null!;

    public Node Slot(int place) => slots[place];

    /// <summary>Where the sign of a slot lies, and how large it is.</summary>
    public static float SignSize(int place) => place == JourneyKeys.InStage - 1 ? MedalSize : KeySize;

    /// <param name="stage">None after the last one: the slots stay as they are.</param>
    public void Show(int collected, int stage)
    {
        // Stages count from 0, so with three medals the stage 3 means that all are done.
        if (stage >= design.BadgesOut.Count) return;
        // Slots fill from the left: with 2 collected, places 0 and 1 are filled and the badge's
        // place is still locked.
        for (var place = 0; place < slots.Count; place++) Fill(place, isCollected: place < collected, stage);
    }

    private void Fill(int place, bool isCollected, int stage)
    {
        var slot = slots[place];
        var isBadge = place == JourneyKeys.InStage - 1;
        // Clears what an earlier Show put there; otherwise signs would pile up.
        slot.DestroyChildren();
        // The tile is added before the sign that lies on it. An open slot looks the same for a key
        // and for the badge.
        Add(design.Tiles[(isCollected, isBadge) switch
        {
            (true, true) => JourneyTileLook.WonSlot,
            (true, false) => JourneyTileLook.Solved,
            _ => JourneyTileLook.OpenSlot,
        }], SlotSize);
        // A locked slot has the locked key at 76 even in the badge's place. Only a won badge shows
        // the stage's medal, at 92.
        Add(!isCollected ? design.LockedKey : isBadge ? design.BadgesOut[stage] : design.Key, isCollected ? SignSize(place) : KeySize);
        if (isCollected) return;
        var lockSign = new Node("Lock", slot).At(Side.TopRight, 0, 0, JourneyDesign.LockWidth, JourneyDesign.LockHeight);
        lockSign.AnchoredPosition = new Vector2(-6, -4);
        lockSign.AddPicture(JourneyDesign.KeyLock).Touchable = false;

        // The pictures take no touches, as the tap belongs to the whole row.
        void Add(Picture picture, float size) => new Node("Sign", slot).AtMiddle(0, 0, size, size).AddPicture(picture).Touchable = false;
    }

    /// <summary>Makes room for a key that arrives.</summary>
    public IEnumerator<Wait?> FadeOut(int place) => CalyraCommon.FadeCanvasGroup(GroupOf(place), FadeSeconds, 1, 0);

    /// <summary>
    /// Starts from 0, so the slot should be faded out first or it will vanish suddenly.
    /// </summary>
    public IEnumerator<Wait?> FadeIn(int place) => CalyraCommon.FadeCanvasGroup(GroupOf(place), FadeSeconds, 0, 1);

    /// <summary>
    /// The group is made at the first fade and then reused, so a slot that was faded out stays
    /// unseen, even when refilled, until FadeIn.
    /// </summary>
    private CanvasGroup GroupOf(int place) => slots[place].Get<CanvasGroup>() ?? slots[place].Add<CanvasGroup>();
}
