/*
 * Builds and controls one story card whose squares can be tapped, lifted off and laid back. On
 * stacks the layers from back to front: the plate, the clipped inside with picture, squares, grid
 * and shade, then the frame, the locked label and an unseen tap area. Callers choose the state
 * through ShowPicture, ShowGrid, ManageCoveringSquares and SetCardParms. For an animation they
 * take squares with LiftSquare or SquareAt, and ManageCoveringSquares puts them back afterwards.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A picture of the open album: what is still covered lies under squares that can fly away.</summary>
public sealed class KivStoriesCardEndGameUiConnector : Component
{
    /// <summary>
    /// The size a language gives for the locked text is meant for 80 and is converted to 52 here: a
    /// language with 60 gets 52 * 60 / 80 = 39.
    /// </summary>
    private const float UsualLockedSize = 80, LockedSize = 52;

    private static readonly SKColor Shade = SKColor.Parse("#171338");

    /// <summary>
    /// The index is the number of the piece, and it stays so even while a square hangs elsewhere in
    /// the tree.
    /// </summary>
    private readonly Node[] lockSquaresRTs = new Node[KivStoriesAlbumSetup.PiecesOfCard];
    private Node squares = null!;
    private Image cardAlphaImage = null!;
    private Text cardText = null!;
    private CanvasGroup label = null!;
    private Image tapArea = null!;

    public Image storyImage { get; private set; } = null!;

    /// <summary>Of the picture alone, which comes and goes at another time than the screen.</summary>
    public CanvasGroup imageCanvasGroup { get; private set; } = null!;

    /// <summary>The lines between the squares, for as long as some are covered.</summary>
    public CanvasGroup grid { get; private set; } = null!;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    public static KivStoriesCardEndGameUiConnector On(Node strip, Action cardTapped, Action<int> lockTapped)
    {
        var card = new Node("Card", strip).AtMiddle(0, 0, StoryCard.Width, StoryCard.Height);
        var made = card.Add<KivStoriesCardEndGameUiConnector>();
        card.AddPlate(new PlateStyle(StoryCard.CoverColor) { Radius = StoryCard.Radius, Shadows = Look.PopupShadow }).Touchable = false;
        made.BuildInside(new Node("Inside", card).Fill(), lockTapped);
        new Node("Frame", card).Fill().AddPicture(StoryCard.Frame).Touchable = false;
        made.BuildLabel(new Node("Locked", card).AtMiddle(0, 0, StoryCard.Width - 60, 190));
        // Not shown, but still takes taps. As the last child it lies over the squares, so these
        // are reached only after TakeTaps(false).
        made.tapArea = new Node("Tap", card).Fill().Add<Image>(area => area.Shown = false);
        made.tapArea.Node.Add<TapArea>(area => area.Tapped = cardTapped);
        return made;
    }

    private void BuildInside(Node inside, Action<int> lockTapped)
    {
        // Cuts everything inside to the rounded card, a moving square included, which is why
        // LiftSquare takes a square out of this node.
        inside.Add<Clip>(clip => clip.CornerRadius = StoryCard.Radius);
        var picture = new Node("Picture", inside).Fill();
        imageCanvasGroup = picture.Add<CanvasGroup>();
        storyImage = picture.Add<Image>(image => image.Touchable = false);
        // The order of creation is the order of drawing: squares hide the picture, the grid runs
        // over the squares and the shade darkens all of them.
        squares = new Node("Squares", inside).Fill();
        for (var piece = 0; piece < lockSquaresRTs.Length; piece++) lockSquaresRTs[piece] = AddSquare(piece, lockTapped);
        var lines = new Node("Grid", inside).Fill();
        grid = lines.Add<CanvasGroup>();
        lines.AddPicture(StoryCard.Grid).Touchable = false;
        cardAlphaImage = new Node("Shade", inside).Fill().Add<Image>(image => (image.Color, image.Touchable) = (Shade, false));
    }

    private Node AddSquare(int piece, Action<int> lockTapped)
    {
        var square = new Node("Square", squares);
        // Hides the picture also while its own drawing isn't there yet.
        square.Add<Image>(ground => ground.Color = StoryCard.CoverColor);
        // The piece is a parameter and so belongs to this square alone. A lambda over the loop
        // variable of BuildInside would report the same final number for every square.
        square.Add<TapArea>(area => area.Tapped = () => lockTapped(piece));
        // Lets taps through to the ground of the square, whose Touchable ManageCoveringSquares
        // switches.
        new Node("Cover", square).Fill().AddPicture(StoryCard.Cover(piece)).Touchable = false;
        return square;
    }

    private void BuildLabel(Node place)
    {
        label = place.Add<CanvasGroup>();
        place.AddIcon("lock", 92, SKColors.White).Node.At(Side.Top, 0, 0, 92, 92);
        cardText = place.AddText(Look.Heading with { Size = LockedSize }, SKColors.White, () => Localization.Locked);
        cardText.Node.Across(108, 76);
    }

    /// <summary>
    /// Starts from the constant and not from the present size, so repeated calls don't shrink or
    /// enlarge the text further.
    /// </summary>
    public void ChangeLanguage() =>
        cardText.Node.Get<Wording>()!.SetSize(LockedSize * Localization.KivStoriesLockedFontSize / UsualLockedSize);

    /// <summary>
    /// The scale applies to the whole card, the two alphas to the locked label and to the dark
    /// shade over the inside.
    /// </summary>
    public void SetCardParms(float scale, float cardTextAlpha, float cardAlpha)
    {
        Node.Scale = new Vector2(scale);
        label.Alpha = cardTextAlpha;
        cardAlphaImage.Alpha = cardAlpha;
    }

    /// <summary>Null for a picture whose turn has not come.</summary>
    public void ShowPicture(Picture? picture)
    {
        // With null the last picture stays set but hidden, and the locked label takes its place.
        if (picture is not null) storyImage.Picture = picture;
        storyImage.Node.IsActive = picture is not null;
        label.Node.IsActive = picture is null;
    }

    public void ShowGrid(bool isShown)
    {
        // Undoes a fade made through the public grid group, which would otherwise leave an active
        // grid unseen.
        grid.Alpha = 1;
        grid.Node.IsActive = isShown;
    }

    /// <summary>All squares lie in their places, those named are gone.</summary>
    public void ManageCoveringSquares(IReadOnlyList<int> revealedPiecesIds, bool canBeTapped = false)
    {
        // Puts back whatever an animation may have changed: parent, place, scale, rotation and
        // activity. With pieces 0 and 3 revealed, those two are switched off and the others lie
        // covered.
        for (var piece = 0; piece < lockSquaresRTs.Length; piece++)
        {
            var (square, place) = (lockSquaresRTs[piece], StoryCard.PlaceOf(piece));
            square.SetParent(squares, keepPlaceOnScreen: false);
            square.At(Side.TopLeft, place.X, place.Y, StoryCard.Square, StoryCard.Square);
            (square.Scale, square.Rotation, square.IsActive) = (Vector2.One, Vector3.Zero, !revealedPiecesIds.Contains(piece));
            // Has an effect only while the tap area is off, as that lies above the squares.
            square.Get<Image>()!.Touchable = canBeTapped;
        }
    }

    /// <returns>The square above everything else of the card, where it may grow beyond the edge.</returns>
    public Node LiftSquare(int piece)
    {
        var square = lockSquaresRTs[piece];
        // Leaves the clipped inside for the card itself. The square stays there until
        // ManageCoveringSquares is called again.
        square.SetParent(Node);
        square.MoveToFront();
        return square;
    }

    /// <summary>
    /// Leaves the square where it is, so inside the card it is still clipped at the edge and lies
    /// below the grid.
    /// </summary>
    public Node SquareAt(int piece) => lockSquaresRTs[piece];

    /// <summary>Off: taps reach the squares.</summary>
    public void TakeTaps(bool takes) => tapArea.Touchable = takes;
}
