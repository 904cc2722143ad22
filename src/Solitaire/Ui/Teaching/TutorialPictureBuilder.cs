/*
 * Builds the node of a picture in two passes. The first lays out the cards and plays the events
 * without knowing a size; it creates nodes, records steps and collects actions in placings. The
 * table then knows how deep the piles get, a layout is made from that, and the actions run to set
 * sizes and points. Each builder serves one picture, and Add is the way in.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Lays out the cards of a picture and turns what happens on it into steps.</summary>
internal sealed partial class TutorialPictureBuilder
{
    private readonly TutorialPicture picture;
    private readonly TutorialTable table;
    private readonly TutorialScreenshotUiManager player;
    private readonly Node frame;
    private readonly Node slots;
    private readonly Node cards;
    private readonly Node notes;

    /// <summary>What waits for the size of the cards: only the last event tells how much room all of them need.</summary>
    private readonly List<Action<TutorialPictureLayout>> placings = [];

    /// <summary>
    /// The newest slot of the stock, which tap and turn need; it stays null on a picture without a
    /// stock.
    /// </summary>
    private Node? stockSlot;
    /// <summary>
    /// Null means that the picture names no count, so no number is shown; 0 means that no redeal is
    /// left.
    /// </summary>
    private int? redeals;

    private TutorialPictureBuilder(Node parent, TutorialPicture picture)
    {
        this.picture = picture;
        table = new TutorialTable(picture);
        frame = new Node(picture.Name, parent) { Mirrors = false };
        frame.AddPicture(TutorialGround.Shared).Touchable = false;
        frame.Add<Clip>();
        var lying = new Node("Table", frame).Fill();
        slots = new Node("Slots", lying).Fill();
        cards = new Node("Cards", lying).Fill();
        notes = new Node("Notes", lying).Fill();
        player = new TutorialScreenshotUiManager { Table = lying.Add<CanvasGroup>(fade => fade.FadesAsOne = true) };
    }

    public static Node Add(Node parent, TutorialPicture picture, bool mayGrow)
    {
        var builder = new TutorialPictureBuilder(parent, picture);
        builder.LayOut();
        builder.PlayAll();
        // Depths is read after PlayAll, since an event can make a pile longer than it was at
        // first.
        var layout = new TutorialPictureLayout(picture, builder.table.Depths, mayGrow);
        builder.frame.SizeDelta = layout.FrameSize;
        // The order of the list matters: a part that keeps its place reads its node's position,
        // which an earlier action has set.
        foreach (var place in builder.placings) place(layout);
        builder.frame.Add(builder.player);
        return builder.frame;
    }

    private void LayOut()
    {
        // The count is read before the places, because the slot of the stock depends on it.
        var count = picture.Events.FirstOrDefault(line => line[0] == "redeals");
        if (count is not null) redeals = int.Parse(count[1]);
        foreach (var place in picture.Places)
        {
            if (HasSlot(place)) AddSlot(place);
            table.Put([.. place.Cards.Select(AddCard)], place);
        }
        player.Cards = [.. cards.Children];
        foreach (var card in table.All)
        {
            // The first spot is copied here. Read inside the action, card.Spot would give the
            // place where the events have left the card.
            var spot = card.Spot;
            placings.Add(layout =>
            {
                (card.Node.SizeDelta, card.Node.AnchoredPosition) = (layout.CardSize, layout.PointOf(spot));
            });
        }
    }

    /// <summary>Where cards are only taken away, nothing marks their places.</summary>
    private bool HasSlot(TutorialPlace place) => place.Type != ContainerType.CELL || picture.Places.Any(other => other.Type == ContainerType.PILE);

    private Node AddSlot(TutorialPlace place)
    {
        var isStock = place.Type == ContainerType.STOCK;
        var slot = new Node(place.Name, slots);
        // Only a count of exactly 0 shows NoRedeal; null and higher counts show Redeal.
        slot.AddPicture(isStock ? redeals == 0 ? EmptySlot.NoRedeal : EmptySlot.Redeal
            : place.Type == ContainerType.FOUNDATION ? EmptySlot.Foundation : EmptySlot.Plain).Touchable = false;
        placings.Add(layout => (slot.SizeDelta, slot.AnchoredPosition) = (layout.CardSize, layout.PointOf(new TutorialSpot(place))));
        if (!isStock) return slot;
        if (redeals > 0)
        {
            // The text is fixed now, as redeals goes down later and the old slot must keep its own
            // number.
            var left = $"{redeals}";
            var number = slot.AddText(new TextStyle(40, Font.Bold), SKColors.White, () => left, isNumber: true);
            placings.Add(layout => number.Node.Get<Wording>()!.SetSize(layout.CardWidth * 0.42f));
        }
        return stockSlot = slot;
    }

    private TutorialCard AddCard(string text)
    {
        // "/X'" is a card that lies face down: it keeps the name "X'", so that events can tell it
        // from "X", but is parsed as "X".
        var isHidden = text.StartsWith('/');
        var name = text.TrimStart('/');
        var node = new Node(name, cards);
        if (name.StartsWith('*')) return AddCardOfGoal(name, node, isHidden);
        var (rank, suit, _) = CardNotation.Parse(name.TrimEnd('\''));
        var front = Singletons.Instance.UiHub.GetLargeSignSprite(suit, rank, isFacingFront: true);
        node.AddPicture(isHidden ? Singletons.Instance.UiHub.GetLargeSignSprite(suit, rank, isFacingFront: false) : front).Touchable = false;
        if (!isHidden) return new TutorialCard(name, node, null);
        // A hidden card shows its back, with the face ready above it at alpha 0 until ShowFaces
        // turns it up.
        var face = new Node("Face", node).Fill();
        face.AddPicture(front).Touchable = false;
        face.Get<Image>()!.Alpha = 0;
        return new TutorialCard(name, node, face);
    }

    /// <summary>The player gives these their pictures.</summary>
    private TutorialCard AddCardOfGoal(string name, Node node, bool isHidden)
    {
        // The last character picks the player's list, and the one after * the suit, counted from
        // 1: "*1-" is (Suit)0 among the foundation images, "*3+" is (Suit)2 among those of the
        // piles, and "*2" goes to the relevant cards.
        var images = name[^1] switch { '-' => player.FoundationsCardsImages, '+' => player.PilesCardsImages, _ => player.RelevantCardsImages };
        var example = name[^1] switch { '-' => Rank.JACK, '+' => Rank.KING, _ => Rank.QUEEN };
        var image = node.AddPicture(Singletons.Instance.UiHub.GetLargeSignSprite((Suit)(name[1] - '1'), example, isFacingFront: !isHidden));
        image.Touchable = false;
        images.Add(image);
        // There is no separate face even if the card is hidden, so turning it up is left to reveal
        // and not to ShowFaces.
        return new TutorialCard(name, node, null);
    }
}
