namespace Gallery;

/// <summary>Keeps one dialog of each class.</summary>
public sealed class DialogManager : Singleton<DialogManager>
{
    readonly Dictionary<Type, IDialog> dialogs = [];

    public IDialog? CurrentShowDialog => dialogs.Values.FirstOrDefault(static dialog => dialog.IsShow);

    public bool IsShow => CurrentShowDialog is not null;

    /// <returns>False when its class has a dialog already.</returns>
    public bool Add(IDialog dialog) => dialogs.TryAdd(dialog.GetType(), dialog);

    /// <returns>False when its class has none, or another one.</returns>
    public bool Remove(IDialog dialog) => dialogs.GetValueOrDefault(dialog.GetType()) == dialog && dialogs.Remove(dialog.GetType());

    public T? GetDialog<T>() where T : class, IDialog => dialogs.GetValueOrDefault(typeof(T)) as T;

    public void HideAll()
    {
        foreach (var dialog in dialogs.Values.ToArray()) dialog.Hide();
    }

    public void OnAndroidBackKey() => CurrentShowDialog?.Hide();
}
