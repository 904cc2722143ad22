/*
 * Lays out a leaderboard row from fixed measures: medal or place at the left, then the name, the
 * level badge and the value. Name and value come as finished texts, and the row is returned so
 * that the caller can mark it or scroll to it.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>One line of a leaderboard: place, name, reward level and result.</summary>
public static class HighscoreLineConnector
{
    public const float Height = 108;

    private const float PlaceMiddle = 64, MedalSize = 84, NameLeft = 126, BadgeSize = 74, ValueWidth = 170, ToEdge = 36;
    private const string SharedPlace = "--";

    public static Node AddHighscoreLine(this Node rows, LeaderboardLine line, string name, string value)
    {
        var row = new Node("Line", rows).Wants(-1, Height);
        row.AddDivider(NameLeft);
        // Null beyond the podium; such a line shows its number instead, or the sign for a shared
        // place.
        var medal = Medals.Of(line.Place);
        if (medal is not null)
            new Node("Medal", row).At(Side.Left, PlaceMiddle - MedalSize / 2, 0, MedalSize, MedalSize)
                .AddPicture(medal).Touchable = false;
        else
            row.AddText(Look.Value, Look.Ink2, () => line.IsShared ? SharedPlace : line.Place.ToString(), isNumber: true).Node.At(Side.Left, PlaceMiddle - 50, 0, 100, 60);

        // Whatever players call themselves is shown as it is, on one line that ends before the badge.
        var place = new Node("Name", row).Fill(left: NameLeft, right: ToEdge + ValueWidth + BadgeSize + Look.Space2);
        // With wrapping off a long name runs on beyond its node, and the clip cuts it there.
        place.Add<Clip>();
        var player = place.AddText(medal is not null ? Look.BoldRow : Look.Row, Look.Ink, alignment: TextAlignment.Left);
        (player.Tags, player.Wrap) = (false, false);
        player.Node.Get<Wording>()!.IsNumber = true;
        // Line breaks inside a name would start a second line even without wrapping, so they
        // become blanks.
        player.Node.Get<Wording>()!.Say(() => name.ReplaceLineEndings(" "));

        row.AddLevelBadge(line.Rank, BadgeSize, isReached: true).Node.Parent!.At(Side.Right, ToEdge + ValueWidth, 0, BadgeSize, BadgeSize);
        row.AddText(Look.BoldRow, Look.Ink, () => value, TextAlignment.Right, isNumber: true).Node.At(Side.Right, ToEdge, 0, ValueWidth - 10, 60);
        return row;
    }
}
