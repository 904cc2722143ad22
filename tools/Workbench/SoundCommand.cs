/*
 * Renders the sounds found in the public static fields of SoundEffects to 16-bit mono WAV files.
 * Run plays them one at a time through a single mixer; Listen pulls samples until that mixer is
 * silent, so one effect has ended before the next starts, and Write stores what was heard.
 */
using System.Reflection;
using Calyra.Engine;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>Every sound effect as the mixer gives it out, in a file to listen to and to measure.</summary>
public sealed class SoundCommand : ICommand
{
    private const int Rate = 48000;

    public string Name => "sound";
    public string Usage => "--out FOLDER   all effects as WAV files";

    public int Run(string[] arguments)
    {
        var folder = new CommandOptions(arguments).Need("out");
        Directory.CreateDirectory(folder);
        var world = new World();
        world.Sound.HasDevice = true;
        var source = world.Root.Add<SoundSource>();
        // A field may hold one sound or a collection of them; both end up in one flat sequence.
        var effects = typeof(SoundEffects).GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => field.GetValue(null))
            .SelectMany(value => value as IEnumerable<Sound> ?? [(Sound)value!]);
        foreach (var effect in effects)
        {
            source.Play(effect);
            Write(Path.Combine(folder, effect.Name.Replace(' ', '-') + ".wav"), Listen(world.Sound));
        }
        return 0;
    }

    private static List<float> Listen(SoundMixer mixer)
    {
        var heard = new List<float>();
        // 48000 / 100 = 480 samples, a hundredth of a second.
        var buffer = new float[Rate / 100];
        while (!mixer.IsSilent)
        {
            mixer.Mix(buffer);
            // Empty buffers are dropped only until the first sound, so pauses within an effect
            // keep their length.
            if (heard.Count > 0 || buffer.Any(sample => sample != 0)) heard.AddRange(buffer);
            else Thread.Sleep(1);
        }
        return heard;
    }

    private static void Write(string path, List<float> samples)
    {
        using var file = new BinaryWriter(File.Create(path));
        var bytes = samples.Count * sizeof(short);
        file.Write("RIFF"u8);
        // The size counts what follows this field: 4 bytes for WAVE, 24 for the format chunk, 8
        // for the data chunk's header, then the samples.
        file.Write(36 + bytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)1);
        file.Write(Rate);
        file.Write(Rate * sizeof(short));
        file.Write((short)sizeof(short));
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(bytes);
        // Full scale 1.0 becomes 32767; fractions are cut off, so 0.5 becomes 16383.
        foreach (var sample in samples) file.Write((short)(sample * short.MaxValue));
    }
}
