/*
 * Builds the map window of the current journey and answers the player's taps. `Build` reads the
 * map data and the design, lays the road with its levels into a scroll view, and puts bars above
 * and below it or a column beside it, depending on `IsPortrait`. `Initialize` then scrolls to the
 * right level, starts the countdown, and begins either the progress of a won level or the bouncing
 * of the arrows. It also decides which panel opens. `levels`, `roads`, `header`, `keys` and
 * `panel` are shared with the other parts of the class, which animate them.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// The map of the current journey: a road that climbs from level to level, and above it the postcard and the keys of the
/// present stage. On a wide screen these stand beside the road.
/// </summary>
public sealed partial class JourneyMapUiManager : AbstractUiWindow
{
    private const float HeadHeight = 132, HeaderHeight = 453, MenuHeight = 178, DividerHeight = 10;
    private const float ColumnWidth = 740, BelowHeader = 514;
    private const float JOURNEY_PATH_START_HEIGHT_PORTRAIT = 300, JOURNEY_PATH_START_HEIGHT_LANDSCAPE = 50, JOURNEY_SCROLLABLE_AREA_PADDING = 50;
    private const float FirstFade = 0.5f, FadeSeconds = 0.3f, NoticeSeconds = 3, MostSecondsOfDrawing = 0.5f;

    private static readonly TextStyle TitleStyle = new(54, Font.Display), TimeStyle = new(32, Font.Regular);

    private JourneyMapData map = null!;
    private JourneyDesign design = null!;

    /// <summary>The map itself, without what opens over it.</summary>
    private Node screen = null!;
    private CanvasGroup fade = null!;
    private ScrollView scroll = null!;
    /// <summary>
    /// The index is the zero-based level, as in `map.CurrentLevelIndex`.
    /// </summary>
    private readonly List<JourneyLevelButtonUiConnector> levels = [];
    /// <summary>
    /// The travelled pieces only. Piece `n` joins levels `n` and `n + 1`, so there is one fewer
    /// than there are levels.
    /// </summary>
    private readonly List<Image> roads = [];
    private Image ground = null!;
    private Image header = null!;
    private JourneyKeySlots keys = null!;
    private PushButton play = null!;
    private PushButton menuButton = null!;
    private Wording countdown = null!;
    /// <summary>
    /// Null unless the journey could go on when the window was opened.
    /// </summary>
    private Routine? countdownStep;
    private CanvasGroup notice = null!;
    private Routine? noticeStep;

    private static JourneysManager Journeys => Singletons.Instance.JourneysManager;
    private static GameManager GameManager => Singletons.Instance.GameManager;

    /// <summary>Reads on another thread what the map is about to need.</summary>
    public static void Prepare()
    {
        // The result is dropped: the work is done for the reading alone. Without a current journey
        // nothing is started.
        if (JourneySchedule.Look().Current is { } journey) _ = Task.Run(() => (journey.Levels.Count, JourneyDesign.Of(journey.JourneyId)));
    }

    public override bool HasWholeUnit => true;

    /// <summary>
    /// The order is also that of the layers: the bars and the column come after the road, and the
    /// notice last, over them all. `map` and `design` come first, since every step after them reads
    /// them.
    /// </summary>
    protected override void Build()
    {
        // The window may only be opened while there is a current journey.
        map = Journeys.CurrentMapData!;
        design = JourneyDesign.Of(map.JourneyId);
        screen = new Node("Map", Node).Fill();
        screen.Add<KeyboardPath>(keys => keys.MustBeSeen = true);
        // Belongs to `screen`, so fading it leaves the panels alone, which hang on the window's
        // own node.
        fade = screen.Add<CanvasGroup>(fade => fade.FadesAsOne = true);
        ground = screen.AddPicture(design.MapGround);
        BuildRoad();
        if (IsPortrait) BuildBars();
        else BuildColumn();
        BuildNotice();
    }

    private void BuildRoad()
    {
        // On narrow screens the road begins below head and header, at 132 + 453 = 585 from the
        // top, and runs on behind the menu. On wide ones it begins right of the column.
        var view = new Node("View", screen).Fill(left: IsPortrait ? 0 : ColumnWidth, top: IsPortrait ? HeadHeight + HeaderHeight : 0);
        view.AddTouchArea();
        view.Add<Clip>();
        var content = new Node("Content", view);
        scroll = view.Add<ScrollView>(scroll => scroll.Content = content);
        var start = IsPortrait ? JOURNEY_PATH_START_HEIGHT_PORTRAIT : JOURNEY_PATH_START_HEIGHT_LANDSCAPE;
        // The road grows upwards from `start`, with one step for each level and some padding at
        // the top.
        content.SizeDelta = new Vector2(0, start + map.NumberOfLevels * JourneyRoad.Step + JOURNEY_SCROLLABLE_AREA_PADDING);
        // Without a size of its own the road is a single point at the bottom middle, from which
        // pieces and levels are placed.
        var road = new Node("Road", content) { Mirrors = false, Anchor = Side.Bottom, Pivot = Side.Bottom, SizeDelta = Vector2.Zero };
        road.AnchoredPosition = new Vector2(0, start);
        // The whole road is laid as still to come, then once more as travelled, with only the
        // finished pieces shown. The levels follow last, so that they lie on top of both.
        for (var level = 0; level < map.NumberOfLevels - 1; level++) AddPiece(road, level, isBehind: false);
        for (var level = 0; level < map.NumberOfLevels - 1; level++) roads.Add(AddPiece(road, level, isBehind: true));
        for (var level = 0; level < map.NumberOfLevels; level++)
        {
            levels.Add(JourneyLevelButtonUiConnector.On(road, map, level, LevelClicked));
            // While progress is to be shown the new level still looks locked, and
            // `MakeButtonBecomeCurrent` opens it later. With `CurrentLevelIndex` 5, levels 0 to 4
            // are completed and 5 is locked or current. Once the index has passed the last level,
            // all are completed.
            levels[level].Show(level < map.CurrentLevelIndex ? JourneyLevelState.COMPLETED
                : level == map.CurrentLevelIndex && !map.ShowProgress ? JourneyLevelState.CURRENT
                : JourneyLevelState.LOCKED);
        }
    }

    private Image AddPiece(Node road, int level, bool isBehind)
    {
        var area = JourneyRoad.AreaAfter(level);
        var piece = new Node("Piece", road) { Anchor = Side.Bottom, Pivot = Side.BottomLeft, AnchoredPosition = new(area.X, area.Y), SizeDelta = new(area.Width, area.Height) };
        var image = piece.AddPicture(JourneyRoad.After(design, level, isBehind));
        image.Touchable = false;
        // With `CurrentLevelIndex` 5, pieces 0 to 4 are shown. If progress is due piece 4 stays
        // hidden too, until `GoToNextLevel` lets it grow.
        if (isBehind) image.Shown = level < map.CurrentLevelIndex - (map.ShowProgress ? 1 : 0);
        return image;
    }

    // Narrow screens

    private void BuildBars()
    {
        // First, because `BuildHeader` also makes the keys that the next line places.
        BuildHeader(new Node("Postcard", screen).Across(HeadHeight, HeaderHeight));
        // Half the height of the keys is taken off, so that they lie across the lower edge of the
        // header.
        keys.Node.At(Side.Top, 0, HeadHeight + HeaderHeight - JourneyKeySlots.Height / 2, JourneyKeySlots.Width, JourneyKeySlots.Height);

        var head = Bar("Head").Across(0, HeadHeight);
        head.AddPlate(new PlateStyle(design.Overlay.Lighter(0.08f)) { Lower = design.Overlay, Radius = 0 });
        AddTitle(head).Node.Across(14, 66, 140, 140);
        AddCountdown(head).Across(80, 42, 140, 140);
        AddMenuButton(head);

        var menu = Bar("Menu");
        (menu.AnchorMin, menu.AnchorMax, menu.Pivot, menu.SizeDelta) = (Side.BottomLeft, Side.BottomRight, Side.Bottom, new Vector2(0, MenuHeight));
        menu.AddPlate(new PlateStyle(design.Overlay.Lighter(0.10f)) { Lower = design.Overlay, Shape = PlateShape.RoundedAbove, Radius = 48 });
        AddPlayButton(menu).Node.AtMiddle(0, -4, 580, 116);
        const float button = 108, fromSide = 57;
        menu.AddRoundButton(ButtonKind.OnHead, "home", HomeButtonClicked, button / 2).Node.At(Side.Left, fromSide, -4, button, button);
        menu.AddRoundButton(ButtonKind.OnHead, "book", GoToCollectiblesClicked, button / 2).Node.At(Side.Right, fromSide, -4, button, button);
    }

    private Node Bar(string name)
    {
        var bar = new Node(name, screen);
        bar.Add<ReadingSide>();
        return bar;
    }

    // Wide screens

    private void BuildColumn()
    {
        var column = Bar("Column");
        (column.AnchorMin, column.AnchorMax, column.Pivot, column.SizeDelta) = (Side.BottomLeft, Side.TopLeft, Side.Left, new Vector2(ColumnWidth, 0));
        column.AddPlate(new PlateStyle(design.Overlay.Lighter(0.06f)) { Lower = design.Overlay, Radius = 0, Shadows = [new Shadow(0, 0, 14, 0.4f, 0.4f, Right: 6)] });
        AddTitle(column).Node.Across(30, 72, 130, 130);
        AddMenuButton(column);
        // The header takes the room between the head and `BelowHeader`, and the keys lie across
        // its lower edge as on narrow screens.
        BuildHeader(new Node("Postcard", column).Fill(bottom: BelowHeader, top: HeadHeight));
        keys.Node.At(Side.Bottom, 0, BelowHeader - JourneyKeySlots.Height / 2, JourneyKeySlots.Width, JourneyKeySlots.Height);
        AddCountdown(column).At(Side.Bottom, 0, 362, ColumnWidth - 40, 46);
        AddPlayButton(column).Node.At(Side.Bottom, 0, 186, 620, Buttons.Main);

        const float edge = 48, height = 96;
        var home = column.AddButton(ButtonKind.OnHead, () => Localization.NewGame, HomeButtonClicked, "home", Buttons.InRow);
        // Placed over the whole row at first: `ShareRow` reads from this how much room there is.
        home.Node.At(Side.BottomLeft, edge, 46, ColumnWidth - 2 * edge, height);
        ShareRow(home, column.AddButton(ButtonKind.OnHead, () => Localization.Collectibles, GoToCollectiblesClicked, "book", Buttons.InRow));
    }

    /// <summary>Who has more to say gets more room.</summary>
    private static void ShareRow(PushButton first, PushButton second)
    {
        const float gap = 24;
        var size = new SharedTextSize();
        // Expects `first` to fill the row. Its position is that of its middle, so half the width
        // leads back to the edge: 48 in the column.
        var (place, edge) = (first.Node, first.Node.AnchoredPosition.X - first.Node.Width / 2);
        // Read before `first` is moved. In the column the row is 740 - 96 = 644 wide, which leaves
        // 620 without the gap.
        var (room, height, bottom) = (place.Width - gap, place.Height, place.AnchoredPosition.Y - place.Height / 2);
        var (firstWords, secondWords) = (first.Label!.PreferredWidth, second.Label!.PreferredWidth);
        var free = room - first.WidthForWords - second.WidthForWords;
        // Each button gets its `WidthForWords`, and what is left is split in proportion to the
        // labels. Labels of 100 and 300 would share 200 as 50 and 150. The second button takes the
        // remainder, so the row is filled exactly.
        var width = first.WidthForWords + free * firstWords / (firstWords + secondWords);
        first.Node.At(Side.BottomLeft, edge, bottom, width, height);
        second.Node.At(Side.BottomRight, edge, bottom, room - width, height);
        (first.Label.SharedSize, second.Label.SharedSize) = (size, size);
    }

    // Both

    private void BuildHeader(Node place)
    {
        // Clips the next picture while `ShowNextHeader` moves it in from the side.
        place.Add<Clip>();
        // After the last stage `map.Stage` lies past the end of the list, and the last header
        // stays.
        header = new Node("Picture", place).Fill().AddPicture(design.Headers[Math.Min(map.Stage, design.Headers.Count - 1)]);

        // Along its lower edge, and a little below: where that lies between two pixels, the picture would shine through.
        var line = new Node("Line", place.Parent) { AnchorMin = place.AnchorMin, AnchorMax = place.AnchorMax with { Y = place.AnchorMin.Y } };
        (line.OffsetMin, line.OffsetMax) = (place.OffsetMin - new Vector2(0, 2), new Vector2(place.OffsetMax.X, place.OffsetMin.Y + DividerHeight));
        line.AddPlate(new PlateStyle(design.Overlay) { Radius = 0, Shadows = IsPortrait ? [new Shadow(-8, 8, 11, 0.75f, 0.75f)] : null }).Touchable = false;
        // Made after the line, so that the keys lie over it. They hang beside the clipped picture
        // and not in it, or their lower half would be cut off.
        keys = JourneyKeySlots.On(place.Parent!, design, KeyCountClicked);
        keys.Show(map.KeysInStage, map.Stage);
        // After the last stage the keys are needed only while the last one still has to fly in.
        keys.Node.IsActive = map.Stage < map.Keys.Stages || map.ShowProgress;
    }

    private Text AddTitle(Node bar) => bar.AddText(TitleStyle, SKColors.White, () => Localization.JourneyTitle((JourneyTitleEnum)map.JourneyId));

    private Node AddCountdown(Node bar)
    {
        var row = new Node("Time", bar);
        countdown = row.AddClock(TimeStyle, SKColors.White, iconSize: 36).Words;
        countdown.Marks = PopupText.WithoutMarks;
        // Hidden when there are no levels left; `Initialize` doesn't start the countdown then
        // either.
        row.IsActive = map.CanContinueJourney;
        return row;
    }

    private void AddMenuButton(Node bar)
    {
        const float size = 92;
        menuButton = bar.AddRoundButton(ButtonKind.OnHead, "menu", UiManager.DisplayInGameMenu, size / 2, 50);
        menuButton.Node.At(Side.TopRight, IsPortrait ? 32 : 24, (HeadHeight - size) / 2, size, size);
    }

    private PushButton AddPlayButton(Node bar)
    {
        // Some languages break it for narrower buttons.
        play = bar.AddButton(ButtonKind.Primary, () => Localization.JourneysPlayLevel(map.CurrentLevelIndex + 1).Replace('\n', ' '), PlayLevelClicked, height: 116);
        // After the last level there is no next one to play.
        play.Node.IsActive = map.CanContinueJourney;
        return play;
    }

    private void BuildNotice()
    {
        var place = new Node("Notice", screen).Fill(left: IsPortrait ? 0 : ColumnWidth);
        // High enough on narrow screens to clear the menu, which covers the lower end of the road.
        var plate = new Node("Plate", place).At(Side.Bottom, 0, IsPortrait ? MenuHeight + 40 : 60, 760, 96);
        plate.AddPlate(PlateStyle.GlassNotice).Touchable = false;
        plate.AddText(Look.Value, SKColors.White, () => Localization.CompleteAllPreviousLevelsFirst).Node.Fill(left: 36, right: 36);
        // Invisible until `ShowNotice`, and touches go through to the road at all times.
        notice = plate.Add<CanvasGroup>(group => (group.Alpha, group.TakesTouches) = (0, false));
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        // With progress due the view starts at the won level, and `GoToNextLevel` scrolls on from
        // there. Otherwise the index is held to the last level, because it lies one past it when
        // the journey is finished.
        scroll.Position = PositionOf(map.ShowProgress ? map.CurrentLevelIndex - 1 : Math.Min(map.CurrentLevelIndex, map.NumberOfLevels - 1));
        if (map.CanContinueJourney) countdownStep = Run(CountDown());
        // With progress due the arrows are left to `GoToNextLevel`, so that the bouncing isn't
        // started twice.
        if (map.ShowProgress) Run(ShowProgress());
        else if (map.CanContinueJourney) BounceArrows();
        // A tutorial that is still due goes before the panel recorded when the map was last open.
        var openWindow = Journeys.ShouldShowJourneyTutorial() ? JourneyMapOpenWindow.TUTORIAL_FIRST_PART : map.CurrentMapOpenWindow;
        Journeys.SetCurrentMapOpenWindow(openWindow);
        Journeys.JourneyMapOpened();
        // On the first display the panel has to wait until `FadeIn` has its pictures, so it is
        // opened there.
        if (map.IsFirstDisplay) Run(FadeIn(openWindow));
        else ShowPanel(openWindow);
    }

    private void ShowPanel(JourneyMapOpenWindow openWindow)
    {
        if (openWindow == JourneyMapOpenWindow.COMPLETED) ShowJourneyCompletedPopUp();
        else if (openWindow != JourneyMapOpenWindow.NONE) ShowTutorial(openWindow);
    }

    /// <summary>Not before the large pictures are drawn.</summary>
    private IEnumerator<Wait?> FadeIn(JourneyMapOpenWindow openWindow)
    {
        // Set before any waiting, so that the unfinished map isn't seen.
        fade.Alpha = 0;
        if (World!.Pictures.IsInUse)
        {
            // Both large pictures are awaited together, but for half a second at most. After that
            // the map appears whether they are ready or not.
            var (pictures, latest) = (Task.WhenAll(header.Prepare(header.Picture!), ground.Prepare(ground.Picture!)), World.PreciseTime + MostSecondsOfDrawing);
            yield return Wait.Until(() => pictures.IsCompleted || World.PreciseTime > latest);
        }
        ShowPanel(openWindow);
        yield return Run(CalyraCommon.FadeCanvasGroup(fade, FirstFade, 0, 1));
    }

    private void BounceArrows()
    {
        // There has to be a current level, so callers check `CanContinueJourney` first or come
        // from a progress that did.
        var current = levels[map.CurrentLevelIndex];
        // The arrows rest while a panel is open or another window lies on top. The routine runs on
        // the level itself, as does the one that makes it current.
        current.Run(current.BounceCurrentLevelButtonArrows(1, () => !panel.Exists() && WindowManager.GetTopWindow() == windowType));
    }

    /// <summary>Puts the level in the middle of what is seen of the road.</summary>
    private float PositionOf(int level)
    {
        var road = levels[level].Node.Parent!;
        // Levels are placed from the bottom, but the scroll position counts from the top. With a
        // content 3000 high, a start of 300 and a level at 700, this gives 2000.
        var fromTop = scroll.Content.Height - road.AnchoredPosition.Y - JourneyRoad.PlaceOf(level).Y;
        // The menu covers the lower end of a narrow view, so the middle is that of the part above
        // it. In a view of 1200 the example gives 2000 - (1200 - 178) / 2 = 1489.
        return fromTop - (scroll.Node.Height - (IsPortrait ? MenuHeight : 0)) / 2;
    }

    /// <summary>A clock that was ahead may be set right, and the journey goes on.</summary>
    private IEnumerator<Wait?> CountDown()
    {
        // Lets the end be told once each time the clock reaches zero, not every second. If time is
        // left again later, it is reset and the next end is told too.
        var wasOver = false;
        while (true)
        {
            var left = JourneysManager.GetLeftTime(map.Journey);
            countdown.Say(() => Localization.CurrentJourneyCountdown(left));
            // Awaited, so the countdown stands still until the news has been passed on.
            if (left == 0 && !wasOver) yield return Run(TellThatTimeIsOver());
            wasOver = left == 0;
            yield return Wait.Seconds(1);
        }
    }

    private IEnumerator<Wait?> TellThatTimeIsOver()
    {
        // Taken before the wait: the player may come back to the map much later than the journey
        // ended.
        var end = GameManager.GetSecondsSinceInstall();
        Singletons.Instance.AnalyticsManager.SendJourneyTimeEndedWhilePlayingEvent(map.JourneyId);

        // Unseen above another page, the news would take its keys.
        yield return Wait.Until(() => WindowManager.GetTopWindow() == windowType);
        Journeys.JourneyTimeIsOver(map.JourneyId, end);
    }

    // What the player does

    private void LevelClicked(int level)
    {
        // False means that the level wasn't started, and the notice tells the player to complete
        // the earlier ones first.
        if (Journeys.StartJourneyLevel(level)) return;
        // Otherwise the routine of an earlier tap would fade out the new notice too soon.
        noticeStep?.Stop();
        noticeStep = Run(ShowNotice());
    }

    private IEnumerator<Wait?> ShowNotice()
    {
        // Starts from the present alpha, so a second tap doesn't make a visible notice flicker. It
        // isn't awaited, so the three seconds include the fading in.
        Run(CalyraCommon.FadeCanvasGroup(notice, FadeSeconds, notice.Alpha, 1));
        yield return Wait.Seconds(NoticeSeconds);
        yield return Run(CalyraCommon.FadeCanvasGroup(notice, FadeSeconds, 1, 0));
    }

    private void PlayLevelClicked()
    {
        // The next time the map opens, it opens without a panel.
        Journeys.SetCurrentMapOpenWindow(JourneyMapOpenWindow.NONE);
        Journeys.StartCurrentJourneyLevel();
    }

    private void HomeButtonClicked() => Run(GoHome());

    public override void BackClicked()
    {
        // Only the explanation of the keys is closed by going back. With any other panel open, or
        // none, it leads to the new game menu.
        if (explanation.Exists()) KeyCountCloseButtonClicked();
        else HomeButtonClicked();
    }

    /// <summary>
    /// The menu opens over the map at once. If a journey is active and no game is in progress, the
    /// map stays behind it; otherwise it fades out and is closed.
    /// </summary>
    private IEnumerator<Wait?> GoHome()
    {
        UiManager.DisplayNewGameMenu(NewGameOpenSource.JOURNEY);

        // Under a map that a won level has led to, the table is empty.
        if (GameManager is { JourneyActive: true, IsGameInProgress: false }) yield break;
        yield return Run(CalyraCommon.FadeCanvasGroup(fade, FadeSeconds, 1, 0, delayBeforeStart: 0.1f));
        // Only after the fade, since closing the window sooner would cut it off.
        WindowManager.CloseWindow(windowType, mayResumeTime: true, shouldPlaySfx: false);
    }

    private void GoToCollectiblesClicked() => UiManager.DisplayCollectibles(CollectiblesTabToFocus.JOURNEY);
}
