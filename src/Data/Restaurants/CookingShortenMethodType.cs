namespace Data;

/// <summary>How a dish is finished at once.</summary>
public enum CookingShortenMethodType
{
    Donuts = 1,
    ADS,
}
