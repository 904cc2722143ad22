using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// The scene's fixed parts and values, and the handlers of the in-game screen's buttons, each of which hands on to
/// the hub.
/// </summary>
public sealed class AllElementsForUIFromInspector : Component
{
    public const float notificationDuration = 3;
    public const float notificationFadeOutDuration = 0.5f;

    // Of the cards on pictures that explain something
    public const float durationOfTutorialCardTap = 0.36f;
    public const float durationOfTutorialCardMovement = 0.8f;
    public const float durationOfTutorialCardEndMovementFadeOut = 0.3f;

    // Tints of whole cards
    public static readonly SKColorF highlightedCardColor = new(1, 1, 1);
    public static readonly SKColorF notHighlightedCardColorDayMode = SKColor.Parse("#E9ECEE");
    public static readonly SKColorF notHighlightedCardColorDarkMode = SKColor.Parse("#D8DBE4");
    public static readonly SKColorF journeyAllCardsFaceFrontNotHighlightedCardColor = SKColor.Parse("#B9C4DC");

    /// <summary>Of the copies that show a hint. Dark cards would only get darker.</summary>
    private static readonly SKColorF hintCardColorDayMode = SKColor.Parse("#FFF4DC");

    public static readonly SKColorF inGameNotificationColorDayMode = new(1, 1, 1);
    public static readonly SKColorF inGameNotificationColorDarkMode = SKColor.Parse("#F2EDE3");

    public static readonly SKColorF foundationColorDayMode = new(1, 1, 1);
    public static readonly SKColorF foundationColorDarkMode = new(0.8f, 0.84f, 0.95f);

    public static SKColorF HintColor => Singletons.Instance.OptionsManager.DarkMode ? highlightedCardColor : hintCardColorDayMode;

    public static readonly IReadOnlyList<KivStoriesSprites> kivStoriesCards = KivStoriesSprites.OfAllAlbums();

    public Image background = null!;

    /// <summary>Darkens the table, not the cards, when they have left the board.</summary>
    public Image endGameGround = null!;

    /// <summary>Below the board's cards: the counters that belong to piles.</summary>
    public Node elementsBehindGameBoard = null!;

    /// <summary>Covers the whole game canvas; its scale is that of the board.</summary>
    public Node gameAreaCanvasRT = null!;

    /// <summary>The parent of every card and container view.</summary>
    public Node boardAreaRT = null!;

    private static UiManager Hub => Singletons.Instance.UiHub;

    protected override void OnCreated() => Singletons.Instance.InspectorData = this;

    public void UndoClicked() => Hub.UndoClicked();
    public void HintClicked() => Hub.HintClicked();
    public void AutoCompleteClicked() => Hub.AutoCompleteClicked();
    public void EmptyGameAreaClicked() => Hub.TerminateHintsAndNotifications();
    public void OptionsClicked() => Hub.OptionsClicked();
    public void PlayClicked() => Hub.DisplayNewGameMenu(NewGameOpenSource.GAME);
    public void MoreGamesClicked() => Hub.DisplayMoreGames();
    public void AchievementsClicked() => Hub.DisplayAchievementsFromMenu();
    public void FreecellExplanationReadMoreClicked() => Hub.FreecellExplanationReadMoreClicked();
    public void ThemesClicked() => Hub.DisplayThemes();
}
