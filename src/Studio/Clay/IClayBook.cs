namespace Studio.Clay;

/// <summary>A family of clay pictures. Every class that implements this is found by itself.</summary>
public interface IClayBook
{
    IEnumerable<Firing> Firings();
}
