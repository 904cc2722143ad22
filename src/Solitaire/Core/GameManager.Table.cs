namespace Calyra.Solitaire;

// Puts a game on the table.
public sealed partial class GameManager
{
    /// <summary>
    /// Deals or loads the game that <see cref="CurrentGameData"/> describes. A saved game that can't be rebuilt costs its
    /// slot: a new game is dealt instead.
    /// </summary>
    public void PutCurrentGameOnTable()
    {
        if (CurrentGameData!.SavedGame is { } saved)
            try
            {
                CreateController(saved.gameType).Load(saved);
                if (CurrentGameData.SaveSlot == SaveSlotType.MANUAL_SAVE_SLOT_1)
                    Singletons.Instance.SaveLoadManager.SaveManualRestartSlotIntoRestartSlot();
                return;
            }
            catch (Exception failure)
            {
                CalyraCommon.LogException(ErrorSource.LOAD_GAME, failure, $"{CurrentGameData.SaveSlot}");
                DropSavedGame(saved.gameType);
            }
        CreateController(CurrentGameData.SolitaireType).New(CurrentGameData);
    }

    private static BaseGameController CreateController(SolitaireType type) =>
        Dictionaries.GamesDictionary[type].GameController.Create<BaseGameController>(type);

    private void DropSavedGame(SolitaireType type)
    {
        if (CurrentGameData!.SaveSlot is { } slot) Singletons.Instance.SaveLoadManager.DeleteGameData(slot);
        Singletons.Instance.UIManager.DestroyCurrentGame();
        CurrentGameData = GameStartupData.SetNewGame(Dictionaries.GamesDictionary.ContainsKey(type) ? type : AppParams.DefaultGame);
    }
}
