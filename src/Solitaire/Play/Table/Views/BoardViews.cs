using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>What the model and the controllers ask of a card's view.</summary>
public interface ICardView
{
    Card Card { get; }
    void ChangeCardImage();
    void SetHighlight(bool shouldHighlight);

    /// <summary>Takes the card out of sight: it has no part in this game.</summary>
    void DisableGO();
}

/// <summary>What they ask of a container's view.</summary>
public interface IContainerView
{
    BaseSolitaireObject Container { get; }
    Vector2 GetAnchoredPositionForCard(int cardPositionInContainer);
    void DisableGO();
}

public interface IStockView : IContainerView
{
    void SetImage(int numberOfDealsLeft);
    void DisableClick();
    void HighlightSelf();
    void StopHighlight();
}
