namespace Game;

/// <summary>Asks the player what to do after a failed download.</summary>
public interface IDownloadHelper
{
    /// <summary>True: try again.</summary>
    /// <param name="isDiskFull">The network is not to blame.</param>
    Task<bool> ShowRetryDialog(bool isDiskFull);
}
