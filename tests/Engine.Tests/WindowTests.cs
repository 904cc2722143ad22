using SDL;

namespace Calyra.Engine.Tests;

public sealed class WindowTests : IDisposable
{
    private readonly List<string> events = [];

    public WindowTests() => Log.Sink = (level, line) => events.Add($"{level}: {line}");

    public void Dispose() => Log.Sink = null;

    private sealed class Visitor : Component, IEachFrame
    {
        public List<string> Events = null!;
        private int frames;

        public void EachFrame()
        {
            if (++frames < 5) return;
            var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
            unsafe { SDL3.SDL_PushEvent(&quit); }
        }

        protected internal override void OnFocusChanged(bool hasFocus) => Events.Add("focus " + hasFocus);
        protected internal override void OnQuit() => Events.Add("quit");
    }

    private int Run(string driver)
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, driver);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy");
        return WindowHost.Run(new WindowSettings("Test", 300, 200), new Store(),
            world => world.Root.Add<Visitor>(visitor => visitor.Events = events));
    }

    /// <summary>The "dummy" screen has no graphics card: the processor draws.</summary>
    [Theory]
    [InlineData("dummy", "processor")]
    [InlineData("x11", "graphics card")]
    public void A_closed_window_loses_focus_and_quits_in_order(string driver, string drawnBy)
    {
        if (driver == "x11" && Environment.GetEnvironmentVariable("DISPLAY") is null) return;
        Assert.Equal(0, Run(driver));
        Assert.Contains(events, line => line.EndsWith($"drawn by the {drawnBy}"));
        Assert.Equal(["focus True", "focus False", "quit"], events.Where(line => !line.Contains(':')));
    }

    [Fact]
    public void Without_a_screen_the_program_says_so_and_fails()
    {
        Assert.NotEqual(0, Run("none"));
        Assert.Contains(events, line => line.StartsWith("Error: Test needs a screen"));
    }
}
