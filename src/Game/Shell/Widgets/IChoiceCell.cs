namespace Game;

/// <summary>One of several things that stand side by side.</summary>
public interface IChoiceCell<T> where T : class
{
    /// <param name="item">Null leaves the place empty.</param>
    void SetData(T? item, ImageLoader imageLoader, Action<T> choose);
}
