/*
 * Fills the end-of-game area with a header, a line of text and one coin for each challenge of the
 * level. Show builds them and, on the first display, keeps the coin just won on its unsolved face
 * until TurnOver flips it. Orientation decides sizes, texts and the axis of the turn.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;
using static Calyra.Solitaire.EndGameNotificationType;

namespace Calyra.Solitaire;

/// <summary>The four coins of a level: the one just won turns over and is golden.</summary>
public sealed class ZivodazUraAreaUiConnector : EndGameModeArea
{
    private const float RoomForTwoLines = 74;
    private const float SecondsBeforeTurn = 0.94f, zivodazUraChallengeRotationDuration = 0.48f;

    /// <summary>One turn and a quarter: the coin is seen from its edge when its faces change.</summary>
    private const float HalfOfTurn = 450;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;
    private static bool IsPortrait => Singletons.Instance.UIManager.IsPortraitOrientation;

    public override string Icon => "ladder";

    public override void Show(EndGameUiData win, bool isFirstDisplay)
    {
        var level = win.ZivodazUraEndGameUiData!;
        AddHeaders(level);
        var scale = IsPortrait ? 0.88f : 0.58f;
        // The index is the challenge's id, and the list holds at that place whether it is solved.
        for (var id = 0; id < level.SolvedChallengesIds.Count; id++)
        {
            var place = Node.AddPart(id, level.SolvedChallengesIds.Count, isAcross: true);
            place.AddTouchArea();
            place.Add<TapArea>(area => area.Tapped = HighlightNextGame);
            var coin = ZivodazUraChallengeUiConnector.On(place, id);
            // Scaling shrinks the coin around its middle and would lift its lower edge, so the
            // offset takes that back. For a size of 200 at 0.88 it is -12 + 14 = 2, and the
            // visible edge stands at 14.
            coin.Node.At(Side.Bottom, 0, (scale - 1) * ZivodazUraChallengeUiConnector.Size / 2 + (IsPortrait ? 14 : 22), ZivodazUraChallengeUiConnector.Size, ZivodazUraChallengeUiConnector.Size);
            coin.Node.Scale = new Vector2(scale);
            coin.ShowGround(Singletons.Instance.UiHub.PlayModeBadgeBackgroundColor);
            // Only the coin of this win turns, and only once; on later displays it shows its
            // solved face at once.
            var turns = isFirstDisplay && id == level.CurrentChallengeId;
            coin.Initialize(level.SolvedChallengesIds[id] && !turns, hasGlow: true);
            if (turns) Run(TurnOver(coin));
        }
    }

    private void AddHeaders(ZivodazUraEndGameUiData level)
    {
        // The texts are chosen once here, and the functions given below return them unchanged. Any
        // other notification type tells how many challenges are left.
        var (header, body) = level.EndGameNotificationType switch
        {
            ZIVODAZ_URA_LEVEL_COMPLETED => (Localization.ZivodazUraLevelCompletedHeader(IsPortrait), Localization.TryTheNextLevel),
            ZIVODAZ_URA_FIRST_BONUS_LEVEL_UNLOCKED => (Localization.ZivodazUraLevelCompletedHeader(IsPortrait), Localization.BonusLevelsUnlocked),
            ZIVODAZ_URA_ALL_LEVELS_COMPLETED => (Localization.ZivodazUraAllLevelsSolvedHeader(IsPortrait), Localization.YouSolvedAllLevels),
            _ => (Localization.ZivodazUraEndGameHeader(IsPortrait), Localization.ZivodazUraChallengesLeftForLevelBody(level.NumberOfChallengesLeftToUnlockLevel)),
        };
        var title = Node.AddText(IsPortrait ? Look.MenuRow : Look.Section, SKColors.White);
        title.Node.Across(IsPortrait ? 18 : 12, 54, 16, 16);
        var wording = title.Node.Get<Wording>()!;
        // Set before Say, so that the header's words already pass through it.
        wording.Marks = PopupText.WithoutMarks;
        wording.Say(() => header);
        var text = Node.AddText(IsPortrait ? Look.Value : Look.Note, SKColors.White, () => body);
        text.Node.Across(IsPortrait ? 72 : 60, IsPortrait ? 46 : RoomForTwoLines, 16, 16);
        // The landscape box has room for two lines, so a single line is held at its top, near the
        // header.
        if (!IsPortrait) text.VerticalAlignment = TextAlignment.Top;
    }

    private IEnumerator<Wait?> TurnOver(ZivodazUraChallengeUiConnector coin)
    {
        // Wait and both halves together take about 0.94 + 2 * 0.48 = 1.9 seconds.
        yield return Wait.Seconds(SecondsBeforeTurn);
        yield return Run(Turn(coin.UnsolvedFace, 0, HalfOfTurn, EasingKind.QuadIn));
        // Must stand between the two turns: at 450 degrees, which is 360 + 90, the coin is seen
        // from its edge and the change of face goes unnoticed.
        coin.Initialize(isSolved: true, hasGlow: true);
        // Starts at -450, again edge on, and slows down to 0, where the solved face looks straight
        // ahead.
        yield return Run(Turn(coin.SolvedFace, -HalfOfTurn, 0, EasingKind.QuadOut));
    }

    /// <summary>
    /// Turns one face around the upright axis in portrait and around the level one in landscape.
    /// The last argument checks that the face still exists, as the area may be gone before the turn
    /// ends.
    /// </summary>
    private static IEnumerator<Wait?> Turn(Node face, float from, float to, EasingKind easing) => CalyraCommon.Animate(zivodazUraChallengeRotationDuration, t =>
    {
        var angle = Easing.Ease(easing, from, to, t);
        face.Rotation = IsPortrait ? new Vector3(0, angle, 0) : new Vector3(angle, 0, 0);
    }, () => face.Exists());
}
