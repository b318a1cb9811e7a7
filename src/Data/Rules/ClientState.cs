using Database;
using Networks;
using Utility;

namespace App;

/// <summary>What exists once in a client process: its clock, its master data and its copy of the player state.</summary>
public static class ClientState
{
    /// <summary>Starts everything anew, on the given clock of the device.</summary>
    public static void Begin(TimeProvider device)
    {
        UtilDateTime.Begin(device);
        DatabaseManager.Begin();
        UserDataCache.Begin();
    }
}
