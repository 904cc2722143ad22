/*
 * Runs the window host on a chosen SDL video driver and checks what a component inside the world
 * sees of it. A test hands Run a build action that adds a private component; that component acts
 * from its frame or first-run callback, writes text into the shared events list and ends the loop
 * by closing the device or pushing a quit event. Run returns only then, so the assertions after it
 * read a finished list. Log lines reach the same list through the static Log.Sink, which Dispose
 * clears again.
 */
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
            // The first four frames pass untouched, so the window can gain its focus before the
            // fifth pushes the quit event.
            if (++frames < 5) return;
            var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
            unsafe { SDL3.SDL_PushEvent(&quit); }
        }

        protected internal override void OnFocusChanged(bool hasFocus) => Events.Add("focus " + hasFocus);
        protected internal override void OnQuit() => Events.Add("quit");
    }

    private int Run(string driver) => Run(driver, world => world.Root.Add<Visitor>(visitor => visitor.Events = events));

    private static int Run(string driver, Action<World> build, int width = 600)
    {
        // SDL reads these hints when it starts video and audio, so they must be set before the
        // host runs.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, driver);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy");
        return WindowHost.Run(new WindowSettings("Test", width, 400), new Store(), build);
    }

    /// <summary>The "dummy" screen has no graphics card: the processor draws.</summary>
    [Theory]
    [InlineData("dummy", "processor")]
    [InlineData("x11", "graphics card")]
    public void AClosedWindowLosesFocusAndQuitsInOrder(string driver, string drawnBy)
    {
        // Without a DISPLAY there is no X server to open a window on, so the x11 case ends before
        // it checks anything.
        if (driver == "x11" && Environment.GetEnvironmentVariable("DISPLAY") is null) return;
        Assert.Equal(0, Run(driver));
        Assert.Contains(events, line => line.EndsWith($"drawn by the {drawnBy}"));
        // Log entries are stored as "level: line" and so contain a colon, while the visitor's own
        // entries have none. The filter leaves the visitor's, in the order in which they came.
        Assert.Equal(["focus True", "focus False", "quit"], events.Where(line => !line.Contains(':')));
    }

    private sealed class Writer : Component, IEachFrame
    {
        public List<string> Events = null!;
        private int frames;

        public void EachFrame()
        {
            // The field is made while the loop is already running and its area is read three
            // frames later, which gives layout and focus time to reach SDL.
            if (++frames == 2)
                new Node("field", World!.Root) { SizeDelta = new(300, 60) }.Add<TextInput>().Focus();
            if (frames != 5) return;
            unsafe
            {
                SDL_Rect area;
                SDL3.SDL_GetTextInputArea(SDL3.SDL_GetKeyboardFocus(), &area, null);
                Events.Add($"{area.x} {area.y} {area.w} {area.h}");
            }
            World!.Device.Close();
        }
    }

    [Fact]
    public void InputMethodsLearnWhereATextIsWritten()
    {
        Run("dummy", world => world.Root.Add<Writer>(writer => writer.Events = events));
        // The field lies in the middle of the 600 by 400 window: (600 - 300) / 2 = 150 and (400 -
        // 60) / 2 = 170, followed by its own size.
        Assert.Contains("150 170 300 60", events);
    }

    private sealed class Mailer : Component
    {
        public List<string> Events = null!;

        /// <summary>
        /// The answer comes through the callback, so the device is closed there and not before;
        /// otherwise Run could end with no entry.
        /// </summary>
        protected internal override void OnFirstRun() => World!.Device.OpenAddress("mailto:help@example.org?subject=a%20b", isOpen =>
        {
            Events.Add(isOpen ? "mail" : "no mail");
            World!.Device.Close();
        });
    }

    [Fact]
    public void AMailThatNoProgramTakesIsKnownWhenTheSystemGivesUp()
    {
        if (!OperatingSystem.IsLinux()) return;
        var folder = Directory.CreateTempSubdirectory();
        var opener = Path.Combine(folder.FullName, "xdg-open");
        // The script writes its first argument to a file beside itself, as "$0" is its own path,
        // then waits 0.2 seconds and fails with code 3. The failure thus comes some time after the
        // program was started.
        File.WriteAllText(opener, "#!/bin/sh\necho \"$1\" > \"$0.asked\"\nsleep 0.2\nexit 3\n");
        File.SetUnixFileMode(opener, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        var path = Environment.GetEnvironmentVariable("PATH");
        // The folder goes first in PATH, so this xdg-open is found before an installed one. PATH
        // belongs to the whole process, hence the old value is put back after the run.
        Environment.SetEnvironmentVariable("PATH", $"{folder.FullName}:{path}");
        Run("dummy", world => world.Root.Add<Mailer>(mailer => mailer.Events = events));
        Environment.SetEnvironmentVariable("PATH", path);
        Assert.Contains("no mail", events);
        Assert.Equal("mailto:help@example.org?subject=a%20b\n", File.ReadAllText(opener + ".asked"));
        folder.Delete(recursive: true);
    }

    private sealed class Singer : Component
    {
        public List<string> Events = null!;

        protected internal override void OnFirstRun() => Run(Sing());

        private IEnumerator<Wait?> Sing()
        {
            Node.Add<SoundSource>().Play(new Sound("chime", new SoundRecipe(new SoundLayer(SoundShape.Sine))));
            // Waiting for silence keeps the window open while the sound plays; with no device the
            // entry would differ and the test would fail.
            yield return Wait.Until(() => World!.Sound.IsSilent);
            Events.Add(World!.Sound.HasDevice ? "sung" : "no device");
            World.Device.Close();
        }
    }

    [Fact]
    public void ASoundFindsADeviceThatPlaysItToItsEnd()
    {
        Run("dummy", world => world.Root.Add<Singer>(singer => singer.Events = events));
        Assert.Contains("sung", events);
    }

    private sealed class Turner : Component
    {
        public List<string> Events = null!;

        protected internal override void OnFirstRun() => Run(Turn());

        private IEnumerator<Wait?> Turn()
        {
            var device = World!.Device;
            // The text is set before the window turns and read after it, so it must outlast both
            // turns.
            device.Clipboard = "Köln 1,2";
            device.OrientationLock = OrientationLock.Portrait;
            yield return Wait.Until(() => device.IsPortrait);
            Events.Add(device.ScreenSize.Y < 1000 ? "below the title" : "higher than the screen");
            device.OrientationLock = OrientationLock.Landscape;
            yield return Wait.Until(() => !device.IsPortrait);
            Events.Add(IsWideWhenPulledTo(400, 400) ? "still wide" : "a square");
            using var picture = SkiaSharp.SKBitmap.Decode(device.Capture().Result);
            Events.Add($"{World.ScreenSize.X}x{World.ScreenSize.Y} {picture.Width}x{picture.Height} {device.Clipboard}");
            Events.Add($"{device.OpenAddress("file:///etc/passwd")} {device.OpenAddress("javascript:alert(1)")}");
            device.Close();
        }

        private static unsafe bool IsWideWhenPulledTo(int width, int height)
        {
            using var windows = SDL3.SDL_GetWindows()!;
            SDL3.SDL_SetWindowSize(windows[0], width, height);
            // SDL may apply a new size later, so the window is synchronised before its size is
            // read back. An exact square counts as not wide.
            SDL3.SDL_SyncWindow(windows[0]);
            SDL3.SDL_GetWindowSize(windows[0], &width, &height);
            return width > height;
        }
    }

    [Theory]
    [InlineData("dummy")]
    [InlineData("x11")]
    public void AnOrientationLockTurnsTheWindowAndBack(string driver)
    {
        if (driver == "x11" && Environment.GetEnvironmentVariable("DISPLAY") is null) return;
        Assert.Equal(0, Run(driver, world => world.Root.Add<Turner>(turner => turner.Events = events), width: 900));
        Assert.Contains("below the title", events);
        Assert.Contains("still wide", events);
        Assert.Contains("900x400 900x400 Köln 1,2", events);
        Assert.Contains("False False", events);
    }

    [Fact]
    public void WithoutAScreenTheProgramSaysSoAndFails()
    {
        Assert.NotEqual(0, Run("none"));
        Assert.Contains(events, line => line.StartsWith("Error: Test needs a screen"));
    }
}
