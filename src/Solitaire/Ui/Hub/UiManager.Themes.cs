using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

// The chosen card fronts, card back and background.
public sealed partial class UiManager
{
    private CardFrontSet cardFronts = CardFrontSet.Default;
    private Picture cardBack = CardFrontSet.DefaultBack;
    private Background? background;
    private Routine? modeChange;

    // How far cards overlap, in card heights
    public float MarginInPileBetweenRevealedCard => cardFronts.MarginBetweenRevealedCard;
    public float SmallestMarginInPileBetweenRevealedCard => cardFronts.SmallestMarginBetweenRevealedCard;
    public float MarginInPiramidBetweenCardsRows => cardFronts.MarginInPiramidBetweenCardsRows;
    public float MarginInTripeaksBetweenCardsRows => cardFronts.MarginInTripeaksBetweenCardsRows;

    /// <summary>An id that no theme item has, as after an update, gives the default and corrects the option.</summary>
    private static int Valid(int id, ThemesItemType type, int otherwise, Action<int> correct)
    {
        if (Constants.THEMES_ITEMS_SETUP.Any(item => item.ItemType == type && item.ItemId == id)) return id;
        correct(otherwise);
        return otherwise;
    }

    public void SetImagesForCards(int cardFrontId)
    {
        cardFronts = CardFrontSet.Of(Valid(cardFrontId, ThemesItemType.CARD_FRONT, Constants.DEFAULT_CARD_FRONT_ID, OptionsManager.SetCardFrontId));
        foreach (var card in CardsUIConnectors) card.ChangeCardImage();
        if (game is not { GameState: SolitaireGameState.GAME_FINISHED }) BuildLayout(rebuildAllUiElements: false);
    }

    public void SetCardBack(int cardBackId)
    {
        cardBack = CardFrontSet.BackOf(Valid(cardBackId, ThemesItemType.CARD_BACK, Constants.DEFAULT_CARD_BACK_ID, OptionsManager.SetCardBackId));
        foreach (var card in CardsUIConnectors)
            if (!card.Card.IsFacingFront) card.ChangeCardImage();
    }

    /// <summary>Draws all cards in the size of the present layout, on other threads.</summary>
    private void PrepareCards() => PrepareCards(cardFronts, cardBack);

    private void PrepareCards(CardFrontSet fronts, Picture back)
    {
        if (World is not { Pictures: { IsInUse: true } pictures }) return;
        var size = new SKSize(layoutManager!.CardWidthWithScale, layoutManager.CardHeightWithScale);
        pictures.Prepare(back, size, GetGameCanvasScale());
        foreach (var picture in fronts.Pictures) pictures.Prepare(picture, size, GetGameCanvasScale());
    }

    public Picture GetCardSprite(Suit suit, Rank rank, bool isFacingFront) => isFacingFront ? cardFronts[suit, rank] : cardBack;

    /// <summary>The same card for pictures that explain something.</summary>
    public Picture GetLargeSignSprite(Suit suit, Rank rank, bool isFacingFront) => isFacingFront ? cardFronts.WithLargeSign(suit, rank) : cardBack;

    /// <summary>Its rim is dark enough for white texts.</summary>
    public bool IsDarkBackground => OptionsManager.BackgroundId is >= 600 and <= 602;

    // For what is still open in Zivodaz Ura; the badge on the table is yellow everywhere.
    public SKColor PlayModeBadgeBackgroundColor => background?.BadgeColor ?? new SKColor(0, 75, 38);

    public void SetBackground(int backgroundId)
    {
        background = Background.Of(Valid(backgroundId, ThemesItemType.BACKGROUND, Constants.DEFAULT_BACKGROUND_ID, OptionsManager.SetBackgroundId));
        SetBackgroundElementsForOrientation();
    }

    public void SetBackgroundElementsForOrientation()
    {
        if (background is not null) _ = Data.background.Prepare(background);
        Data.background.Picture = background;

        // The first background comes before the in-game screen, which then looks at it by itself.
        if (Singletons.Instance.GameCanvasUIManager is not { } screen) return;
        screen.SetMenuBarBgOpacity();
        screen.SetPlayModeBadge();
    }

    public void DarkModeChanged(bool isDarkModeOn)
    {
        modeChange?.Stop();
        var pictures = World!.PrepareMode(isDarkModeOn);
        if (pictures.IsCompleted) ChangeMode(isDarkModeOn);
        else modeChange = Run(ChangeModeWith(pictures, isDarkModeOn));
    }

    /// <summary>Light words on grounds that are still light can't be read: all changes at once.</summary>
    private IEnumerator<Wait?> ChangeModeWith(Task pictures, bool isDarkModeOn)
    {
        const float mostSeconds = 0.3f;
        var start = World!.PreciseTime;
        yield return Wait.Until(() => pictures.IsCompleted || World.SecondsSince(start) > mostSeconds);
        ChangeMode(isDarkModeOn);
    }

    private void ChangeMode(bool isDarkModeOn)
    {
        World!.IsDark = isDarkModeOn;
        SetBackground(OptionsManager.BackgroundId);
        SetImagesForCards(OptionsManager.CardFrontId);
        SetCardBack(OptionsManager.CardBackId);
        foreach (var card in CardsUIConnectors) card.RefreshHighlight();
        if (!Windows.IsWindowOpen(WindowType.END_GAME))
            foreach (var foundation in foundationsUI) foundation.AdjustToDarkMode();
    }

    /// <summary>Kept from one opening of the themes to the next.</summary>
    public ThemesUiData ThemesUiData => field ??= ReadRewards(new ThemesUiData(ThemesItemType.BACKGROUND));

    private static ThemesUiData ReadRewards(ThemesUiData themes)
    {
        themes.SetRewardUiData(Singletons.Instance.GameManager.ThemesRewardsManager.GetLevelsRewardsUiData());
        return themes;
    }

    public void DisplayThemes()
    {
        if (IsDragInProcess) return;
        ReadRewards(ThemesUiData);
        Windows.ReplaceWindow(WindowType.OPTIONS, WindowType.THEMES, shouldPlaySfx: true);
    }

    public void ThemesRewardClaimed(ThemesRewardClaimOrigin origin, int rewardId)
    {
        if (origin == ThemesRewardClaimOrigin.END_GAME_POPUP) Singletons.Instance.EndGameUIManager!.ShowRewardClaimedAnimation();
        else if (Windows.IsWindowOpen(WindowType.THEMES)) Singletons.Instance.ThemesUiManager!.RewardClaimed(rewardId);
        else
        {
            ReadRewards(ThemesUiData);
            Open(WindowType.THEMES, sound: false);
        }
    }

    public void ThemesRewardNeedsInternet(ThemesRewardClaimOrigin origin)
    {
        if (origin == ThemesRewardClaimOrigin.THEMES_SCREEN)
        {
            Open(WindowType.THEMES_REWARD_AD_NO_INTERNET_THEMES);
            return;
        }
        Windows.ReplaceWindow(WindowType.THEMES_REWARD_UNLOCKED_FROM_END_GAME, WindowType.THEMES_REWARD_AD_NO_INTERNET_END_GAME, shouldPlaySfx: true);
        Singletons.Instance.EndGameUIManager!.ShowEndGameScreen();
    }

    public void OpenThemesRewardLoadingRewardMessage()
    {
        if (Windows.IsWindowOpen(WindowType.THEMES_REWARD_AD_LOADING)) Singletons.Instance.ThemesRewardAdErrorUiManager!.ShowLoadingWithCountdown();
        else Open(WindowType.THEMES_REWARD_AD_LOADING, sound: false);
    }

    public void CloseThemesRewardLoadingRewardMessage() => CloseWindow(WindowType.THEMES_REWARD_AD_LOADING, shouldPlaySfx: false);

    /// <summary>Draws on other threads what the player may be about to choose.</summary>
    public void PrepareThemes(int backgroundId, int cardFrontId, int cardBackId)
    {
        _ = Data.background.Prepare(Background.Of(backgroundId));
        if (layoutManager is null) return;
        var present = cardFronts;
        LayOutFor(CardFrontSet.Of(cardFrontId));
        PrepareCards(cardFronts, CardFrontSet.BackOf(cardBackId));
        LayOutFor(present);
    }

    /// <summary>Each set has its own size on the board.</summary>
    private void LayOutFor(CardFrontSet fronts)
    {
        cardFronts = fronts;
        layoutManager!.CalculateLayoutParameters(IsPortraitOrientation);
    }
}
