/*
 * Changes options and checks what follows: the new value, the event, the usage snapshot, the
 * stored record and the looks that depend on it. The World is made by a field initializer, before
 * the constructor resets Singletons and builds the managers on it. To see what was saved, tests
 * construct another OptionsManager, which reads the same store.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public sealed class OptionsTests
{
    private readonly World world = new(new ManualClock());
    private readonly GameManager game;
    private readonly OptionsManager options;

    public OptionsTests()
    {
        Singletons.Reset();
        game = new GameManager();
        options = Singletons.Instance.OptionsManager;
    }

    /// <summary>
    /// The text has to be in the store before the manager is constructed, because that is when it
    /// reads its record.
    /// </summary>
    private OptionsManager Stored(string text)
    {
        world.Store.Set("SAVED_OPTIONS", text);
        return new OptionsManager();
    }

    [Fact]
    public void AStoredRecordKeepsWhatItLacksAsItWas()
    {
        Assert.Equal((true, true, 600), (options.IsSoundOn, options.OnlySolvableGames, options.BackgroundId));
        var old = Stored("""{"_backgroundId":602,"_cardBackId":301}""");
        // A missing field is not filled with the value of a fresh install: the sound is on there
        // but off here. The looks to return to after dark mode are taken from the current ones,
        // 602 and 301.
        Assert.Equal((false, true, 602, 301), (old.IsSoundOn, old.OnlySolvableGames, old.BackgroundIdBeforeDarkMode, old.CardBackIdBeforeDarkMode));
    }

    [Fact]
    public void EveryChangeIsAnnouncedReportedAndSaved()
    {
        List<bool> heard = [];
        void Listen(bool isOn) => heard.Add(isOn);
        OptionsManager.DisplayTimeChangedEvent += Listen;
        options.ChangeOption(OptionType.SHOW_TIME);
        // The event is static, so a listener left on it would outlive this test. The second change
        // must therefore not be heard, and the list keeps its single false.
        OptionsManager.DisplayTimeChangedEvent -= Listen;
        options.ChangeOption(OptionType.SHOW_TIME);

        Assert.Equal([false], heard);
        Assert.True(game.GameManagerSnapshotData.OptionChanged);
        options.ChangeOption(OptionType.MARK_DRAGGABLE_CARDS);
        // A new manager knows only the store, so the change was saved without a separate call.
        Assert.False(new OptionsManager().IsToMarkDraggableCards);
    }

    [Fact]
    public void TheDealOptionCountsForItselfOnly()
    {
        options.ChangeOption(OptionType.DEAL_ONLY_SOLVABLE_GAMES);
        Assert.False(options.OnlySolvableGames);
        // This option has a counter of its own and leaves the general OptionChanged mark
        // untouched.
        Assert.Equal((1, false), (game.GameManagerSnapshotData.TimesSolveableToggled, game.GameManagerSnapshotData.OptionChanged));
    }

    [Fact]
    public void DarkModeReturnsToTheLookBefore()
    {
        options.ChangeVisualOption(OptionType.BACKGROUND, 605);
        options.ChangeOption(OptionType.DARK_MODE);
        Assert.Equal((628, 17, 317), (options.BackgroundId, options.CardFrontId, options.CardBackId));
        // A background chosen during dark mode is given up with it: leaving returns to 605, the
        // choice from before, and not to 601.
        options.ChangeVisualOption(OptionType.BACKGROUND, 601);
        options.ChangeOption(OptionType.DARK_MODE);
        Assert.Equal((605, 0, 300), (options.BackgroundId, options.CardFrontId, options.CardBackId));
    }

    [Fact]
    public void TheCompactMenuIsDecidedByItsFirstToggle()
    {
        // The first toggle gives COMPACT_OFF, not COMPACT_ON, so the value before it must not be
        // treated as switched off.
        options.ChangeOption(OptionType.COMPACT_LANDSCAPE_MENU);
        Assert.Equal(CompactMenuMode.COMPACT_OFF, options.CompactLandscapeMenu);
        options.ChangeOption(OptionType.COMPACT_LANDSCAPE_MENU);
        Assert.Equal(CompactMenuMode.COMPACT_ON, options.CompactLandscapeMenu);
    }

    /// <summary>A sum of another type is neither lost nor shown while nothing is added up.</summary>
    [Theory]
    [InlineData(SolitaireType.VEGAS_1_CARD, 0, 30)]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, 0, 0)]
    public void OnlySwitchingItOffResetsTheVegasScore(SolitaireType onTable, int sumOf1Card, int sumOf3Cards)
    {
        var table = new Table();
        table.Deal(onTable, 1);
        SolitaireType[] types = [SolitaireType.VEGAS_1_CARD, SolitaireType.VEGAS_3_CARDS];
        foreach (var type in types) Singletons.Instance.StatisticsManager.GetGameStatistics(type)!.VegasCurrentCumulativeScore = 30;
        // The first change switches the adding up off. With Vegas of one card on the table only
        // its sum goes to 0 and the other keeps 30; with Klondike on the table both are reset.
        Singletons.Instance.OptionsManager.ChangeOption(OptionType.VEGAS_CUMULATIVE_SCORE);
        table.Deal(SolitaireType.VEGAS_3_CARDS, 1);
        // While nothing is added up, the score shows only the -52 that a deal starts with, even if
        // a sum of 30 is still kept.
        Assert.Equal(-52, Singletons.Instance.Game!.InGameStats.CumulativeScore);
        Singletons.Instance.OptionsManager.ChangeOption(OptionType.VEGAS_CUMULATIVE_SCORE);
        // Switching it on again brings the kept sum back: 30 - 52 = -22 in the first case, 0 - 52
        // = -52 in the second.
        Assert.Equal(sumOf3Cards - 52, Singletons.Instance.Game.InGameStats.CumulativeScore);
        Assert.Equal([sumOf1Card, sumOf3Cards], types.Select(Singletons.Instance.StatisticsManager.GetCurrentCumulativeScore));
    }
}
