namespace Desktop;

/// <summary>Keeps the folder with all that belongs to the player to this program: one at a time may use it.</summary>
public sealed class ProfileHold : IDisposable
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    readonly FileStream hold;

    /// <exception cref="ProfileInUseException">Another program has it.</exception>
    /// <exception cref="UnauthorizedAccessException">Nothing can be written there.</exception>
    public ProfileHold(string folder)
    {
        // Whoever can read the file below can hold it too, and the game would never start.
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, OwnerOnly);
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
