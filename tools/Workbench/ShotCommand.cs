/*
 * Brings the program into the state that the options describe and writes a PNG of it. The first
 * argument chooses between a scene of KitScenes, the loading screen, one game, sheets of all games
 * or tables, and the moments of a deal; any word it doesn't know means one game. DrawGame does
 * most of the work, on a stage of its own for each call. The sheets call it once per picture
 * through Crew.RunOnThreads, so it must not keep anything in this class.
 */
using Calyra.Engine;
using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>Pictures of the running program or of the parts that its windows are made of, without a screen.</summary>
public sealed class ShotCommand : ICommand
{
    private const float SecondsAfterMove = 0.7f;
    /// <summary>
    /// The game's timer is started at this value after --halfway, which is 2:34.
    /// </summary>
    private const int SecondsOfHalfGame = 154;

    /// <summary>
    /// Each name is an option of the command, and its value is the ID of the item: --back 3 sets
    /// the card back to item 3.
    /// </summary>
    private static readonly (string Name, OptionType Option)[] ThemeItems =
        [("front", OptionType.CARD_FRONT), ("back", OptionType.CARD_BACK), ("background", OptionType.BACKGROUND)];

    public string Name => "shot";
    public string Usage => $"{string.Join('|', KitScenes.All.Keys)}|loading|game|games|tables|deal"
        + " [--type T] [--deal N] [--lesson N [--won]] [--moves N | --win [PICTURE] | --halfway FOLDER|FILE]"
        + " [--hint SECONDS] [--solve SECONDS] [--tabs N] [--hold] [--window W] [--tap \"TEXT,NAME,+SECONDS,~SECONDS of real time\"] [--size WxH] [--dark] [--front ID] [--back ID] [--background ID] [--left]"
        + " [--journey ID --solved N [--won] [--first] | --level N [--known] [--lose TAPS] [--away SECONDS]]"
        + " [--wins N [--claimed]] [--played N] [--language L] [--time SECONDS] [--sdk JSON] --out FILE.png";

    public int Run(string[] arguments)
    {
        var options = new CommandOptions(arguments);
        var scene = arguments.FirstOrDefault("game");
        File.WriteAllBytes(options.Get("out", "shot.png"),
            KitScenes.All.ContainsKey(scene) ? DrawKit(options, scene)
            : scene == "loading" ? DrawStart(options)
            : scene == "games" ? DrawAllGames(options)
            : scene == "tables" ? DrawAllTables(options)
            : scene == "deal" ? DrawDeal(options)
            : DrawGame(options, options.Get("type", SolitaireType.KLONDIKE_1_CARD)));
        return 0;
    }

    private static byte[] DrawKit(CommandOptions options, string scene)
    {
        using var host = KitScenes.Show(KitScenes.All[scene], options.Size.Width, options.Size.Height, options.Has("dark"));
        // The two seconds give parts that move, such as the panel that slides in, time to arrive.
        host.Seconds(options.Get("time", 2f));
        return host.Picture();
    }

    private static byte[] DrawStart(CommandOptions options)
    {
        Singletons.Reset();
        using var host = new HeadlessHost(options.Size.Width, options.Size.Height);
        host.World.ChangeScene(GameScene.Build);
        host.Frames();
        if (options.Has("dark")) Singletons.Instance.OptionsManager.ChangeOption(OptionType.DARK_MODE);
        // No further time passes unless asked for, so that the picture catches the beginning.
        host.Seconds(options.Get("time", 0f));
        return host.Picture();
    }

    /// <summary>
    /// The options take effect in the order of this code, not in that of the arguments: first
    /// settings and rewards, then the game and its moves, then windows, journeys, taps and hints.
    /// Each step works on what the ones before it left on the stage, so moving one changes what the
    /// pictures show.
    /// </summary>
    private static byte[] DrawGame(CommandOptions options, SolitaireType type)
    {
        using var stage = new Stage(options.Size.Width, options.Size.Height, sdk: options.Has("sdk") ? options.Get("sdk", "") : null);
        var settings = Singletons.Instance.OptionsManager;
        if (options.Has("dark")) settings.ChangeOption(OptionType.DARK_MODE);
        foreach (var (name, option) in ThemeItems)
            if (options.Has(name)) settings.ChangeVisualOption(option, options.Get(name, 0));
        if (options.Has("wins")) ReachRewards(options.Get("wins", 0), options.Has("claimed"));
        // Takes effect only with exactly three numbers, as in 2,5,3; with more or fewer the
        // pattern doesn't match and nothing happens.
        if (options.Has("story") && options.Get("story", "").Split(',').Select(int.Parse).ToArray() is [var album, var card, var squares])
            Stage.ReachStory(album, card, squares);
        if (options.Has("left")) settings.ChangeOption(OptionType.RIGHT_HANDED);
        if (options.Has("language"))
        {
            settings.ChangeLanguageOption(options.Get("language", Language.ENGLISH));
            Singletons.Instance.UiHub.SetLanguage();
        }
        // A win replaces the deal, so --deal has no effect beside it. The picture's name may be
        // missing: then TryParse fails and the game makes its own choice.
        if (options.Has("win"))
        {
            if (Enum.TryParse<EndGameAnimationName>(options.Get("win", ""), out var picture)) LetCardsFlyAlong(picture);
            stage.Win();
        }
        else stage.Deal(type, options.Get("deal", 1));
        if (options.Has("played")) PlayedGames.Record(type, options.Get("played", 50));
        stage.Host.Seconds(options.Get("time", 2f));
        // The seed is fixed, so that the same deal with the same --moves is tapped in the same way
        // each time.
        var random = new Random(1);
        for (var moves = options.Get("moves", 0); moves > 0; moves--)
        {
            stage.TapSomething(random);
            stage.Host.Seconds(SecondsAfterMove);
        }
        if (options.Has("lesson")) ShowLesson(stage, options.Get("lesson", 0), options.Has("won"), options.Get("time", 6f));
        if (options.Has("halfway")) PlayHalfOfWonGame(stage, type, options.Get("halfway", "."));
        if (options.Has("window")) Screens.Open(stage, options.Get("window", WindowType.OPTIONS));
        if (options.Has("solve")) stage.Solve(options.Get("solve", 7f), isInRealTime: true);
        if (options.Has("journey") || options.Has("level")) ShowJourney(options, stage);
        // The parts run from left to right: "+2" lets two seconds pass on the host, "~2" waits two
        // real seconds for a condition that never comes true, and anything else is tapped.
        // float.Parse reads the plus as a sign, so only the ~ has to be cut off.
        if (options.Has("tap"))
            foreach (var words in options.Get("tap", "").Split(','))
                if (words.StartsWith('+')) stage.Host.Seconds(float.Parse(words));
                else if (words.StartsWith('~')) stage.Host.WaitFor(() => false, float.Parse(words[1..]));
                else stage.Tap(words);
        if (options.Has("hint"))
        {
            Singletons.Instance.UiHub.HintClicked();
            stage.Host.Seconds(options.Get("hint", 0.5f));
        }
        for (var tabs = options.Get("tabs", 0); tabs > 0; tabs--) stage.Host.PressKey(Key.Tab);
        // Comes last, so that nothing lets go of it before the picture is taken.
        if (options.Has("hold")) stage.HoldSomething();
        return stage.Host.Picture();
    }

    /// <summary>0 is the offer.</summary>
    private static void ShowLesson(Stage stage, int chapter, bool isWon, float seconds)
    {
        if (chapter == 0) Singletons.Instance.UiHub.OnboardingShowSuggestion();
        else Singletons.Instance.GameManager.StartGameRequested(GameStartupData.SetOnboardingMode(SolitaireType.KLONDIKE_1_CARD, chapter));
        stage.Host.Seconds(seconds);
        if (!isWon) return;
        // The win is reported directly, without playing the lesson. The wait before it and the one
        // after it are equally long, so a won lesson takes 12 seconds by default.
        Singletons.Instance.OnboardingUiManager!.OnboardingChapterWon();
        stage.Host.Seconds(seconds);
    }

    /// <summary>Any map, or a level of the first journey, which the taps on the stock may lose.</summary>
    private static void ShowJourney(CommandOptions options, Stage stage)
    {
        var journeys = Singletons.Instance.JourneysManager;
        // Has to be set before a map opens: with --first the count is 0, as if no map had been
        // opened yet.
        Singletons.Instance.GameManager.GameManagerSnapshotData.TimesScreenJourneyMapOpened = options.Has("first") ? 0 : 1;
        if (options.Has("journey")) journeys.ShowMapOf(options.Get("journey", 0), options.Get("solved", 10), options.Has("won"));
        else
        {
            journeys.OpenClassicKlondikeJourney();
            journeys.SetCurrentJourneyLevel(options.Get("level", 1));
            // Marks all kinds of objectives as seen, which has to happen before the level starts.
            if (options.Has("known")) journeys.JourneysObjectivesAndLevelsData.SeenObjectiveTypes.AddRange(Enum.GetValues<JourneyLevelObjectiveType>());
            if (options.Has("away"))
            {
                // The clock jumps ahead while the level is current but not started, and the map
                // opens instead of the level.
                stage.Host.Clock.Set(stage.Host.Clock.UtcNow.AddSeconds(options.Get("away", 0f)));
                Singletons.Instance.UiHub.DisplayJourneyMap();
            }
            else journeys.StartCurrentJourneyLevel();
        }
        stage.Host.Seconds(1);
        for (var tap = options.Get("lose", 0); tap > 0; tap--) stage.TakeFromStock();
    }

    /// <summary>Won games lie in a folder, in files named TYPE.txt.gz, or begin with their type in one file. Types without one stay as they are.</summary>
    private static void PlayHalfOfWonGame(Stage stage, SolitaireType type, string path)
    {
        var packed = Path.Combine(path, $"{type}.txt.gz");
        // In a file that holds several types, the first line with this type and a space counts,
        // without that beginning. In a folder it is the first line of the type's own packed file.
        var line = File.Exists(path) ? File.ReadLines(path).FirstOrDefault(line => line.StartsWith($"{type} "))?[$"{type} ".Length..]
            : File.Exists(packed) ? Proof.ReadLines(packed)[0] : null;
        if (line is null) return;
        // Goes on while less than half of the game is played.
        Proof.ShowOnStage(stage, type, line, played => played < 0.5f);
        Singletons.Instance.Timer.StartTimer(SecondsOfHalfGame);
        stage.Host.Seconds(1);
    }

    /// <summary>The flight avoids the pictures that were shown last: here all others.</summary>
    private static void LetCardsFlyAlong(EndGameAnimationName picture)
    {
        foreach (var other in Enum.GetValues<EndGameAnimationName>())
            if (other != picture) Singletons.Instance.UiHub.ShownEndGameAnimations.Enqueue(other);
    }

    private static void ReachRewards(int wins, bool areClaimed)
    {
        var rewards = Singletons.Instance.GameManager.ThemesRewardsManager;
        // The wins come first, because they decide which rewards are unlocked and can be claimed.
        rewards.Debug_SetNumberOfWinsAndRecalculateCurrentLevel(wins);
        if (areClaimed) rewards.Debug_ClaimAllUnlockedRewards();
    }

    private static byte[] DrawAllGames(CommandOptions options)
    {
        var types = Enum.GetValues<SolitaireType>();
        return DrawSheet(options, types.Length, index => DrawGame(options, types[index]));
    }

    /// <summary>The same game, or the same window, on every table.</summary>
    private static byte[] DrawAllTables(CommandOptions options)
    {
        var tables = Constants.THEMES_ITEMS_SETUP.Where(item => item.ItemType == ThemesItemType.BACKGROUND).ToList();
        // Each picture gets the ID of its own table as --background, which DrawGame applies like
        // one from the command line; one that was given there has no effect on this sheet.
        return DrawSheet(options, tables.Count, index =>
            DrawGame(options.With("background", tables[index].ItemId), options.Get("type", SolitaireType.KLONDIKE_1_CARD)));
    }

    private static byte[] DrawSheet(CommandOptions options, int count, Func<int, byte[]> draw)
    {
        var pictures = new byte[count][];
        // Each call writes only to its own place in the array, so no lock is needed and the
        // pictures keep their order, whichever is ready first.
        Crew.RunOnThreads(count, index => pictures[index] = draw(index));
        return ContactSheet.Of(pictures, options.Size.Width, options.Size.Height);
    }

    /// <summary>Nine moments on the way to a new board.</summary>
    private static byte[] DrawDeal(CommandOptions options)
    {
        using var stage = new Stage(options.Size.Width, options.Size.Height);
        stage.Deal(options.Get("type", SolitaireType.KLONDIKE_1_CARD), options.Get("deal", 1));
        var pictures = new List<byte[]>();
        for (var moment = 0; moment < 9; moment++)
        {
            // Here --time is the step between two pictures: by default they show the deal from
            // 0.04 to 0.36 seconds after its start.
            stage.Host.Seconds(options.Get("time", 0.04f));
            pictures.Add(stage.Host.Picture());
        }
        return ContactSheet.Of(pictures, options.Size.Width, options.Size.Height);
    }
}
