namespace Calyra.Solitaire;

/// <summary>Revenue is counted apart for these, and never converted.</summary>
public enum AdCurrency { Dollar, Euro, Other }

public static class AdCurrencies
{
    public static AdCurrency Of(string? currencyCode) => currencyCode?.ToLowerInvariant() switch
    {
        "usd" => AdCurrency.Dollar,
        "eur" => AdCurrency.Euro,
        _ => AdCurrency.Other,
    };
}
