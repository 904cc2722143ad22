namespace Calyra.Solitaire;

/// <summary>
/// What the advertisement service would deliver, kind by kind: each load takes the next answer, after the last the first
/// again. Without an answer none comes.
/// </summary>
public sealed record AdAnswers
{
    /// <summary>Why the service can't start.</summary>
    public string? Start { get; init; }

    /// <summary>Networks that take part, with what they say when they aren't ready.</summary>
    public Dictionary<string, string?> Networks { get; init; } = [];

    public IReadOnlyList<AdAnswer?> Interstitial { get; init; } = [];
    public IReadOnlyList<AdAnswer?> Rewarded { get; init; } = [];
    public IReadOnlyList<AdAnswer?> Banner { get; init; } = [];
}

public sealed record AdAnswer
{
    /// <summary>Seconds until it is loaded.</summary>
    public float After { get; init; } = 1;

    /// <summary>How long it lasts.</summary>
    public float Seconds { get; init; } = 5;

    /// <summary>Of a banner, in pixels.</summary>
    public int Height { get; init; } = 90;

    public string Network { get; init; } = "";
    public string Source { get; init; } = "";

    /// <summary>What it earns, in millionths.</summary>
    public long? Micros { get; init; }
    public string Currency { get; init; } = "USD";

    /// <summary>Why none comes, as "3, No fill".</summary>
    public string? Error { get; init; }

    /// <summary>Why it is refused when it should show.</summary>
    public string? ShowError { get; init; }

    /// <summary>The call itself fails.</summary>
    public string? Throws { get; init; }
}
