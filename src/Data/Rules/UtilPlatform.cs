namespace Data;

/// <summary>The platform code that some requests carry.</summary>
public static class UtilPlatform
{
    public static int GetPlatformType() => 1;
}
