/*
 * Builds one category's plate in two steps. On creates the plate, picture and name and asks for a
 * height; AddGames then adds the grid of buttons and hands them out for highlighting. Both read
 * the orientation while they build, so the sizes belong to the orientation of that moment.
 */
using Calyra.Engine;
using static Calyra.Solitaire.SolitaireGroupType;

namespace Calyra.Solitaire;

/// <summary>A category in the choice of games: its picture and name at the left, its games in two columns at the right.</summary>
public sealed class GameTypeButtonsAreaUIConnector : Component
{
    private const float Usual = 280, NameWidth = 212, NameLine = 46, PictureSize = 122;
    private const float ButtonHeight = 108, Gap = 16, Edge = 24;
    private const int Columns = 2, MostLines = 3;

    private GameCategory category = null!;

    // Three columns of a wide page leave little room for long names of games.
    private static float NameLeft => IsPortrait ? 24 : 12;
    /// <summary>
    /// The name ends at 24 + 212 = 236 upright and at 12 + 212 = 224 otherwise, so the games start
    /// 20 or 6 behind it.
    /// </summary>
    private static float GamesLeft => IsPortrait ? 256 : 230;
    private static float GameNameSize => IsPortrait ? 43 : 39;

    private static bool IsPortrait => Singletons.Instance.UIManager.IsPortraitOrientation;

    public static GameTypeButtonsAreaUIConnector On(Node column, GameCategory category, ApplicationType edition)
    {
        var area = new Node(category.Group.ToString(), column).Add<GameTypeButtonsAreaUIConnector>();
        area.category = category;
        area.Node.AddPlate(PlateStyle.Group).Touchable = false;
        var height = area.AddPictureAndName(edition);
        // When not upright, a category with a single row of games may be lower than the usual 280.
        area.Node.Wants(-1, !IsPortrait && category.Games.Length <= Columns ? height : Math.Max(Usual, height));
        return area;
    }

    /// <returns>The height that they need.</returns>
    private float AddPictureAndName(ApplicationType edition)
    {
        var language = Singletons.Instance.UIManager.Localization;
        var style = category.Group is MORE_SOLITAIRE or MORE_SPIDER ? Look.TileName : Look.Section;
        var name = Node.AddText(style, Look.Ink, () => CategoryTitle.Text(category.Group, edition, language));
        // Room for three lines comes first, because the number of lines is read from the text in
        // this width; the real height follows below.
        name.Node.At(Side.Left, NameLeft, 0, NameWidth, MostLines * NameLine);
        var nameHeight = name.LineCount * NameLine;
        // Picture, space and name are centred as one block. With one line and a space s, half is
        // 84 + s/2: the picture's middle lies 23 + s/2 above the centre, the name's 61 + s/2 below
        // it.
        var half = (PictureSize + Look.Space1 + nameHeight) / 2;
        name.Node.At(Side.Left, NameLeft, half - nameHeight / 2, NameWidth, nameHeight);

        var picture = new Node("Picture", Node).At(Side.Left, NameLeft + (NameWidth - PictureSize) / 2, PictureSize / 2 - half, PictureSize, PictureSize);
        picture.AddPicture(GamePictures.Get(category.Group)).Touchable = false;
        if (category.Group is MORE_SOLITAIRE or MORE_SPIDER) AddPlus(picture);
        return 2 * (half + Look.Space1);
    }

    /// <summary>There is more of the family than its own category holds.</summary>
    private static void AddPlus(Node picture)
    {
        var plus = new Node("Plus", picture).At(Side.BottomRight, -10, -10, 52, 52);
        plus.AddPlate(PlateStyle.Badge with { Line = Look.Card, LineWidth = 5 }).Touchable = false;
        plus.AddIcon("plus", 34, Look.AccentInk);
    }

    /// <summary>
    /// Runs only while it is enumerated, and a second pass would make a second grid. The caller
    /// must go to the end, or the text size is not shared.
    /// </summary>
    public IEnumerable<GameButtonUIConnector> AddGames(Action<SolitaireType> clicked)
    {
        var games = category.Games;
        var height = TileGrid.HeightOfGrid(games.Length, Columns, ButtonHeight, Gap);
        var grid = new Node("Games", Node) { AnchorMin = Side.Left, AnchorMax = Side.Right };
        (grid.OffsetMin, grid.OffsetMax) = (new(GamesLeft, -height / 2), new(-Edge, height / 2));
        for (var place = 0; place < games.Length; place++)
        {
            var button = GameButtonUIConnector.On(grid, games[place], ButtonHeight, GameNameSize, clicked);
            // Upright, a game alone in its row takes all of it.
            var isAlone = IsPortrait && place == games.Length - 1 && place % Columns == 0;
            // Upright, the last of three games has place 2 and gets both columns; the last of four
            // has place 3 and gets one.
            button.Node.InGrid(place, Columns, ButtonHeight, Gap, isAlone ? Columns : 1);
            yield return button;
        }
        grid.ShareTextSize();
    }
}
