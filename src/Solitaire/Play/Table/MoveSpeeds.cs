/*
 * Works out how long moves and flips last and when each card of a deal sets off. A move's time is
 * its distance as a share of the screen diagonal, divided by a speed and clamped, so that it feels
 * alike on different screens. Flips take their time from a move in the same sequence, so durations
 * must be set before DurationOfFlip reads them. SpreadDeal only writes delays.
 */
using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>How long each kind of move takes. Speeds are screen diagonals a second, times are seconds.</summary>
public static class MoveSpeeds
{
    private const float Dealing = 1.6f;
    private const float Gameplay = 1.1f;
    private const float AutoComplete = 4;
    private const float ToWasteInKlondikeDuringAutoComplete = 4;
    private const float AutoCompleteInSpider = 4;
    private const float ToFoundationInPyramid = 1.2f;
    private const float Hint = 2;
    private const float SlowHintFactor = 2;
    private const float FlipAlone = 0.2f;

    private static readonly (float Least, float Most) MoveSeconds = (0.1f, 0.22f);
    private static readonly (float Least, float Most) HintSeconds = (0.6f, 1);
    /// <summary>
    /// The flip lasts as long as the first move of the sequence that changes container, or
    /// FlipAlone if there is none, and is then held within these bounds.
    /// </summary>
    private static readonly (float Least, float Most) FlipSeconds = (0.15f, 0.3f);

    private const float SecondsBetweenDealtCards = 0.018f;
    private const float LongestDeal = 0.5f;

    private static float Diagonal => Singletons.Instance.LayoutManager.ScreenDiagonal;

    public static float DurationOf(Move move)
    {
        // The distance is measured from where the card is now, so this has to run before the card
        // starts to move.
        var distance = Vector2.Distance(((CardUIConnector)move.CardConnector).Node.AnchoredPosition, move.DestinationPosition);
        return move.MoveType == MoveType.HINT ? DurationOfHint(distance) : DurationOfTravel(move, distance);
    }

    private static float DurationOfHint(float distance)
    {
        // Hints stay slow during onboarding, whatever the option says. The factor also scales the
        // bounds: fast hints last 0.6 to 1 second, slow ones 1.2 to 2.
        var isFast = Singletons.Instance.OptionsManager.IsFastHintsOn && !Singletons.Instance.GameManager.OnboardingActive;
        var factor = isFast ? 1 : SlowHintFactor;
        return Math.Clamp(distance / Diagonal / (Hint * factor), HintSeconds.Least * factor, HintSeconds.Most * factor);
    }

    private static float DurationOfTravel(Move move, float distance)
    {
        var type = Singletons.Instance.Game!.SolitaireType;
        var isToWaste = move.DestinationConnector is WasteUIConnector;
        // The "or" belongs to the type pattern, so isToWaste is required for both games.
        var turnsSingleCards = isToWaste && type is SolitaireType.KLONDIKE_1_CARD or SolitaireType.DOUBLE_KLONDIKE_1_CARD;
        // The first matching arm wins: cards from the deck keep the dealing speed even during
        // auto-complete, and the special cases must stay above the general arm that would swallow
        // them.
        var speed = (move.Origin, move.IsAutoComplete) switch
        {
            (ContainerType.DECK, _) => Dealing,
            (_, true) when turnsSingleCards => ToWasteInKlondikeDuringAutoComplete,
            (_, true) when !isToWaste && type.IsOfSpiderFamily() => AutoCompleteInSpider,
            (_, true) => AutoComplete,
            _ when !isToWaste && type.IsPyramid() => ToFoundationInPyramid,
            _ => Gameplay,
        };
        // The diagonal is in screen pixels, so canvas units are converted first. At gameplay
        // speed, a fifth of the diagonal takes 0.2 / 1.1, about 0.18 seconds, while half of it is
        // cut to 0.22.
        var pixels = distance * Singletons.Instance.UiHub.GetGameCanvasScale();

        // Whoever turns the stock card by card is in a hurry.
        return Math.Clamp(pixels / Diagonal / speed, turnsSingleCards ? 0 : MoveSeconds.Least, MoveSeconds.Most);
    }

    /// <summary>A card turns over while the one that covered it leaves.</summary>
    public static float DurationOfFlip(List<Move> sequence) => Math.Clamp(
        sequence.Find(move => move.MoveType == MoveType.CHANGE_CONTAINER)?.Duration ?? FlipAlone, FlipSeconds.Least, FlipSeconds.Most);

    /// <summary>A new board is dealt row by row. Without this all cards would fly as one block.</summary>
    public static void SpreadDeal(List<Move> sequence)
    {
        // Sorting by position within the container and then by container id yields rows. Moves
        // that end in the stock or have no destination keep their delay.
        var dealt = sequence.Where(move => move.Origin == ContainerType.DECK && move.DestinationConnector is not (null or StockUIConnector))
            .OrderBy(move => move.DestinationConnector!.Container.GetCardPositionInContainer(move.CardConnector.Card))
            .ThenBy(move => move.DestinationConnector!.Container.Id).ToList();
        // Ten cards start 0.018 seconds apart. With 52 the step shrinks to about 0.0096, so the
        // last card still starts before half a second has passed.
        var step = Math.Min(SecondsBetweenDealtCards, LongestDeal / Math.Max(1, dealt.Count));
        for (var i = 0; i < dealt.Count; i++) dealt[i].Delay = i * step;
    }
}
