namespace Data;

public static class BoolExtensions
{
    /// <summary>1 or 0: the form in which flags travel and are stored.</summary>
    public static int ToInt(this bool flag) => flag ? 1 : 0;
}
