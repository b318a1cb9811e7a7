/*
 * Ties one DebugOption to the controls of its row; controls that are null are passed over. A tap
 * or a finished edit acts on the option first and then calls back, whereupon DebugView refreshes
 * all rows, since one change may show in others.
 */
namespace Engine;

/// <summary>A row of the debug panel.</summary>
sealed class DebugLine : Component
{
    [Wired] Text caption = null!;
    [Wired("value")] Text? shown;
    [Wired] Button? lessButton;
    [Wired] Button? moreButton;
    [Wired] TextField? field;
    [Wired] Button? offButton;
    [Wired] Button? onButton;

    DebugOption option = null!;

    public void Show(DebugOption option, Action changed)
    {
        this.option = option;
        caption.Value = option.Caption;
        if (option.IsAction) Get<Button>()!.Clicked.Add(() => Do(option.Call));
        lessButton?.Clicked.Add(() => Do(() => option.Change(-1)));
        moreButton?.Clicked.Add(() => Do(() => option.Change(1)));
        // Both buttons flip the value, and Refresh shows just the one that fits it.
        offButton?.Clicked.Add(() => Do(() => option.Change(1)));
        onButton?.Clicked.Add(() => Do(() => option.Change(1)));
        field?.EndEdit.Subscribe(text => Do(() => option.Text = text)).AddTo(this);
        if (lessButton is not null && moreButton is not null) lessButton.Node.Visible = moreButton.Node.Visible = option.CanChange;
        Refresh();

        void Do(Action action)
        {
            action();
            changed();
        }
    }

    /// <summary>
    /// A method has no value to read, so the row of an action must have none of these controls. The
    /// right side of ?. runs only where the button exists.
    /// </summary>
    public void Refresh()
    {
        if (shown is not null) shown.Value = option.Text;
        if (field is not null) field.Value = option.Text;
        offButton?.Node.Visible = !option.IsOn;
        onButton?.Node.Visible = option.IsOn;
    }
}
