using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Calyra.Engine;

/// <summary>Lets a mixer be heard on the machine's default device. Without one the program is silent.</summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    private const long MillisecondsUntilRest = 10_000;

    private readonly SoundMixer mixer;
    private readonly float[] buffer = new float[4096];
    private GCHandle self;
    private SDL_AudioStream* stream;
    private long lastHeard;
    private bool isResting;

    public SoundDevice(SoundMixer mixer)
    {
        this.mixer = mixer;
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            Log.Information($"No sound: {SDL_GetError()}");
            return;
        }
        if (!HasSoundCard())
        {
            Log.Information("No sound: this machine has no device for it");
            return;
        }
        self = GCHandle.Alloc(this);
        var format = new SDL_AudioSpec { channels = 1, format = SDL_AUDIO_F32, freq = SoundSynthesis.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
        if (stream is null || !SDL_ResumeAudioStreamDevice(stream))
        {
            Log.Information($"No sound: {SDL_GetError()}");
            Dispose();
            return;
        }
        mixer.HasDevice = true;
    }

    /// <summary>
    /// Called in each frame: after a while without a sound the device sleeps until the next one, which a laptop's battery
    /// feels. Not at once, since some take a moment to wake.
    /// </summary>
    public void RestInSilence()
    {
        if (stream is null) return;
        var now = Environment.TickCount64;
        if (!mixer.IsSilent) lastHeard = now;
        var rests = now - lastHeard > MillisecondsUntilRest;
        if (rests == isResting) return;
        isResting = rests;
        _ = rests ? SDL_PauseAudioStreamDevice(stream) : SDL_ResumeAudioStreamDevice(stream);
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
        if (stream is not null) SDL_DestroyAudioStream(stream);
        stream = null;
        if (self.IsAllocated) self.Free();
    }
}
