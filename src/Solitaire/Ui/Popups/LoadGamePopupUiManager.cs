using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Asks before the game saved by hand takes the place of the present one.</summary>
public sealed class LoadGamePopupUiManager : QuestionPopupUiManager
{
    public override void Initialize(WindowType windowType)
    {
        this.windowType = windowType;
        Ask(new Question(text => text.AreYouSureYouWantToLoadGame, () => Services.GameManager.UserApprovedToLoadGame()),
            () => Localization.LoadingWontCountAsLoss);
    }
}
