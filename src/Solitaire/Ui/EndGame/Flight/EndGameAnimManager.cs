using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The square in which the cards fly: its lower left corner on the board, and its side.</summary>
public readonly record struct FlightArea(Vector2 Corner, float Side);

/// <summary>
/// The cards of a won game: off the board, along the outlines of a picture, and away. They stay on the board's sheet, so
/// that the flight outlives the windows above it; whoever shows it says in each frame where its square lies.
/// </summary>
public sealed class EndGameAnimManager
{
    public const int NumberOfCards = 104;

    private const int CardsInDeck = 52, PicturesToRemember = 5;

    private readonly List<(EndGameTrack Track, FlyingCard[] Cards)> tracks = [];
    private readonly List<FlyingCard> allCards = [];
    private FlightArea area;
    private double startTime;

    public EndGameAnimManager(FlightArea area)
    {
        AnimationParameters = Dictionaries.EndGameAnimations[GetRandomAnimation()];
        foreach (var path in AnimationParameters.Paths) tracks.Add((new EndGameTrack(path), []));
        Area = area;
    }

    public EndGameAnimationParameters AnimationParameters { get; }

    private static float CardHeight => Singletons.Instance.LayoutManager.CardHeightWithScale;

    /// <summary>A window that was pulled has another one: cards and outlines go along.</summary>
    public FlightArea Area
    {
        get => area;
        set
        {
            if (area == value) return;
            if (area.Side != value.Side)
                foreach (var (track, _) in tracks) track.PreparePath(value.Side, CardHeight);
            area = value;
        }
    }

    /// <summary>None of those that were seen last.</summary>
    private static EndGameAnimationName GetRandomAnimation()
    {
        var shown = Singletons.Instance.UiHub.ShownEndGameAnimations;
        var others = Dictionaries.EndGameAnimations.Keys.Except(shown).ToList();
        var choice = others[Random.Shared.Next(others.Count)];
        shown.Enqueue(choice);
        while (shown.Count > PicturesToRemember) shown.Dequeue();
        return choice;
    }

    /// <summary>From the lowest card to the highest.</summary>
    public void AssignCards(IReadOnlyList<CardUIConnector> cards)
    {
        var next = 0;
        for (var index = 0; index < tracks.Count; index++)
        {
            var track = tracks[index].Track;
            var count = track.Path.NumberOfCardsPerDeck * (cards.Count / CardsInDeck);
            var width = track.Path.Scale / 100;
            var flying = new FlyingCard[count];
            for (var place = 0; place < count; place++)
                flying[place] = new FlyingCard(cards[next++], area, track.GetPosForPercent((float)place / count) / area.Side, width);
            tracks[index] = (track, flying);
            allCards.AddRange(flying);
        }
    }

    public void StartOrEndAnimationStep(float percent)
    {
        percent = Math.Clamp(percent, 0, 1);
        foreach (var card in allCards) card.Travel(area, percent);
    }

    public void AnimationInit() => startTime = World.Current.PreciseTime;

    public void NextAnimationStep()
    {
        var elapsed = World.Current.PreciseTime - startTime;
        foreach (var (track, cards) in tracks)
        {
            var laps = elapsed / track.Path.SecondsToCompletePath;
            for (var place = 0; place < cards.Length; place++)
            {
                var lap = laps + (double)place / cards.Length;
                cards[place].Fly(area, track.GetPosForPercent((float)(lap - Math.Floor(lap))));
            }
        }
    }

    /// <summary>From here on they shrink where they are.</summary>
    public void PrepareAnimationEnd()
    {
        foreach (var card in allCards) card.Vanish();
    }

    public void DisappearCards()
    {
        foreach (var card in allCards) card.View.DisableGO();
    }
}
