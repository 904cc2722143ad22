/*
 * Sums playing voices into the device's buffer. Play fills a slot of a fixed table, Stop marks
 * slots and Mix advances them, with every access to the table under one lock because they run on
 * different threads. A voice moves a fractional position through its sound's samples, and a slot
 * without a sound is free. While the samples are still being rendered the voice waits at position
 * 0, so it starts late instead of losing its beginning.
 */
namespace Calyra.Engine;

/// <summary>Adds up everything that sounds. The main thread starts and stops, the sound device's thread takes samples.</summary>
public sealed class SoundMixer
{
    private const int MostVoices = 32;
    private const float Loudness = 0.7f;
    /// <summary>
    /// From full volume to nothing in 6 ms, 288 samples: a sudden cut would click.
    /// </summary>
    private const float FadePerSample = 1f / (SoundSynthesis.Rate * 0.006f);

    private readonly Voice[] voices = new Voice[MostVoices];
    private readonly Lock access = new();

    /// <summary>Told of every sound that starts, also where no device plays it.</summary>
    public event Action<Sound>? Started;

    /// <summary>Without a device nothing sounds and nothing waits to.</summary>
    public bool HasDevice { get; set; }

    public bool IsSilent
    {
        get
        {
            lock (access)
            {
                foreach (ref var voice in voices.AsSpan())
                    if (voice.Sound is not null) return false;
                return true;
            }
        }
    }

    internal void Play(Sound sound, SoundSource source, float delay)
    {
        Started?.Invoke(sound);
        if (!HasDevice) return;
        sound.Prepare();
        lock (access)
        {
            // Takes the first free slot. When all are busy, the voice furthest into its samples
            // gives way.
            var oldest = 0;
            for (var i = 0; i < MostVoices; i++)
            {
                if (voices[i].Sound is null) { oldest = i; break; }
                if (voices[i].Position > voices[oldest].Position) oldest = i;
            }
            voices[oldest] = new Voice { Sound = sound, Source = source, Volume = 1, Silence = (int)(delay * SoundSynthesis.Rate) };
        }
    }

    internal void Stop(SoundSource source)
    {
        lock (access)
            foreach (ref var voice in voices.AsSpan())
                if (voice.Source == source) voice.IsFading = true;
    }

    internal void Clear()
    {
        lock (access) Array.Clear(voices);
    }

    /// <summary>Fills the buffer with what comes next.</summary>
    public void Mix(Span<float> buffer)
    {
        buffer.Clear();
        lock (access)
            foreach (ref var voice in voices.AsSpan())
            {
                var rest = SkipSilence(ref voice, buffer);
                // A voice that is stopped before its first sample has nothing to fade, so its slot
                // is freed at once.
                if (voice.Sound?.Samples is { } samples && !Add(ref voice, samples, rest)) voice = default;
                else if (voice is { IsFading: true, Position: 0 }) voice = default;
            }

        // Two voices at full height give 2 * 0.7 = 1.4, which is cut to 1.
        foreach (ref var sample in buffer) sample = Math.Clamp(sample * Loudness, -1, 1);
    }

    /// <returns>What is left of the buffer when the voice begins.</returns>
    private static Span<float> SkipSilence(ref Voice voice, Span<float> buffer)
    {
        // With 700 samples to wait and a buffer of 512, the first call returns an empty rest and
        // the second one skips 188.
        var waits = Math.Min(voice.Silence, buffer.Length);
        voice.Silence -= waits;
        return buffer[waits..];
    }

    /// <returns>False when the voice has ended.</returns>
    private static bool Add(ref Voice voice, float[] samples, Span<float> buffer)
    {
        // Read once per buffer, so a new pitch is heard from the next Mix on.
        var step = voice.Source!.Pitch;
        foreach (ref var sample in buffer)
        {
            var index = (int)voice.Position;
            // Mixing two neighbours needs the one after index: position 10.25 takes 0.75 of sample
            // 10 and 0.25 of sample 11.
            if (index + 1 >= samples.Length) return false;
            var between = (float)(voice.Position - index);
            sample += (samples[index] * (1 - between) + samples[index + 1] * between) * voice.Volume;
            voice.Position += step;
            if (voice.IsFading && (voice.Volume -= FadePerSample) <= 0) return false;
        }
        return true;
    }

    private struct Voice
    {
        public Sound? Sound;
        public SoundSource? Source;
        public double Position;

        /// <summary>Samples until it begins.</summary>
        public int Silence;
        public float Volume;
        public bool IsFading;
    }
}
