namespace Game;

/// <summary>Asks for the year and the month of birth.</summary>
public sealed class BirthdayInputDialog : DialogBase
{
    const int MIN_YEAR = 1900;

    /// <summary>1990.</summary>
    const int YEAR_INIT_VALUE = 90;

    [Wired] DropDown yearDropdown = null!;
    [Wired] DropDown monthDropdown = null!;
    [Wired] Text yearPlaceHolder = null!;
    [Wired] Text monthPlaceHolder = null!;
    [Wired] CustomButton editButton = null!;
    [Wired] Node cautionTextObject = null!;

    Func<DateTime, Task<bool>> send = null!;
    bool isSelectYear, isSelectMonth;

    DateTime CurrentBirthday => new(MIN_YEAR + yearDropdown.Value, 1 + monthDropdown.Value, 1);

    /// <summary>Ends when the month has been taken.</summary>
    /// <param name="send">Hands the first day of the month to the server; false leaves the dialog open.</param>
    public static Task Ask(Func<DateTime, Task<bool>> send) => DialogManager.Instance.ShowDialog<BirthdayInputDialog>(
        "Tutorial/Prefabs/Dialog/BirthdayInputDialog", dialog => dialog.send = send);

    /// <summary>There is nothing behind the question to go back to.</summary>
    public override void AndroidBackKey() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        yearDropdown.Options = [.. Enumerable.Range(MIN_YEAR, UtilDateTime.Now.Year - MIN_YEAR + 1).Select(year => $"{year}")];
        (yearDropdown.Value, monthDropdown.Value) = (YEAR_INIT_VALUE, 0);
        yearDropdown.AddSounds();
        monthDropdown.AddSounds();
        yearDropdown.Pointer.Clicked.Subscribe(_ => Touch(ref isSelectYear)).AddTo(this);
        monthDropdown.Pointer.Clicked.Subscribe(_ => Touch(ref isSelectMonth)).AddTo(this);
        yearDropdown.Changed.Merge(monthDropdown.Changed).Subscribe(_ => Show()).AddTo(this);
        editButton.OnClick(Send);
        Show();
    }

    /// <summary>Whoever opens a list has seen what it is set to.</summary>
    void Touch(ref bool isSelected)
    {
        isSelected = true;
        Show();
    }

    async Task Send()
    {
        if (await send(CurrentBirthday)) Hide();
    }

    void Show()
    {
        (yearPlaceHolder.Node.Visible, monthPlaceHolder.Node.Visible) = (!isSelectYear, !isSelectMonth);
        (yearDropdown.Caption!.Node.Visible, monthDropdown.Caption!.Node.Visible) = (isSelectYear, isSelectMonth);
        var isInputError = CurrentBirthday > UtilDateTime.Now;
        cautionTextObject.Visible = isInputError;
        editButton.Interactable = isSelectYear && isSelectMonth && !isInputError;
    }
}
