namespace Calyra.Engine;

/// <summary>Plays effects over each other, all at the source's one pitch.</summary>
public sealed class SoundSource : Component
{
    private volatile float pitch = 1;

    /// <summary>1 as described; 1.05946 a semitone up. Sounds already playing follow.</summary>
    public float Pitch { get => pitch; set => pitch = Math.Clamp(value, 0.05f, 20); }

    /// <param name="delay">Seconds until it begins.</param>
    public void Play(Sound sound, float delay = 0) => World?.Sound.Play(sound, this, delay);

    /// <summary>Cuts everything this source still plays.</summary>
    public void Stop() => World?.Sound.Stop(this);

    protected internal override void OnDestroyed() => Stop();
}
