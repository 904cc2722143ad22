/*
 * Checks how player options get their defaults, are toggled, announced and saved, and what a
 * toggle changes elsewhere. The constructor prepares a world, resets the singletons and creates a
 * GameManager, whose snapshot data records the changes. Tests then toggle through the shared
 * OptionsManager, and create a second one where they need to see what was stored.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public sealed class OptionsTests
{
    private readonly World _world = new(new ManualClock());
    private readonly GameManager _game;
    private readonly OptionsManager _options;

    public OptionsTests()
    {
        // The reset comes before the GameManager is created and the options are fetched, so that
        // no state of an earlier test is carried into them.
        Singletons.Reset();
        _game = new GameManager();
        _options = Singletons.Instance.OptionsManager;
    }

    private OptionsManager Stored(string text)
    {
        // The text must be in the store before the manager is created, because the new manager is
        // what reads it.
        _world.Store.Set("SAVED_OPTIONS", text);
        return new OptionsManager();
    }

    [Fact]
    public void AStoredRecordKeepsWhatItLacksAsItWas()
    {
        Assert.Equal((true, true, 600), (_options.IsSoundOn, _options.OnlySolvableGames, _options.BackgroundId));
        var old = Stored("""{"_backgroundId":602,"_cardBackId":301}""");
        // Sound is missing from the old record and reads as false, although a fresh start has it
        // on. The look to return to after dark mode is filled from the stored ids 602 and 301.
        Assert.Equal((false, true, 602, 301), (old.IsSoundOn, old.OnlySolvableGames, old.BackgroundIdBeforeDarkMode, old.CardBackIdBeforeDarkMode));
    }

    [Fact]
    public void EveryChangeIsAnnouncedReportedAndSaved()
    {
        List<bool> heard = [];
        void Listen(bool isOn) => heard.Add(isOn);
        OptionsManager.DisplayTimeChangedEvent += Listen;
        _options.ChangeOption(OptionType.SHOW_TIME);
        // The event is static, so a listener left on it would outlive this test. The second toggle
        // also shows that nothing more is heard: the list stays at one entry.
        OptionsManager.DisplayTimeChangedEvent -= Listen;
        _options.ChangeOption(OptionType.SHOW_TIME);

        Assert.Equal([false], heard);
        Assert.True(_game.GameManagerSnapshotData.OptionChanged);
        _options.ChangeOption(OptionType.MARK_DRAGGABLE_CARDS);
        Assert.False(new OptionsManager().IsToMarkDraggableCards);
    }

    [Fact]
    public void TheDealOptionCountsForItselfOnly()
    {
        _options.ChangeOption(OptionType.DEAL_ONLY_SOLVABLE_GAMES);
        Assert.False(_options.OnlySolvableGames);
        // This option has its own counter and leaves the general OptionChanged flag unset.
        Assert.Equal((1, false), (_game.GameManagerSnapshotData.TimesSolveableToggled, _game.GameManagerSnapshotData.OptionChanged));
    }

    [Fact]
    public void DarkModeReturnsToTheLookBefore()
    {
        _options.ChangeVisualOption(OptionType.BACKGROUND, 605);
        _options.ChangeOption(OptionType.DARK_MODE);
        Assert.Equal((628, 17, 317), (_options.BackgroundId, _options.CardFrontId, _options.CardBackId));
        // A background picked during dark mode is not kept as the look to return to: leaving
        // brings back 605, not 601.
        _options.ChangeVisualOption(OptionType.BACKGROUND, 601);
        _options.ChangeOption(OptionType.DARK_MODE);
        Assert.Equal((605, 0, 300), (_options.BackgroundId, _options.CardFrontId, _options.CardBackId));
    }

    [Fact]
    public void TheCompactMenuIsDecidedByItsFirstToggle()
    {
        _options.ChangeOption(OptionType.COMPACT_LANDSCAPE_MENU);
        // The first toggle gives off, not on; the second one then gives on.
        Assert.Equal(CompactMenuMode.COMPACT_OFF, _options.CompactLandscapeMenu);
        _options.ChangeOption(OptionType.COMPACT_LANDSCAPE_MENU);
        Assert.Equal(CompactMenuMode.COMPACT_ON, _options.CompactLandscapeMenu);
    }

    [Fact]
    public void VegasStartsAnewWhenItsScoreIsCountedAnotherWay()
    {
        new Table().Deal(SolitaireType.VEGAS_1_CARD, 1);
        var record = Singletons.Instance.StatisticsManager.GetGameStatistics(SolitaireType.VEGAS_1_CARD)!;
        // A score other than zero is needed here, or the reset by the toggle could not be seen.
        record.VegasCurrentCumulativeScore = 30;
        Singletons.Instance.OptionsManager.ChangeOption(OptionType.VEGAS_CUMULATIVE_SCORE);
        Assert.Equal(0, record.VegasCurrentCumulativeScore);
    }
}
