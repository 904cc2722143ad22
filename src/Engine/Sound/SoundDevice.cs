using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Calyra.Engine;

/// <summary>
/// Lets a mixer be heard on the machine's default device. That one is only open while there are sounds: an open device asks for
/// silence hundreds of times a second.
/// </summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>Not at once, since some devices crackle when they wake.</summary>
    private const long MillisecondsUntilRest = 10_000;

    private const long Never = -MillisecondsUntilRest;

    private readonly SoundMixer mixer;
    private readonly float[] buffer = new float[4096];
    private GCHandle self;
    private SDL_AudioStream* stream;
    private Task change = Task.CompletedTask;
    private long lastHeard = Never;
    private bool hasWorked;
    private volatile bool isLost;

    public SoundDevice(SoundMixer mixer)
    {
        this.mixer = mixer;
        self = GCHandle.Alloc(this);
        mixer.HasDevice = true;
    }

    /// <summary>Called in each frame, which never waits for the device.</summary>
    public void FollowMixer()
    {
        if (!mixer.HasDevice || !change.IsCompleted) return;
        if (!mixer.IsSilent) lastHeard = Environment.TickCount64;
        var isWanted = !isLost && Environment.TickCount64 - lastHeard < MillisecondsUntilRest;
        if (isWanted != stream is not null) change = Task.Run(isWanted ? Open : Close);
    }

    /// <summary>A device is gone, perhaps with its sound server: only the next sound looks for another one.</summary>
    public void Leave()
    {
        mixer.Clear();
        lastHeard = Never;
        isLost = stream is not null;
    }

    private void Open()
    {
        var isReady = SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0;
        if (TryToOpen()) return;
        if (isReady)
        {
            // Nobody told that the sound server was started anew.
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            if (TryToOpen()) return;
        }
        Log.Information($"No sound: {(HasSoundCard() ? SDL_GetError() : "this machine has no device for it")}");
        mixer.HasDevice = hasWorked;
        Leave();
    }

    private bool TryToOpen()
    {
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) == 0 && !SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) || !HasSoundCard()) return false;
        var format = new SDL_AudioSpec { channels = 1, format = SDL_AUDIO_F32, freq = SoundSynthesis.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
        if (stream is null) return false;
        SDL_ResumeAudioStreamDevice(stream);
        return hasWorked = true;
    }

    private void Close()
    {
        SDL_DestroyAudioStream(stream);
        stream = null;
        if (isLost) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        isLost = false;
    }

    /// <summary>ALSA names a default device also where there is none, and fills the console when that one is opened.</summary>
    private static bool HasSoundCard() => SDL_GetCurrentAudioDriver() != "alsa"
        || Directory.Exists("/proc/asound") && Directory.EnumerateDirectories("/proc/asound", "card*").Any();

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(IntPtr self, SDL_AudioStream* stream, int missingBytes, int totalBytes)
    {
        var device = (SoundDevice)GCHandle.FromIntPtr(self).Target!;
        fixed (float* samples = device.buffer)
            for (var missing = missingBytes / sizeof(float); missing > 0; missing -= device.buffer.Length)
            {
                var count = Math.Min(missing, device.buffer.Length);
                device.mixer.Mix(device.buffer.AsSpan(0, count));
                SDL_PutAudioStreamData(stream, (IntPtr)samples, count * sizeof(float));
            }
    }

    public void Dispose()
    {
        mixer.HasDevice = false;
        change.Wait();
        if (stream is not null) Close();
        self.Free();
    }
}
