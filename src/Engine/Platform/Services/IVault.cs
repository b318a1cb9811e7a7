namespace Engine;

/// <summary>Secret texts by name, for this user only.</summary>
public interface IVault
{
    string? Get(string name);
    void Set(string name, string? secret);
}
