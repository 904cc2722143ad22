namespace Calyra.Solitaire;

/// <param name="Code">The service's own number.</param>
public sealed record AdError(string Code, string? Message);

/// <summary>What an advertisement earned.</summary>
/// <param name="Micros">Millionths of the currency unit.</param>
public sealed record AdValue(long Micros, string Currency, string Precision);

/// <summary>An advertisement service. It may call back from any thread.</summary>
public interface IAdSdk
{
    /// <param name="completed">With what each network said that takes part: nothing when it is ready.</param>
    /// <exception cref="Exception">It can't start.</exception>
    void Start(bool mayBePersonal, Action<IReadOnlyDictionary<string, string?>> completed);

    /// <param name="volume">From 0 to 1.</param>
    void SetVolume(float volume);

    /// <summary>The player has left the program, or is back.</summary>
    void SetPaused(bool isPaused);

    /// <param name="completed">With an advertisement, or with what went wrong.</param>
    void Load(AdType adType, string adUnitId, Action<IAd?, AdError?> completed);

    /// <param name="completed">With null when the banner is there.</param>
    IBanner LoadBanner(string adUnitId, BannerAdMode place, Action<AdError?> completed);
}

/// <summary>What is known of each advertisement that was delivered.</summary>
public interface IAdInfo
{
    string ResponseId { get; }

    /// <summary>Who delivered it.</summary>
    string Network { get; }
    string SourceId { get; }

    /// <summary>Null when the service doesn't know.</summary>
    AdValue? Value { get; }

    event Action? Paid;
}

/// <summary>Fills the window, once.</summary>
public interface IAd : IAdInfo
{
    bool CanBeShown { get; }

    event Action? Opened;
    event Action? Earned;
    event Action? Closed;
    event Action<AdError?>? FailedToShow;

    void Show();
    void Destroy();
}

/// <summary>Takes a strip of the window, from its loading until it is destroyed.</summary>
public interface IBanner : IAdInfo
{
    /// <summary>In pixels.</summary>
    int Height { get; }

    void Show();
    void Hide();
    void Destroy();
}
