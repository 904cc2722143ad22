using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A card on a picture. One that is seen from both sides has its face as a child, over the back.</summary>
internal sealed class TutorialCard(string name, Node node, Node? face)
{
    public string Name { get; } = name;
    public Node Node { get; } = node;
    public Node? Face { get; } = face;
    public bool IsFaceUp { get; set; } = face is null;
    public TutorialSpot Spot { get; set; }
}

/// <summary>Who lies where on a picture, while its events are turned into steps one after another.</summary>
internal sealed class TutorialTable(TutorialPicture picture)
{
    private const float ClosedStep = 0.45f, StepInWaste = 0.38f;

    private readonly Dictionary<TutorialPlace, List<TutorialCard>> cards = picture.Places.ToDictionary(place => place, _ => new List<TutorialCard>());

    /// <summary>The most steps down that cards of each row ever lay.</summary>
    public float[] Depths { get; } = new float[picture.Columns.Count];

    public IEnumerable<TutorialCard> All => cards.Values.SelectMany(pile => pile);

    public IReadOnlyList<TutorialCard> On(TutorialPlace place) => cards[place];

    public TutorialPlace Place(string name) => picture.Places.First(place => place.Name == name || place.Type.ToString() == name);

    public TutorialCard Find(string name) => All.First(card => card.Name == name);

    public TutorialCard? Above(TutorialCard card) => cards[card.Spot.Place].SkipWhile(other => other != card).ElementAtOrDefault(1);

    /// <summary>With those that lie on it.</summary>
    public List<TutorialCard> RunFrom(TutorialCard card) => [.. cards[card.Spot.Place].SkipWhile(other => other != card)];

    /// <summary>Cards that come to the waste together are spread, so that all of them can be seen.</summary>
    public void Put(IReadOnlyList<TutorialCard> run, TutorialPlace place)
    {
        for (var index = 0; index < run.Count; index++)
        {
            Remove(run[index]);
            run[index].Spot = place.Type == ContainerType.WASTE ? new TutorialSpot(place, Right: index * StepInWaste) : NextOn(place);
            cards[place].Add(run[index]);
            Depths[place.Row] = MathF.Max(Depths[place.Row], run[index].Spot.Down);
        }
    }

    public void Remove(TutorialCard card)
    {
        if (card.Spot.Place is { } place) cards[place].Remove(card);
    }

    public TutorialSpot NextOn(TutorialPlace place) => place.Type == ContainerType.PILE && cards[place] is [.., var top]
        ? new TutorialSpot(place, top.Spot.Down + (top.IsFaceUp ? 1 : ClosedStep))
        : new TutorialSpot(place);

    /// <summary>Cards that lie face down though nothing lies on them any longer.</summary>
    public List<TutorialCard> Uncovered() =>
        [.. All.Where(card => !card.IsFaceUp && card.Spot.Place.Type is ContainerType.PILE or ContainerType.CELL && Above(card) is null && !IsCoveredByRow(card.Spot.Place))];

    private bool IsCoveredByRow(TutorialPlace place) => place.Row + 1 < picture.Columns.Count && picture.CoversAbove[place.Row + 1]
        && picture.Places.Any(other => other.Row == place.Row + 1 && other.Column - place.Column is 0 or 1 && cards[other].Count > 0);
}
