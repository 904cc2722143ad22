using Calyra.Engine;

namespace Calyra.Solitaire;

// Games in progress.
public sealed partial class SaveLoadManager
{
    public bool IsAutoSavedGameExists() => Store.Has(AUTO_SAVED_GAME_ON_EXIT);
    public bool IsManuallySavedGameExists() => Store.Has(SAVED_GAME_SLOT_1);
    public void DeleteAutoSavedGameData() => DeleteGameData(SaveSlotType.ON_EXIT_AUTOSAVE);
    private void DeleteGameData(SaveSlotType saveSlotType) => Store.Delete(KeyOf(saveSlotType));
    public void SetGameDataAside(SaveSlotType saveSlotType) => SetAside(KeyOf(saveSlotType));

    public void SaveGameData(SaveSlotType saveSlotType, SavedGame game)
    {
        if (saveSlotType == SaveSlotType.MANUAL_SAVE_SLOT_1) Copy(SAVED_GAME_FOR_RESTART, SAVED_GAME_SLOT_1_RESTART);
        Save(KeyOf(saveSlotType), game);
    }

    /// <summary>None for an empty slot, for a text that can't be read and for a game that nobody knows.</summary>
    public SavedGame? LoadGameData(SaveSlotType saveSlotType)
    {
        var key = KeyOf(saveSlotType);
        var game = Load<SavedGame>(key, ErrorSource.LOAD_GAME);
        if (game is null || Dictionaries.GamesDictionary.ContainsKey(game.gameType)) return game;
        CalyraCommon.LogError(ErrorSource.LOAD_GAME, $"{key} holds a game of the type {game.gameType}");
        SetAside(key);
        return null;
    }

    /// <summary>
    /// Lets a restart begin at the deal that was saved by hand. Call it when that game really starts: until then the
    /// player may stay with the present one.
    /// </summary>
    public void SaveManualRestartSlotIntoRestartSlot() => Copy(SAVED_GAME_SLOT_1_RESTART, SAVED_GAME_FOR_RESTART);

    public void SaveRestartSlotIntoAutosaveSlot() => Copy(SAVED_GAME_FOR_RESTART, AUTO_SAVED_GAME_ON_EXIT);

    private static string KeyOf(SaveSlotType saveSlotType) => saveSlotType switch
    {
        SaveSlotType.MANUAL_SAVE_SLOT_1 => SAVED_GAME_SLOT_1,
        SaveSlotType.RESTART => SAVED_GAME_FOR_RESTART,
        _ => AUTO_SAVED_GAME_ON_EXIT,
    };

    private static void Copy(string from, string to)
    {
        if (Store.Has(from)) Store.Set(to, Store.GetText(from));
    }
}
