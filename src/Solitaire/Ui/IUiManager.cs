namespace Calyra.Solitaire;

/// <summary>The UI hub as the model and the controllers see it, so that a game also runs without a screen.</summary>
public interface IUiManager
{
    ICardView CreateUICard(Card card);
    IStockView CreateUIStock(Stock stock);
    IContainerView CreateUIWaste(Waste waste);
    IContainerView CreateUIFoundation(Foundation foundation);
    IContainerView CreateUIPile(Pile pile);
    IContainerView CreateUICell(Cell cell);
}
