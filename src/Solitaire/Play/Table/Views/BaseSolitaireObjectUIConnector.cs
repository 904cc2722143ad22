using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The place of a container on the board. It knows where each of its cards lies.</summary>
public abstract class BaseSolitaireObjectUIConnector : Component, IContainerView
{
    protected static BaseLayoutManager Layout => Singletons.Instance.LayoutManager;

    public BaseSolitaireObject Container { get; private set; } = null!;

    public virtual void Init(BaseSolitaireObject baseSolitaireObject) => Container = baseSolitaireObject;

    /// <summary>Takes place and size from the present layout, with all its cards.</summary>
    public virtual void AdjustToLayout()
    {
        Node.AnchoredPosition = Layout.GetPosition(Container.ContainerType, Container.Id);
        SetScale();
        Redraw();
    }

    protected void SetScale() => Node.SizeDelta = new Vector2(Layout.CardWidthWithScale, Layout.CardHeightWithScale);

    public virtual Vector2 GetAnchoredPositionForCard(int cardPositionInContainer) =>
        Node.AnchoredPosition + Layout.GetCardPosition(Container.ContainerType, cardPositionInContainer);

    /// <summary>Where one more card would lie.</summary>
    public virtual Vector2 GetNextTopCardAnchoredPosition() => GetAnchoredPositionForCard(Container.CardsCount);

    /// <summary>Puts the cards in their places, except those still on their way.</summary>
    public void Redraw()
    {
        for (var i = 0; i < Container.CardsCount; i++)
            if (Container.Cards[i].CardUIConnector is CardUIConnector { IsUnderWay: false } card && card.Exists())
                card.Node.AnchoredPosition = GetAnchoredPositionForCard(i);
        HideCoveredCards();
    }

    /// <summary>
    /// The shadows of cards that lie on each other would add up to black. Of those exactly on each other only two are
    /// drawn, the second for when the first is taken.
    /// </summary>
    public void HideCoveredCards()
    {
        var (above, aboveThat) = ((CardUIConnector?)null, (CardUIConnector?)null);
        for (var i = Container.CardsCount - 1; i >= 0; i--)
        {
            if (Container.Cards[i].CardUIConnector is not CardUIConnector { IsUnderWay: false, IsInMovement: false } card) continue;
            var place = card.Node.AnchoredPosition;
            card.IsCovered = above?.Node.AnchoredPosition == place && aboveThat?.Node.AnchoredPosition == place;
            card.LieBelow(above is null ? Vector2.Zero : above.Node.AnchoredPosition - place);
            (above, aboveThat) = (card, above);
        }
    }

    public void ChangeOpacity(float opacity) => (Node.Get<CanvasGroup>() ?? Node.Add<CanvasGroup>()).Alpha = opacity;
}

/// <summary>A container that shows its empty place.</summary>
public abstract class SlotUIConnector : BaseSolitaireObjectUIConnector
{
    protected Image Image { get; private set; } = null!;

    protected abstract Picture EmptyPicture { get; }

    protected override void OnCreated() => Image = Node.Add<Image>(image =>
    {
        image.Touchable = false;
        image.Picture = EmptyPicture;
    });
}
