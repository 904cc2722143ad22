namespace Calyra.Engine;

/// <summary>A sound effect: rendered once on a worker, at the latest when it is first played.</summary>
public sealed class Sound(string name, SoundRecipe recipe)
{
    private volatile float[]? samples;
    private int isRequested;

    public string Name => name;

    /// <summary>Null until rendered.</summary>
    internal float[]? Samples => samples;

    /// <summary>Has the samples made ahead, so that the first play is on time.</summary>
    public void Prepare()
    {
        if (Interlocked.Exchange(ref isRequested, 1) == 0) Task.Run(() => samples = SoundSynthesis.Render(recipe));
    }

    public override string ToString() => name;
}
