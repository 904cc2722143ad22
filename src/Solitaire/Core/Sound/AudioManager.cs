/*
 * Turns the actions of game and menus into sounds on one shared SoundSource. PlaySFX checks the
 * option, tracks repeated actions, sets the pitch and asks whether the game's state allows the
 * sound; Play then takes a clip from the table or handles foundation moves and endings specially.
 * Foundation sounds walk through lists of notes by two indexes, which GameStarted resets.
 * GameStarted also chooses the style of these sounds from CurrentGameData, so that must already
 * describe the new game.
 */
using Calyra.Engine;
using static Calyra.Solitaire.SolitaireGameState;
using static Calyra.Solitaire.SoundableActions;
using static Calyra.Solitaire.SoundEffects;

namespace Calyra.Solitaire;

/// <summary>Plays the sound of every action, as far as the player wants sounds and the running game is at a point for it.</summary>
public sealed class AudioManager : Component
{
    /// <summary>
    /// In seconds. A pause of exactly this length still continues the run of notes; just a longer
    /// one restarts it.
    /// </summary>
    public const float TIME_TO_RESET_MOVE_TO_FOUNDATION_SOUNDS = 5;

    private const float SecondsBeforeWinMusic = 0.6f;
    private const float SecondsBeforeAllInFoundation = 0.125f;
    /// <summary>
    /// The twelfth root of two, the step between neighbouring notes in equal temperament: a tone of
    /// 440 Hz would rise to about 466 Hz.
    /// </summary>
    private const float SemitoneUp = 1.05946f;
    /// <summary>
    /// Compared with a count that starts at 0, so the fourth equal move in a row is the first that
    /// may sound higher.
    /// </summary>
    private const int MovesBeforePitchVaries = 3;

    private enum MoveToFoundationSoundType { SINGLE_CARD_STANDART_SOUND, SINGLE_CARD_HIGH_SOUND, MULTIPLE_CARDS }

    /// <summary>
    /// Looked up by Play for actions without a case there. An action found in neither place makes
    /// no sound and raises no error.
    /// </summary>
    private static readonly Dictionary<SoundableActions, Sound> Clips = new()
    {
        [DEAL_FROM_DECK] = DealFromDeckClip,
        [UNDO_MOVE] = UndoClip,
        [UNDO_MOVE_UNAVAILABLE] = UnmovableCardClickedClip,
        [MOVE_TO_PILE] = MoveToPileClip,
        [MOVE_TO_CELL] = MoveToPileClip,
        [MOVE_TO_WASTE] = MoveToWasteClip,
        [WASTE_BACK_TO_STOCK] = WasteBackToStockClip,
        [GAME_WON_FROM_TUTORIAL] = GameWonSecondPartClip,
        [UNMOVEABLE_CARD_CLICKED] = UnmovableCardClickedClip,
        [EMPTY_STOCK] = EmptyStockClip,
        [DRAG_REVERTED] = DragRevertedClip,
        [HINT] = HintClip,
        [OPEN_MENU] = OpenMenuClip,
        [BUTTON_CLICKED] = OpenMenuClip,
        [CLOSE_MENU] = CloseMenuClip,
        [PICKUP_CARD] = PickupCardClip,
        [POINTS_COUNT] = GameWonPointsCountClip,
        [SPIDER_DEAL] = SpiderDealClip,
        [DAILY_CHALLENGE_END_GAME_POPUP_OPENED] = DailyChallengeEndGamePopupOpenedClip,
        [DAILY_CHALLENGE_REVEAL_HIGHSCORE_LINE] = DailyChallengeHighscoreReveal,
        [KIV_STORIES_REVEAL_PIECE] = KivStoriesRevealPiece,
        [KIV_STORIES_REWARDED_CARD_GROW] = KivStoriesRewardedCardGrow,
        [KIV_STORIES_REWARDED_CARD_FLY_TO_BUTTON] = KivStoriesRewardedCardFlyToFunButton,
        [KIV_STORIES_BUTTON_GLOW] = KivStoriesFunButtonGlow,
        [SLIDEBOX_MOVE] = SlideboxMove,
        [KIV_STORIES_ALBUM_COMPLETED] = KivStoriesAlbumCompleted,
        [KIV_STORIES_MOVE_TO_FIRST_CARD] = KivStoriesMoveToFirstCard,
        [KIV_STORIES_ICON_GLOW] = KivStoriesIconGlow,
        [KIV_STORIES_SCROLL_BETWEEN_CARDS] = KivStoriesScrollBetweenCards,
        [KIV_STORIES_CARD_GLOW] = KivStoriesCardGlow,
        [KIV_STORIES_CARD_ROTATE] = KivStoriesCardRotate,
        [DAILY_CHALLENGE_CHANGE_DAY] = FocusOnElement,
        [DAILY_CHALLENGE_CHANGE_MONTH] = SlideInOrOut,
        [CARDS_ANIMATION_DROP] = CardAnimationDrop,
        [CARDS_ANIMATION_ROTATE] = CardAnimationRotate,
        [CARDS_ANIMATION_POP] = CardAnimationPop,
        [CONFETTI] = Confetti,
        [CARDS_ANIMATION_DROP_LOST] = CardAnimationDropLost,
        [CARDS_ANIMATION_POP_LOST] = CardAnimationPopLost,
        [CARDS_ANIMATION_ROTATE_LOST] = CardAnimationRotateLost,
        [JOURNEY_BANNER_ANIMATION] = JourneyBannerWhoosh,
        [JOURNEY_LEVEL_PROGRESS] = JourneyLevelProgress,
        [TOGGLE] = ToggleClip,
        [COLLECTIBLES_ZOOM_IN] = WhooshIn,
        [COLLECTIBLES_ZOOM_OUT] = WhooshOut,
        [GETTING_REGULAR_TOKEN] = GettingRegularToken,
        [GETTING_THIRD_TOKEN] = GettingThirdToken,
        [JOURNEY_COMPLETED_POP_UP] = JourneyCompleted,
        [CLAIM_REWARD] = ClaimReward,
    };

    /// <summary>Cards also move while a board is built or cleared, which is no action of the player.</summary>
    private static readonly Dictionary<SoundableActions, SolitaireGameState[]> StatesWithSound = new()
    {
        [MOVE_TO_PILE] = [DURING_GAME, AUTO_COMPLETE],
        [MOVE_TO_CELL] = [DURING_GAME, AUTO_COMPLETE],
        [MOVE_TO_WASTE] = [DURING_GAME],
        [WASTE_BACK_TO_STOCK] = [DURING_GAME],
        [EMPTY_STOCK] = [DURING_GAME],
    };

    private SoundSource source = null!;
    /// <summary>
    /// Next note for foundation moves of the standard style; it climbs and then stays on the last
    /// one.
    /// </summary>
    private int foundationSoundsIndex;
    /// <summary>
    /// Next note of the list that wraps round. Autocomplete uses it, and so do games of the high
    /// style during ordinary play.
    /// </summary>
    private int autocompleteFoundationSoundsIndex;
    private float previousMoveToFoundationTime;
    /// <summary>
    /// Kept so that win music still waiting for its start can be cancelled.
    /// </summary>
    private Routine? endGameMusicStep;
    /// <summary>
    /// The latest action that arrived with sound on, even if the game's state kept it silent.
    /// </summary>
    private SoundableActions previousSound = GAME_WON_FROM_END_GAME;
    private int sameSoundInSequenceTimes;
    private MoveToFoundationSoundType moveToFoundationSoundType;

    protected override void OnCreated()
    {
        Singletons.Instance.AudioManager = this;
        source = Node.Add<SoundSource>();
    }

    /// <summary>
    /// The event belongs to the class OptionsManager, not to an instance, so it would keep a
    /// disabled component reachable and calling back if OnDisabled didn't unsubscribe.
    /// </summary>
    protected override void OnEnabled() => OptionsManager.IsSoundOnChangedEvent += StopCurrentlyPlayedSfxIfSoundTurnedOff;

    protected override void OnDisabled()
    {
        OptionsManager.IsSoundOnChangedEvent -= StopCurrentlyPlayedSfxIfSoundTurnedOff;
        StopAllRoutines();
    }

    private void StopCurrentlyPlayedSfxIfSoundTurnedOff(bool isSoundOn)
    {
        if (!isSoundOn) StopAllSounds();
    }

    /// <summary>A new or loaded game is about to show.</summary>
    public void GameStarted()
    {
        StopAllSounds();
        foundationSoundsIndex = autocompleteFoundationSoundsIndex = 0;
        previousMoveToFoundationTime = 0;
        // The Spider family is tested first. Without current game data no pattern but the last
        // fits, which gives the standard style.
        moveToFoundationSoundType = Singletons.Instance.GameManager.CurrentGameData?.SolitaireType switch
        {
            { } type when type.IsOfSpiderFamily() => MoveToFoundationSoundType.MULTIPLE_CARDS,
            SolitaireType.CLASSIC_GOLF or SolitaireType.EASY_GOLF or SolitaireType.EASY_HIDDEN_TRIPEAKS or SolitaireType.EASY_TRIPEAKS
                or SolitaireType.CLASSIC_PYRAMID or SolitaireType.MEDIUM_PYRAMID or SolitaireType.EASY_PYRAMID => MoveToFoundationSoundType.SINGLE_CARD_HIGH_SOUND,
            _ => MoveToFoundationSoundType.SINGLE_CARD_STANDART_SOUND,
        };
    }

    /// <summary>
    /// Games of the high style have moved this index during play; autocomplete is to begin on the
    /// first note all the same.
    /// </summary>
    public void AutocompleStarted() => autocompleteFoundationSoundsIndex = 0;

    public void StopAllSounds()
    {
        // Stopping the source isn't enough: a routine still waiting would start the win music
        // afterwards.
        endGameMusicStep?.Stop();
        endGameMusicStep = null;
        source.Stop();
    }

    public void StopHintSound()
    {
        // All sounds share the source, so stopping it after another action would cut that one's
        // sound off.
        if (previousSound == HINT) source.Stop();
    }

    /// <param name="secondsToLanding">Until the card lies: it is heard then.</param>
    public void PlaySFX(SoundableActions soundableAction, SolitaireGameState gameState, float secondsToLanding = 0)
    {
        // Leaves before the bookkeeping, so actions with the sound off neither lengthen nor break
        // a run of equal ones.
        if (!Singletons.Instance.OptionsManager.IsSoundOn) return;
        // Four moves to a pile in a row give 0, 1, 2, 3; any other action in between starts again
        // at 0. PitchOf reads this count, so it has to be updated first.
        sameSoundInSequenceTimes = soundableAction == previousSound ? sameSoundInSequenceTimes + 1 : 0;
        // Set for each sound that gets here, so that a raised pitch doesn't carry over to the next
        // one.
        source.Pitch = PitchOf(soundableAction);
        // An action missing from the table is heard in every state. A listed one needs a listed
        // state: MOVE_TO_WASTE is silent during AUTO_COMPLETE. The delay is shortened by
        // SecondsToThud so that clip and landing meet, and a landing nearer than that starts the
        // clip at once.
        if (!StatesWithSound.TryGetValue(soundableAction, out var states) || states.Contains(gameState))
            Play(soundableAction, gameState, delay: Math.Max(0, secondsToLanding - SecondsToThud));
        previousSound = soundableAction;
    }

    // Long runs of the same move would tire the ear.
    private float PitchOf(SoundableActions action) =>
        action is MOVE_TO_PILE or MOVE_TO_WASTE && sameSoundInSequenceTimes >= MovesBeforePitchVaries && Random.Shared.Next(2) == 1 ? SemitoneUp : 1;

    private void Play(SoundableActions action, SolitaireGameState gameState, float delay)
    {
        switch (action)
        {
            case MOVE_TO_FOUNDATION_DURING_GAME:
                PlayMoveToFoundation(delay);
                break;
            case MOVE_TO_FOUNDATION_DURING_AUTOCOMPLETE:
                // In the style for multiple cards the state doesn't matter; the other styles are
                // heard only while the game really is in AUTO_COMPLETE.
                if (moveToFoundationSoundType == MoveToFoundationSoundType.MULTIPLE_CARDS) PlayMoveToFoundation(delay);
                else if (gameState == AUTO_COMPLETE) PlayNextOfCycle(delay);
                break;
            case GAME_WON_FROM_END_GAME:
                // A journey's win music gets no wait, other games wait 0.6 seconds.
                var isJourney = Singletons.Instance.GameManager.JourneyActive;
                endGameMusicStep = Run(PlayAfter(isJourney ? 0 : SecondsBeforeWinMusic, GameWonSecondPartClip));
                break;
            case AUTOCOMPLETE_ENDED:
                Run(PlayAfter(SecondsBeforeAllInFoundation, AllCardsInFoundationEndGameClip));
                break;
            default:
                if (Clips.TryGetValue(action, out var clip)) source.Play(clip, delay);
                break;
        }
    }

    private IEnumerator<Wait?> PlayAfter(float seconds, Sound clip)
    {
        if (seconds > 0) yield return Wait.Seconds(seconds);
        source.Play(clip);
    }

    /// <summary>Card after card the notes rise, until the player pauses.</summary>
    private void PlayMoveToFoundation(float delay)
    {
        // One fixed clip serves this style, so neither the time nor the indexes are touched.
        if (moveToFoundationSoundType == MoveToFoundationSoundType.MULTIPLE_CARDS)
        {
            source.Play(SpiderFoundationClip);
            return;
        }
        var now = World!.Time;
        // Compare before storing the new time, or the gap would be 0 each time. With moves at 10,
        // 14 and 20 seconds, the gap of 4 lets the notes climb on and the gap of 6 returns to the
        // first.
        if (now - previousMoveToFoundationTime > TIME_TO_RESET_MOVE_TO_FOUNDATION_SOUNDS) foundationSoundsIndex = 0;
        previousMoveToFoundationTime = now;
        if (moveToFoundationSoundType == MoveToFoundationSoundType.SINGLE_CARD_HIGH_SOUND)
        {
            PlayNextOfCycle(delay);
            return;
        }
        source.Play(MoveToFoundationClip[foundationSoundsIndex], delay);
        // Advances after playing and stops at the end of the list: with 8 notes the index goes
        // from 0 to 7, and further moves repeat note 7.
        foundationSoundsIndex = Math.Min(foundationSoundsIndex + 1, MoveToFoundationClip.Count - 1);
    }

    private void PlayNextOfCycle(float delay)
    {
        source.Play(MoveToFoundationInAutoCompleteClip[autocompleteFoundationSoundsIndex], delay);
        // Starts over instead of staying on the last note: with 8 notes, 7 is followed by 0.
        autocompleteFoundationSoundsIndex = (autocompleteFoundationSoundsIndex + 1) % MoveToFoundationInAutoCompleteClip.Count;
    }
}
