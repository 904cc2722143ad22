/*
 * Checks which sounds AudioManager starts, in what order and at what pitch. The constructor adds
 * the manager to the table's world, subscribes to Started so that heard collects what is played,
 * and begins a Klondike game. Time moves only when a test passes it through the table.
 */
using Calyra.Engine;
using Calyra.Players;
using static Calyra.Solitaire.SolitaireGameState;

namespace Calyra.Solitaire.Tests;

public sealed class AudioManagerTests
{
    private readonly Table table = new();
    private readonly AudioManager audio;
    private readonly List<Sound> heard = [];

    public AudioManagerTests()
    {
        audio = table.World.Root.Add<AudioManager>();
        table.World.Sound.Started += heard.Add;
        Start(SolitaireType.KLONDIKE_1_CARD);
    }

    /// <summary>
    /// Tells the manager of the new game after the deal, so that it finds the type already in
    /// place.
    /// </summary>
    private void Start(SolitaireType type)
    {
        table.Deal(type, 1);
        audio.GameStarted();
    }

    private void Play(SoundableActions action, SolitaireGameState state = DURING_GAME, int times = 1)
    {
        for (; times > 0; times--) audio.PlaySFX(action, state);
    }

    [Fact]
    public void FoundationNotesRiseStayAtTheTopAndBeginAgainAfterAPause()
    {
        var rising = SoundEffects.MoveToFoundationClip;
        // One play more than there are notes shows what follows the last: here it repeats, and
        // after 5.1 seconds the first returns.
        Play(SoundableActions.MOVE_TO_FOUNDATION_DURING_GAME, times: rising.Count + 1);
        table.Pass(5.1f);
        Play(SoundableActions.MOVE_TO_FOUNDATION_DURING_GAME);
        Assert.Equal([.. rising, rising[^1], rising[0]], heard);
    }

    [Fact]
    public void GolfGoesRoundInItsNotes()
    {
        Start(SolitaireType.CLASSIC_GOLF);
        var notes = SoundEffects.MoveToFoundationInAutoCompleteClip;
        Play(SoundableActions.MOVE_TO_FOUNDATION_DURING_GAME, times: notes.Count + 1);
        Assert.Equal([.. notes, notes[0]], heard);
    }

    [Fact]
    public void ASilencedActionStillCountsAsThePreviousOne()
    {
        Play(SoundableActions.HINT);
        Play(SoundableActions.MOVE_TO_WASTE, AUTO_COMPLETE, times: 4);
        Assert.Equal([SoundEffects.HintClip], heard);
        // The first three moves to a pile stay at pitch 1. Over 60 more, both pitches turn up: 1
        // and 1.05946, a semitone higher.
        Assert.Equal(1, PitchesOf(SoundableActions.MOVE_TO_PILE, 3).Max());
        Assert.Equal([1, 1.05946f], PitchesOf(SoundableActions.MOVE_TO_PILE, 60).Distinct().Order());
        Assert.Equal([1], PitchesOf(SoundableActions.HINT, 1));
    }

    private List<float> PitchesOf(SoundableActions action, int times) => [.. Enumerable.Range(0, times).Select(_ =>
    {
        // The pitch is read right after the play, before another one can change it.
        Play(action);
        return audio.Get<SoundSource>()!.Pitch;
    })];

    [Fact]
    public void TurningTheSoundOffAlsoCancelsTheMusicThatWaits()
    {
        Play(SoundableActions.GAME_WON_FROM_END_GAME, GAME_FINISHED);
        Singletons.Instance.OptionsManager.ChangeOption(OptionType.SOUND_ON);
        // Five seconds give the waiting music time to start if it had not been cancelled.
        table.Pass(5);
        Play(SoundableActions.HINT);
        Assert.Empty(heard);
    }
}
