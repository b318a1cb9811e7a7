namespace Studio.Checks;

/// <summary>Rules of the content that the game relies on. Every class that implements this is found by itself.</summary>
public interface ICheck
{
    void Run(CheckContext context);
}
