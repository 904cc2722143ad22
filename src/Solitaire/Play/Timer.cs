using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The game clock: counts playing time from the first touch of a deal and stops counting at three hours.</summary>
public sealed class Timer : Component
{
    public const int MAXIMUM_TIMER_VALUE_IN_SECONDS = 10800;

    private double startTime;
    private float timerStartingValue;
    private Routine? timerRoutine;

    /// <summary>The clock is meant to run; stays true when it reaches its maximum.</summary>
    public bool TimerIsRunning { get; private set; }

    private float CurrentTimer => World!.SecondsSince(startTime) + timerStartingValue;

    protected override void OnCreated() => Singletons.Instance.Timer = this;

    /// <summary>A clock that already runs keeps its time.</summary>
    public void StartTimer(float timerStartingValue)
    {
        TimerIsRunning = true;
        if (timerRoutine is not null) return;
        startTime = World!.PreciseTime;
        this.timerStartingValue = timerStartingValue;
        timerRoutine = Run(Count());
    }

    public void StopTimer()
    {
        TimerIsRunning = false;
        Stop(timerRoutine);
        timerRoutine = null;
    }

    private IEnumerator<Wait?> Count()
    {
        var shownSeconds = -1;
        while (CurrentTimer < MAXIMUM_TIMER_VALUE_IN_SECONDS && Singletons.Instance.Game is { } game)
        {
            game.InGameStats.PreciseTimer = CurrentTimer;
            var seconds = (int)MathF.Round(CurrentTimer);
            if (seconds != shownSeconds)
            {
                shownSeconds = seconds;
                game.InGameStats.Timer = seconds;
                Singletons.Instance.UIManager.TimerChanged(seconds);

                // Levels of a journey may be limited in time.
                if (game.CheckIfJourneyGameLost()) game.JourneyGameLost();
            }
            yield return Wait.EndOfFrame;

            // Cards finish their way when the player turns to another program, but the time there isn't his playing time.
            if (!World!.HasFocus) startTime += World.DeltaTime;
        }
    }
}
