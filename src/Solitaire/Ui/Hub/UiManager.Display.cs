using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

// The shape of the window, and what has to follow it.
public sealed partial class UiManager
{
    private const float SecondsBeforeMakingRoom = 2;

    private float currentScreenWidth;
    private float currentScreenHeight;
    private (Vector2 Size, float Scale) followedScreen;
    private int previousFrameRate = -999;
    private BaseLayoutManager? layoutManager;

    /// <summary>The time since when more room is wanted.</summary>
    public float? ShouldRebuildLayoutAfterAdaptiveAd { get; private set; }

    /// <summary>The shape that the layout was last built for; the window itself may be ahead of it.</summary>
    public bool IsPortraitOrientation { get; private set; } = true;

    /// <summary>Long side to short side.</summary>
    public float AspectRatio { get; private set; }

    public AspectRatioType AspectRatioType { get; private set; }

    private Device Device => World!.Device;

    private IEnumerator<Wait?> WatchFrameRate()
    {
        while (true)
        {
            SetFrameRate();
            yield return Wait.Seconds(Constants.FRAME_RATE_WATCHER_INTERVAL_IN_SECONDS);
        }
    }

    public void SetFrameRate()
    {
        var frameRate = FrameRateFor(Device.RefreshRate);
        if (frameRate == previousFrameRate) return;
        CalyraCommon.LogDebug($"Setting framerate={frameRate}, previous={previousFrameRate}");
        Device.TargetFrameRate = frameRate;
        previousFrameRate = frameRate;
    }

    /// <summary>A whole fraction of what the display shows, so that every frame stays equally long.</summary>
    public static int FrameRateFor(float refreshRate) => (float.IsFinite(refreshRate) ? (int)refreshRate : int.MinValue) switch
    {
        <= 40 => 30,
        <= 48 => 45,
        <= 79 => 60,
        <= 99 => 90,
        <= 134 => 60,
        <= 159 => 77,
        _ => 60,
    };

    public void SetAspectRatioType(float screenCurrentWidth, float screenCurrentHeight)
    {
        var shortSide = Math.Min(screenCurrentWidth, screenCurrentHeight);
        if (shortSide <= 0)
        {
            AspectRatioType = AspectRatioType.NARROW;
            return;
        }
        AspectRatio = Math.Max(screenCurrentWidth, screenCurrentHeight) / shortSide;
        AspectRatioType = AspectRatio < Constants.WIDE_ASPECT_RATIO ? AspectRatioType.WIDE
            : AspectRatio > Constants.NARROW_ASPECT_RATIO ? AspectRatioType.NARROW
            : AspectRatioType.MEDIUM;
    }

    /// <summary>Takes the window as it is now for everything that is laid out from here on.</summary>
    private void RecordScreen()
    {
        (currentScreenWidth, currentScreenHeight) = (World!.ScreenSize.X, World.ScreenSize.Y);
        TakeShapeOfScreen();
    }

    private (Vector2, float) PresentScreen => (World!.ScreenSize, World.DisplayScale);

    private void TakeShapeOfScreen()
    {
        followedScreen = PresentScreen;
        var size = followedScreen.Size;
        IsPortraitOrientation = size.Y >= size.X;
        SetAspectRatioType(size.X, size.Y);
        World!.Layout.UpdateNow();
    }

    /// <summary>While the player pulls at the window's edge the board goes along; what takes longer waits for the window to rest.</summary>
    private void FollowScreen()
    {
        if (PresentScreen == followedScreen || !IsGameDealt) return;
        TerminateHintsAndNotifications();
        if (!MayBoardChangeShape) return;
        var wasPortrait = IsPortraitOrientation;
        TakeShapeOfScreen();
        layoutManager!.CalculateLayoutParameters(IsPortraitOrientation);
        AdjustBoardToLayout();
        if (IsPortraitOrientation != wasPortrait || !Windows.FitScreen) Windows.RebuildOpenWindows();
        InGameScreen.AdjustToLayout();
    }

    /// <summary>An automatic completion never rests before its end.</summary>
    private bool MayBoardChangeShape => IsBoardAtRest || game is { GameState: SolitaireGameState.AUTO_COMPLETE };

    private bool IsRoomForAdDue => World!.Time - ShouldRebuildLayoutAfterAdaptiveAd > SecondsBeforeMakingRoom;

    private static bool IsGameDealt => Singletons.Instance.Game is { GameState: not (SolitaireGameState.INITIALIZING or SolitaireGameState.BEFORE_DEAL) };

    /// <summary>Pixels for one unit of the game's canvas.</summary>
    public float GetGameCanvasScale() => Data.gameAreaCanvasRT.Scale.Y;

    /// <summary>Units of the game's canvas for one unit of the bars over it.</summary>
    public float BarUnit => SmallUnit.For(World!, GetGameCanvasScale()) / GetGameCanvasScale();

    // Room for an advertisement above or below the board, in canvas units
    public float GetTopOffsetForAdBanner() => Singletons.Instance.GameManager.ShouldLeaveSpaceForTopBanner ? GetAdBannerRoom() : 0;
    public float GetBottomOffsetForAdBanner() => Singletons.Instance.GameManager.ShouldLeaveSpaceForBottomBanner ? GetAdBannerRoom() : 0;

    private float GetAdBannerRoom() => (GetAdaptiveBannerHeightOffsetInPx() + 18) / GetGameCanvasScale();

    public int GetAdaptiveBannerHeightOffsetInPx() => Singletons.Instance.GameManager.GameManagerData.AdaptivePortraitHeightInPx is > 0 and var height
        ? height
        : (int)MathF.Ceiling(GetGameCanvasScale() * 153);

    /// <summary>For which the board has left room; the next deal may have another place for it.</summary>
    public BannerAdMode CurrentGameLayoutBannerAdMode { get; private set; }

    /// <summary>An advertisement came that is higher than its room.</summary>
    public void MarkRebildLayoutForAdaptiveAd() => ShouldRebuildLayoutAfterAdaptiveAd = World!.Time;

    /// <summary>What takes longer waits until the window has found its new size.</summary>
    private IEnumerator<Wait?> PollOrientation()
    {
        var last = World!.ScreenSize;
        while (true)
        {
            yield return Wait.RealSeconds(Constants.FREQUENCY_IN_SECONDS_OF_ORIENTATION_CHANGE_CHECK);
            var screen = World!.ScreenSize;
            var rests = screen == last;
            last = screen;
            if (IsRoomForAdDue && MayBoardChangeShape && IsGameDealt)
            {
                ShouldRebuildLayoutAfterAdaptiveAd = null;
                BuildLayout(rebuildAllUiElements: true);
                Singletons.Instance.GameManager.ShowOrHideAdsBanner();
                continue;
            }
            var change = Math.Max(Math.Abs(screen.X - currentScreenWidth), Math.Abs(screen.Y - currentScreenHeight));
            if (change <= Constants.SCREEN_DIMENTION_CHANGE_THRESHOLD || !rests || !IsGameDealt) continue;
            TerminateHintsAndNotifications();
            if (!MayBoardChangeShape || PresentScreen != followedScreen) continue;

            Singletons.Instance.GameManager.GameManagerSnapshotData.OrientationChanges++;
            RecordScreen();
            BuildLayout(rebuildAllUiElements: false);
            Singletons.Instance.GameManager.OrientationChanged();
            Singletons.Instance.AnalyticsManager.UpdateCrashlyticsCurrDimensions();
        }
    }

    public void BuildLayout(bool rebuildAllUiElements)
    {
        if (layoutManager is null) return;
        CurrentGameLayoutBannerAdMode = Singletons.Instance.GameManager.CurrentBannerAdMode;
        layoutManager.CalculateLayoutParameters(IsPortraitOrientation);
        PrepareCards();
        if (rebuildAllUiElements) Windows.RebuildOpenWindows();
        SetBackgroundElementsForOrientation();
        if (Singletons.Instance.Game is not null) AdjustBoardToLayout();
        InGameScreen.AdjustToLayout();
    }
}
