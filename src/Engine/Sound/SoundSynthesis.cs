/*
 * Adds the layers of a recipe into one buffer, then the echoes of the room, then bends the sum
 * into -1 to 1 and fades its end. The echoes come after the layers because they repeat their
 * finished sum, and before the bending so that they can't exceed the range either. All state is
 * local to a call, so several sounds can be rendered at the same time.
 */
namespace Calyra.Engine;

/// <summary>Renders a recipe into samples. The same recipe always gives the same samples.</summary>
internal static class SoundSynthesis
{
    public const int Rate = 48000;
    /// <summary>
    /// The natural logarithm of 1000: Exp(-6.9078) is 0.001, which is 60 dB down.
    /// </summary>
    private const float SixtyDecibels = 6.9078f;
    private const float RoomTail = 0.35f;

    public static float[] Render(SoundRecipe recipe)
    {
        // Max throws on an empty list, so a recipe needs at least one layer.
        var length = recipe.Layers.Max(layer => layer.Length) + (recipe.Room > 0 ? RoomTail : 0);
        var samples = new float[(int)(length * Rate) + 1];
        // A fixed seed per layer makes noise repeatable, yet different between layers.
        for (var i = 0; i < recipe.Layers.Count; i++) Add(recipe.Layers[i], samples, new Random(i + 1));
        if (recipe.Room > 0) AddRoom(samples, recipe.Room);

        for (var i = 0; i < samples.Length; i++) samples[i] = MathF.Tanh(samples[i]);
        // The last 240 samples, 5 ms, go down to exactly 0, so that the end doesn't click.
        FadeOut(samples, Rate / 200);
        return samples;
    }

    private static void Add(SoundLayer layer, float[] samples, Random random)
    {
        var start = (int)(layer.Delay * Rate);
        var count = Math.Min((int)((layer.Attack + layer.Decay) * Rate), samples.Length - start);
        var filter = new SweptFilter(layer.Filter, layer.Resonance);
        Span<double> phases = stackalloc double[layer.Partials.Count];

        for (var i = 0; i < count; i++)
        {
            var time = i / (float)Rate;
            var part = i / (float)count;
            var frequency = Slide(layer.Frequency, layer.FrequencyEnd, part);
            // 0 during the attack, then up to 1 at the end of the decay.
            var falling = Math.Max(0, time - layer.Attack) / layer.Decay;

            float value = 0;
            if (layer.Shape == SoundShape.Noise) value = random.NextSingle() * 2 - 1;
            else
                for (var p = 0; p < phases.Length; p++)
                {
                    // Summed step by step, since a phase computed from the time would jump while
                    // the frequency slides.
                    phases[p] += frequency * layer.Partials[p] / Rate;
                    // Partials start at 1, 0.4, 0.25 and so on. With the envelope below, the
                    // second falls 1.8 times as fast as the first.
                    value += MathF.Sin((float)(phases[p] - Math.Floor(phases[p])) * MathF.Tau) / (1 + p * 1.5f) * MathF.Exp(-SixtyDecibels * falling * p * 0.8f);
                }

            value = filter.Next(value, Slide(layer.Cutoff, layer.CutoffEnd, part));
            samples[start + i] += value * layer.Volume
                * Math.Min(1, time / Math.Max(layer.Attack, 1e-5f)) * MathF.Exp(-SixtyDecibels * falling);
        }
    }

    /// <summary>
    /// Slides by equal ratios, as pitch is heard: halfway from 400 to 100 is 200.
    /// </summary>
    private static float Slide(float from, float to, float part) => to <= 0 ? from : from * MathF.Pow(to / from, part);

    /// <summary>Echoes at lengths without a common divisor melt into a short reverberation.</summary>
    private static void AddRoom(float[] samples, float amount)
    {
        var dry = (float[])samples.Clone();
        foreach (var delay in (ReadOnlySpan<int>)[1433, 1601, 1867, 2053])
        {
            var echo = new float[samples.Length];
            float dull = 0;
            for (var i = delay; i < samples.Length; i++)
            {
                // Each round trip loses height and treble. The factor 0.72 must stay below 1, or
                // the echo would never die away.
                dull += (echo[i - delay] - dull) * 0.6f;
                echo[i] = dry[i - delay] + dull * 0.72f;
                samples[i] += echo[i] * amount * 0.25f;
            }
        }
    }

    private static void FadeOut(float[] samples, int count)
    {
        count = Math.Min(count, samples.Length);
        for (var i = 0; i < count; i++) samples[^(i + 1)] *= i / (float)count;
    }

    /// <summary>A state variable filter, which stays stable while its frequency moves.</summary>
    private struct SweptFilter(SoundFilter kind, float resonance)
    {
        private float lowState, bandState;

        public float Next(float input, float cutoff)
        {
            if (kind == SoundFilter.None) return input;
            // The tangent grows without bound towards half the sample rate, so the cutoff ends at
            // 21600 Hz.
            var g = MathF.Tan(MathF.PI * Math.Clamp(cutoff, 20, Rate * 0.45f) / Rate);
            var damping = 1 / Math.Max(resonance, 0.1f);
            var high = (input - (damping + g) * bandState - lowState) / (1 + g * (g + damping));
            var band = bandState + g * high;
            var low = lowState + g * band;
            bandState = band + g * high;
            lowState = low + g * band;
            return kind switch { SoundFilter.LowPass => low, SoundFilter.HighPass => high, _ => band * damping };
        }
    }
}
