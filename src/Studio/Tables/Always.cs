namespace Studio.Tables;

/// <summary>The period of things that never begin and never end: an empty end would count as over.</summary>
static class Always
{
    public const string From = "2020-01-01 00:00:00";
    public const string Until = "2099-12-31 23:59:59";
}
