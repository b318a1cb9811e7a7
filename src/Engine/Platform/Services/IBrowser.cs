namespace Engine;

/// <summary>Opens http and https addresses only.</summary>
public interface IBrowser
{
    bool Open(string address);
}
