using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// Leads through the buttons of the uppermost window or popup with the keyboard: Tab goes on, Enter and Space press. Before
/// the first Tab, Enter gives the obvious answer. Whatever has such a path of its own is a layer for the pointer, too.
/// </summary>
public sealed class KeyboardPath : PointerLayer, IEachFrame
{
    private const float RingWidth = 6;

    // One of the two is seen on any ground.
    private static readonly PlateStyle Ring = new(SKColors.Transparent) { Line = Look.Brand, LineWidth = RingWidth };
    private static readonly PlateStyle Halo = new(SKColors.Transparent) { Line = SKColors.White, LineWidth = RingWidth };

    private Button? focused;
    private Node? ring;

    /// <summary>Nothing of its own window lies over it, and no other window.</summary>
    public bool IsUppermost
    {
        get
        {
            // What the workbench builds of the kit stands in no window.
            var windows = Singletons.Instance.WindowManager?.WindowLayer;
            for (var node = Node; node.Parent is { } parent; node = parent)
            {
                if (IsCovered(node)) return false;
                if (windows is null || parent == windows) return !TopSheet.IsInUse;
            }
            return true;
        }
    }

    /// <summary>What is kept for its next use covers nothing, nor does what only fades away.</summary>
    private static bool IsCovered(Node node)
    {
        var siblings = node.Parent!.Children;
        for (var place = siblings.Count - 1; siblings[place] != node; place--)
            if (siblings[place].IsActive && siblings[place].Get<Afterimage>() is null) return true;
        return false;
    }

    /// <summary>The button of the obvious answer. None where a stray key shouldn't answer.</summary>
    public Button? Golden { get; set; }

    public void EachFrame()
    {
        var input = World!.Input;
        if (input.KeyboardFocus is not null || !IsUppermost) return;
        if (input.WasPressed(Key.Tab)) Go(input.Modifiers.HasFlag(KeyModifiers.Shift) ? -1 : 1);
        else if (focused is not { IsDestroyed: false, IsRunning: true })
        {
            if (input.WasPressed(Key.Enter) && Golden is { IsDestroyed: false, IsRunning: true } && !CanvasGroup.Locks(Golden.Node)) Golden.Tap();
        }
        else if (input.WasPressed(Key.Enter) || input.WasPressed(Key.Space)) focused.Tap();
    }

    /// <summary>A window that is kept begins its next use without a choice, or Enter would press what was chosen the last time.</summary>
    protected override void OnDisabled() => Forget();

    private void Forget()
    {
        if (ring.Exists()) ring.Destroy();
        focused = null;
    }

    private void Go(int steps)
    {
        var buttons = Node.FindAll<Button>(includeInactive: false).Where(button => button.Interactable && button.IsRunning && !CanvasGroup.Locks(button.Node)).ToList();
        if (buttons.Count == 0) return;
        var present = focused.Exists() ? buttons.IndexOf(focused) : -1;
        Forget();
        focused = buttons[present < 0 && steps < 0 ? ^1 : (present + steps + buttons.Count) % buttons.Count];

        // Round buttons stand free; rows and tiles fill their place up to the next one.
        var isFree = focused is PushButton or Toggle;
        var distance = isFree ? -2 * RingWidth : RingWidth;
        ring = new Node("Focus", focused.Node).Free().Fill(distance, distance, distance, distance);
        var radius = isFree ? PlateStyle.Pill : Look.GroupRadius - RingWidth;
        ring.AddPlate(Ring with { Radius = radius }).Touchable = false;
        new Node("Halo", ring).Fill(-RingWidth, -RingWidth, -RingWidth, -RingWidth).AddPlate(Halo with { Radius = radius + RingWidth }).Touchable = false;
        Reveal(focused.Node);
    }

    /// <summary>Scrolls to what lies outside its view.</summary>
    public static void Reveal(Node node)
    {
        if (node.GetInParents<ScrollView>() is not { } scroll || !node.IsWithin(scroll.Content)) return;
        var place = node.PointIn(scroll.Content, new(node.Rect.Left, node.Rect.Bottom));
        scroll.Show(new Rect(place.X, place.Y - Look.Space2, node.Width, node.Height + 2 * Look.Space2));
    }
}
