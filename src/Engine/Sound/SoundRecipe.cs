namespace Calyra.Engine;

public enum SoundShape { Sine, Noise }

public enum SoundFilter { None, LowPass, HighPass, BandPass }

/// <summary>One voice of an effect: an oscillator or noise under an envelope, through a filter that may sweep.</summary>
/// <remarks>Times are seconds, frequencies hertz; a second value of 0 means "no slide".</remarks>
public sealed record SoundLayer(SoundShape Shape)
{
    public float Volume { get; init; } = 1;
    public float Delay { get; init; }
    public float Attack { get; init; } = 0.001f;

    /// <summary>Until the layer can't be heard any more (60 dB down).</summary>
    public float Decay { get; init; } = 0.1f;

    public float Frequency { get; init; } = 440;
    public float FrequencyEnd { get; init; }

    /// <summary>Multiples of the frequency that sound along, each weaker and shorter: bells 1, 2.76, 5.4; wood 1, 2.57, 4.9.</summary>
    public IReadOnlyList<float> Partials { get; init; } = [1];

    public SoundFilter Filter { get; init; }
    public float Cutoff { get; init; } = 1000;
    public float CutoffEnd { get; init; }
    public float Resonance { get; init; } = 0.7f;

    public float Length => Delay + Attack + Decay;
}

/// <summary>A sound effect described instead of recorded.</summary>
public sealed record SoundRecipe(params IReadOnlyList<SoundLayer> Layers)
{
    /// <summary>How much of a small room answers, 0 to 1.</summary>
    public float Room { get; init; }
}
