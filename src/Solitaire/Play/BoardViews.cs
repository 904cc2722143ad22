using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>What the model and the controllers ask of a card's view.</summary>
public interface ICardView
{
    Card Card { get; }
    void ChangeCardImage();

    /// <summary>Takes the card out of sight: it has no part in this game.</summary>
    void DisableGO();
}

/// <summary>What they ask of a container's view.</summary>
public interface IContainerView
{
    BaseSolitaireObject Container { get; }
    Vector2 GetAnchoredPositionForCard(int cardPositionInContainer);
}

public interface IStockView : IContainerView
{
    void DisableClick();
    void HighlightSelf();
}
