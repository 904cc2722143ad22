namespace Calyra.Engine;

/// <summary>
/// Everything below its node comes and goes as a whole, over what lay there before: the second half of a double click isn't
/// meant for another layer than the first.
/// </summary>
public class PointerLayer : Component
{
    /// <summary>A click only hurries it, so it also takes those of a hand that clicks on.</summary>
    public bool PassesByItself { get; set; }

    /// <summary>It goes when it is answered. Whoever clicks on at the answer means nothing that lay below.</summary>
    public bool WantsAnswer { get; set; }

    /// <summary>When it came into sight.</summary>
    /// <seealso cref="World.PreciseTime"/>
    internal double Since { get; private set; }

    /// <summary>It stays, but all that it shows is another from now on.</summary>
    public void Renew() => Since = World!.PreciseTime;

    protected internal override void OnEnabled() => Renew();
}
