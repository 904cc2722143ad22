/*
 * Shows a challenge as two faces laid over each other, of which Initialize leaves one active. On
 * builds both and, if it gets an action, adds the button and the word beneath the coin. ShowGround
 * recolours the disc of the unsolved coin, and Grow fits coin and word into a given place. The
 * isSolved flag set by Initialize also decides which parts answer a press.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>One of the four challenges of a level: a coin that shows its suit, and golden with a crown once it was won.</summary>
public sealed class ZivodazUraChallengeUiConnector : Component
{
    /// <summary>
    /// The box all parts are laid out in; Grow changes the node's scale and not this size.
    /// </summary>
    public const float Size = 200;

    private const float Largest = 1.8f, RoomAround = 0.2f, WordsWhenLarge = 44f / 37;
    private const float Pressed = 1.18f, PressSeconds = 0.1f, CoinRadius = 84, WordsHeight = 56;

    /// <summary>The coin's middle lies a little below that of its box, where the crown needs room.</summary>
    private const float CoinMiddle = 104, CrownMiddle = 28;

    /// <summary>
    /// Indexed by challengeId, so only 0 to 3 are valid and anything else throws.
    /// </summary>
    private static readonly string[] Suits = ["spade", "heart", "diamond", "club"];

    /// <summary>
    /// The words are made only by MakeButton, so Grow is for challenges that were given an action.
    /// </summary>
    private Node glow = null!, words = null!;
    private Node ground = null!;
    private Node solvedImage = null!, crown = null!, unsolvedImage = null!, playText = null!;
    private bool isSolved;

    /// <summary>One of the two is seen; they turn when the challenge is won.</summary>
    public Node SolvedFace { get; private set; } = null!;
    public Node UnsolvedFace { get; private set; } = null!;

    /// <param name="clicked">None where it can't be played.</param>
    public static ZivodazUraChallengeUiConnector On(Node parent, int challengeId, Action? clicked = null)
    {
        var node = new Node("Challenge", parent) { Mirrors = false }.AtMiddle(0, 0, Size, Size);
        var made = node.Add<ZivodazUraChallengeUiConnector>();
        made.UnsolvedFace = Face("Unsolved", node);
        made.glow = Add(made.UnsolvedFace, "glow");
        made.unsolvedImage = Face("Coin", made.UnsolvedFace);
        // Children are added from back to front: ground, open coin, suit. The ground's top at 104
        // - 84 = 20 and its size of 168 put its middle at 104, on the coin's.
        made.ground = new Node("Ground", made.unsolvedImage).At(Side.Top, 0, CoinMiddle - CoinRadius, 2 * CoinRadius, 2 * CoinRadius);
        Add(made.unsolvedImage, "open");
        Add(made.unsolvedImage, Suits[challengeId]);

        made.SolvedFace = Face("Solved", node);
        made.solvedImage = Face("Coin", made.SolvedFace);
        Add(made.solvedImage, "solved");
        Add(made.solvedImage, Suits[challengeId]);
        made.crown = Add(made.SolvedFace, "crown", CrownMiddle);
        made.ShowGround(Look.Brand.Day);
        if (clicked is not null) made.MakeButton(clicked);
        return made;
    }

    /// <summary>
    /// The pivot counts from the bottom, so a middle 104 below the top becomes 1 - 104 / 200 =
    /// 0.48. Scaling then happens around the coin's or the crown's own middle instead of the box's.
    /// </summary>
    private static Node Face(string name, Node parent, float middle = CoinMiddle) => new Node(name, parent) { Pivot = new Vector2(0.5f, 1 - middle / Size) }.Fill();

    private static Node Add(Node face, string part, float middle = CoinMiddle)
    {
        var node = Face(part, face, middle);
        node.AddPicture(Drawings.Shared("progress/ladder", "challenge-" + part, Size)).Touchable = false;
        return node;
    }

    private void MakeButton(Action clicked)
    {
        // The word hangs below the box and belongs to the unsolved face, so it disappears once
        // that face is off.
        words = new Node("Words", UnsolvedFace).At(Side.Bottom, 0, -WordsHeight, Size, WordsHeight);
        playText = new Node("Play", words).Fill();
        playText.AddText(Look.Section, Look.Brand, () => Singletons.Instance.UIManager.Localization.PlayButton);
        playText.AddTouchArea();
        Node.AddTouchArea();
        Node.Add<Button>(button =>
        {
            button.OnTap = clicked;
            button.OnPress = () => Press(Pressed);
            button.OnRelease = () => Press(1);
        });
    }

    /// <summary>In the middle of a place, as large as fits. Its word grows only a little.</summary>
    public void Grow(Vector2 place)
    {
        // A place of 300 by 300 leaves 244 above the word, so the scale is 1.22 - 0.2 = 1.02. The
        // place must be wider than 40 and higher than 96, or the scale isn't positive and the
        // division below fails.
        var scale = MathF.Min(Largest, MathF.Min(place.X, place.Y - WordsHeight) / Size - RoomAround);
        // Moved up by half the word's height, so that coin and word together are centred.
        Node.AtMiddle(0, -WordsHeight / 2, Size, Size).Scale = new(scale);
        // Undoes the scale inherited from the node, so the word ends at 44 / 37, about 1.19,
        // whatever the coin's size.
        var ofWords = WordsWhenLarge / scale;
        // The offset makes up for scaling around the word's middle and keeps its upper edge at the
        // bottom of the box.
        words.At(Side.Bottom, 0, -WordsHeight * (1 + ofWords) / 2, Size, WordsHeight).Scale = new(ofWords);
    }

    private void Press(float scale)
    {
        // The glow stays as it is; only the parts of the visible face change.
        foreach (var part in isSolved ? (ReadOnlySpan<Node>)[crown, solvedImage] : [unsolvedImage, playText])
            Run(CalyraCommon.ChangeScaleGradually(part, PressSeconds, scale, scale, EasingKind.QuadOut));
    }

    public void ShowGround(SKColor color)
    {
        // On makes the first call, which adds the plate; later calls only exchange its picture, so
        // plates don't pile up.
        if (ground.Get<Image>() is { } image) image.Picture = Plate.Of(new PlateStyle(color));
        else ground.AddPlate(new PlateStyle(color)).Touchable = false;
    }

    public void Initialize(bool isSolved, bool hasGlow)
    {
        this.isSolved = isSolved;
        // A press or a turn may have left scales and rotations behind; they are reset before the
        // face is chosen.
        foreach (var part in (ReadOnlySpan<Node>)[crown, solvedImage, unsolvedImage]) part.Scale = Vector2.One;
        SolvedFace.Rotation = UnsolvedFace.Rotation = Vector3.Zero;
        (SolvedFace.IsActive, UnsolvedFace.IsActive) = (isSolved, !isSolved);
        // The glow lies on the unsolved face, so it isn't seen on a solved challenge even when
        // hasGlow is true.
        glow.IsActive = hasGlow;
    }
}
