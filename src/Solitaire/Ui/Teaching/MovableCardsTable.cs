/*
 * Builds a table with a head and one row for each entry of the picture's movable cards, in three
 * equal columns: empty piles, empty cells and the cards that can move. AddTo makes the plates and
 * rows from top to bottom, and AddCell places a text in its third of a row. The words are passed
 * as functions, which read the localization when called.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>How many cards move together, by the empty piles and cells.</summary>
public static class MovableCardsTable
{
    private const float HeadHeight = 116, RowHeight = 62, Edge = 14;

    private static readonly PlateStyle Ground = new(new Tone("#10525B", "#1F2B3F")) { Lower = new Tone("#0E4650", "#10141F"), Radius = TutorialGround.Corner };
    private static readonly PlateStyle Stripe = new(SKColors.White.Faded(0.05f)) { Radius = 14 };

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    public static Node AddTo(Node parent, TutorialPicture picture)
    {
        // The height is fixed by the number of rows: five of them give 116 + 5 * 62 + 14 = 440.
        var table = new Node(picture.Name, parent) { SizeDelta = new(100, HeadHeight + picture.MovableCards.Count * RowHeight + Edge) };
        table.AddPlate(Ground).Touchable = false;
        var head = new Node("Head", table).Across(0, HeadHeight);
        var titles = (Func<string>[])
        [
            () => Localization.FreecellSuperMoveTableEmptyPilesText, () => Localization.FreecellSuperMoveTableEmptyCellsText,
            () => Localization.FreecellSuperMoveTableMovableCardsText,
        ];
        for (var column = 0; column < titles.Length; column++) AddCell(head, column, Look.TileName, titles[column]);
        for (var index = 0; index < picture.MovableCards.Count; index++)
        {
            var row = new Node("Row", table).Across(HeadHeight + index * RowHeight, RowHeight, Edge, Edge);
            // Every second row is striped, beginning with the first.
            if (index % 2 == 0) row.AddPlate(Stripe).Touchable = false;
            var (piles, cells, cards) = picture.MovableCards[index];
            var values = (int[])[piles, cells, cards];
            for (var column = 0; column < values.Length; column++)
            {
                // The function below must capture this copy. The loop variable is shared by all
                // rounds and would be 3 after the loop, outside the array.
                var value = values[column];
                // The result in the last column is bold, besides the accent colour that AddCell
                // gives it.
                AddCell(row, column, Look.Row with { Font = column == 2 ? Font.Bold : Font.Regular }, () => $"{value}", isNumber: true);
            }
        }
        return table;
    }

    /// <summary>The last column is what the others lead to.</summary>
    private static void AddCell(Node row, int column, TextStyle style, Func<string> words, bool isNumber = false)
    {
        var text = row.AddText(style, column == 2 ? Look.Accent : SKColors.White, words, isNumber: isNumber);
        (text.Node.AnchorMin, text.Node.AnchorMax) = (new(column / 3f, 0), new((column + 1) / 3f, 1));
    }
}
