namespace Gallery;

/// <summary>Shows that an access is under way.</summary>
public interface IAccessLoader
{
    void Show();

    /// <param name="progress">0 to 1.</param>
    void UpdateProgress(float progress);
    void Hide();
}
