namespace Calyra.Solitaire;

/// <summary>Hears where the install came from. Each text is a JSON object or an error.</summary>
public interface IConversionListener
{
    void onConversionDataSuccess(string conversionData);
    void onConversionDataFail(string error);
    void onAppOpenAttribution(string attributionData);
    void onAppOpenAttributionFailure(string error);
}

/// <summary>Tells which campaign brought an install, and what that install earned.</summary>
public interface IAttribution
{
    bool IsReady { get; }
    void Start(IConversionListener listener);
    void StartAdRevenue();
    void LogEvent(string name, params (string Name, object? Value)[] values);
    void LogAdRevenue(string monetizationNetwork, int mediationNetwork, double revenue, string currencyCode, params (string Name, object? Value)[] parameters);
}

public sealed class LocalAttribution(Outbox outbox) : IAttribution
{
    public bool IsReady { get; set; } = true;

    /// <summary>What the service would know of this install; nothing on a desktop.</summary>
    public string? ConversionData { get; set; }
    public IReadOnlyList<string> Sent => outbox.Lines;

    public void Start(IConversionListener listener)
    {
        if (ConversionData is { } data) listener.onConversionDataSuccess(data);
    }

    public void StartAdRevenue() { }

    public void LogEvent(string name, params (string Name, object? Value)[] values) => outbox.Add(("event", name), ("values", values));

    public void LogAdRevenue(string monetizationNetwork, int mediationNetwork, double revenue, string currencyCode, params (string Name, object? Value)[] parameters) =>
        outbox.Add(("ad_revenue", revenue), ("currency", currencyCode), ("monetization_network", monetizationNetwork),
            ("mediation_network", mediationNetwork), ("values", parameters));
}
