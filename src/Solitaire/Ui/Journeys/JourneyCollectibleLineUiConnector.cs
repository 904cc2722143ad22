using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

public enum PostcardsOrder
{
    /// <summary>All three side by side.</summary>
    Row,

    /// <summary>Two side by side, and the gold one larger below them.</summary>
    GoldBelow,
}

/// <summary>The postcards of one journey: those that the player has, and perhaps places for the others.</summary>
public sealed class JourneyCollectibleLineUiConnector : Component, ILayoutSize, ILayoutArranger
{
    private const float Gap = 30, Around = 10, GoldPart = 1.16f, LockPart = 0.26f;

    private readonly List<Node> postcards = [];
    private PostcardsOrder order;

    /// <param name="column">Gives the width; the height follows from it.</param>
    /// <param name="badges">As many postcards as the player has earned.</param>
    /// <param name="showsMissing">The others have a locked place.</param>
    /// <param name="tapped">Gets the picture of the postcard.</param>
    public static JourneyCollectibleLineUiConnector On(Node column, JourneyDesign design, int badges, PostcardsOrder order,
        bool showsMissing = false, Action<Image>? tapped = null)
    {
        var made = new JourneyCollectibleLineUiConnector { order = order };
        var node = new Node("Postcards", column);
        node.Add(made);
        for (var stage = 0; stage < design.FramedPostcards.Count; stage++)
        {
            if (stage < badges) made.AddPostcard(design.FramedPostcards[stage], tapped);
            else if (showsMissing) made.AddLockedPlace();
        }
        return made;
    }

    private void AddPostcard(Picture postcard, Action<Image>? tapped)
    {
        var node = new Node("Postcard", Node);
        var picture = node.AddPicture(postcard);
        if (tapped is null) picture.Touchable = false;
        else node.Add<Button>(button => button.OnTap = () => tapped(picture));
        postcards.Add(node);
    }

    private void AddLockedPlace()
    {
        var node = new Node("Missing", Node);
        node.AddPlate(new PlateStyle(Look.Sunk) { Radius = 16 }).Touchable = false;
        var sign = node.AddIcon("lock", 60, Look.Off).Node;
        (sign.AnchorMin, sign.AnchorMax, sign.SizeDelta) = (new Vector2(0.5f - LockPart / 2), new Vector2(0.5f + LockPart / 2), Vector2.Zero);
        postcards.Add(node);
    }

    private bool HasGoldBelow => order == PostcardsOrder.GoldBelow && postcards.Count == 3;

    /// <summary>One postcard alone isn't larger than two beside each other.</summary>
    private int InRow => order == PostcardsOrder.Row ? 3 : 2;

    private float CardWidth => (Node.Width - 2 * Around - Gap * (InRow - 1)) / InRow;

    public float Preferred(Axis axis)
    {
        if (axis == Axis.Horizontal) return -1;
        var height = CardWidth * 2 / 3;
        return 2 * Around + height + (HasGoldBelow ? Gap + height * GoldPart : 0);
    }

    public void Arrange(Axis axis)
    {
        if (axis != Axis.Vertical) return;
        var (width, height) = (CardWidth, CardWidth * 2 / 3);
        var inFirstRow = HasGoldBelow ? 2 : postcards.Count;
        for (var place = 0; place < postcards.Count; place++)
        {
            if (place < inFirstRow) postcards[place].At(Side.Top, (place - (inFirstRow - 1) / 2f) * (width + Gap), Around, width, height);
            else postcards[place].At(Side.Top, 0, Around + height + Gap, width * GoldPart, height * GoldPart);
        }
    }
}
