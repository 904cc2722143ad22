namespace Calyra.Engine;

/// <summary>What sends a layer away, and so what somebody means who clicks on at the same place.</summary>
public enum LayerExit
{
    /// <summary>Any click, or one beside it: he means what lay below.</summary>
    AnyClick,

    /// <summary>An arrow that all such layers have at one place: he means that of the next one, and nothing else.</summary>
    BackArrow,

    /// <summary>He means nothing more.</summary>
    Answer,
}

public interface ILayerExit
{
    LayerExit Exit { get; }
}

/// <summary>A part of a layer that sends it away in another manner than the rest, as a cross does.</summary>
public sealed class LayerDoor : Component, ILayerExit
{
    public LayerExit Exit { get; set; }
}

/// <summary>
/// Everything below its node comes and goes as a whole, over what lay there before: the second half of a double click isn't
/// meant for another layer than the first.
/// </summary>
public class PointerLayer : Component, ILayerExit
{
    public LayerExit Exit { get; set; }

    /// <summary>A click only hurries it, so it also takes those of a hand that clicks on.</summary>
    public bool PassesByItself { get; set; }

    /// <summary>What it offers can't be taken back: a hand that rests where it clicked last presses nothing here that it hasn't seen.</summary>
    public bool MustBeSeen { get; set; }

    /// <summary>When it came into sight.</summary>
    /// <seealso cref="World.PreciseTime"/>
    internal double Since { get; private set; }

    /// <summary>It stays, but all that it shows is another from now on.</summary>
    public void Renew() => Since = World!.PreciseTime;

    protected internal override void OnEnabled() => Renew();
}
