namespace Desktop;

/// <summary>Keeps the folder with all that belongs to the player to this program: one at a time may use it.</summary>
public sealed class ProfileHold : IDisposable
{
    readonly FileStream hold;

    /// <exception cref="ProfileInUseException">Another program has it.</exception>
    /// <exception cref="UnauthorizedAccessException">Nothing can be written there.</exception>
    public ProfileHold(string folder)
    {
        Directory.CreateDirectory(folder);
        try
        {
            hold = new(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException failure) when (Trouble.IsHeld(failure))
        {
            throw new ProfileInUseException(failure);
        }
    }

    /// <summary>The system lets go of the file by itself when the program is killed.</summary>
    public void Dispose() => hold.Dispose();
}
