/*
 * Plays a synthesised chime into a world of its own and judges the mixed samples by loudness and
 * zero crossings, so that no ear is needed. xUnit builds the class anew for each test, and the
 * constructor waits for the samples of the shared chime before a test body runs. Each call to Hear
 * moves the mix on, so the order of the calls is the timeline.
 */
namespace Calyra.Engine.Tests;

public class SoundTests
{
    private const int Rate = 48000;

    private static readonly Sound Chime = new("chime", new SoundRecipe(
        new SoundLayer(SoundShape.Sine) { Frequency = 880, Decay = 0.4f, Volume = 0.5f }));

    private readonly World world = new(new ManualClock());
    private readonly SoundSource source;

    public SoundTests()
    {
        source = world.Root.Add<SoundSource>();
        Chime.Prepare();
        // Samples can still be null right after Prepare; the minute is only an upper limit, as the
        // wait ends once they are there.
        SpinWait.SpinUntil(() => Chime.Samples is not null, 60_000);
    }

    private float[] Hear(float seconds)
    {
        var samples = new float[(int)(seconds * Rate)];
        world.Sound.Mix(samples);
        return samples;
    }

    /// <summary>
    /// A sine rises through zero once a cycle, so 880 Hz heard for 0.1 s gives about 88, and 176 at
    /// double pitch.
    /// </summary>
    private static int Crossings(float[] samples) => samples.Zip(samples.Skip(1)).Count(pair => pair.First < 0 && pair.Second >= 0);

    [Fact]
    public void ARecipeSoundsAtItsPitchAndDiesAway()
    {
        world.Sound.HasDevice = true;
        source.Play(Chime);
        var first = Hear(0.1f);
        var later = Hear(0.1f);
        Assert.InRange(Crossings(first), 86, 90);
        Assert.True(first.Max() > 0.2f && later.Max() < first.Max() / 2);
        Hear(0.5f);
        Assert.True(world.Sound.IsSilent);

        source.Pitch = 2;
        source.Play(Chime);
        Assert.InRange(Crossings(Hear(0.1f)), 172, 180);
    }

    [Fact]
    public void SoundsOverlapUntilAllAreStopped()
    {
        world.Sound.HasDevice = true;
        source.Play(Chime);
        var one = Hear(0.01f).Max();
        source.Stop();
        Hear(0.02f);
        Assert.True(world.Sound.IsSilent);

        source.Play(Chime);
        source.Play(Chime);
        // Due at 0.025 s, which is just when the 0.01 s and 0.015 s heard below are over, so the
        // last stretch has three chimes in it.
        source.Play(Chime, delay: 0.025f);
        Assert.InRange(Hear(0.01f).Max(), one * 1.5f, one * 2.1f);
        Hear(0.015f);
        Assert.InRange(Hear(0.01f).Max(), one * 1.8f, one * 2.6f);
    }

    [Fact]
    public void WithoutADeviceNothingWaitsToBePlayed()
    {
        var played = new List<string>();
        world.Sound.Started += sound => played.Add(sound.Name);
        source.Play(Chime);
        Assert.Equal(["chime"], played);
        Assert.True(world.Sound.IsSilent);
    }

    [Theory]
    [InlineData(SoundFilter.LowPass, 8000, 300)]
    [InlineData(SoundFilter.HighPass, 300, 8000)]
    [InlineData(SoundFilter.BandPass, 100, 12000)]
    public void NoiseThroughASweptFilterStaysWithinBounds(SoundFilter filter, float from, float to)
    {
        var samples = SoundSynthesis.Render(new SoundRecipe(new SoundLayer(SoundShape.Noise)
        {
            Filter = filter, Cutoff = from, CutoffEnd = to, Resonance = 6, Decay = 0.2f, Delay = 0.05f,
        })
        { Room = 0.5f });
        Assert.All(samples, sample => Assert.InRange(sample, -1, 1));
        Assert.True(samples.Max() > 0.02f);
        // At 48000 samples a second the delay of 0.05 s lasts 2400 samples, so the first 2000 lie
        // well inside it.
        Assert.All(samples.Take(2000), sample => Assert.Equal(0, sample));
        Assert.Equal(0, samples[^1]);
    }
}
