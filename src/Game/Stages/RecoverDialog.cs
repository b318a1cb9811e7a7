using App;
using Utility;

namespace StageSelect;

/// <summary>Tells what a refill has given: hearts, or time in the puzzle.</summary>
public sealed class RecoverDialog : DialogBase
{
    public enum RecoverType { Stamina, Time }

    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text detailText = null!;
    [Wired] Text previousText = null!;
    [Wired] Text resultText = null!;
    [Wired] Text previousCurrencyText = null!;
    [Wired] Text resultCurrencyText = null!;
    [Wired] Image recoverIconImage = null!;
    [Wired] CustomButton closeButton = null!;

    Action? closeCallback;

    /// <summary>The pictures of the kinds, in their order.</summary>
    [Setting] public Sprite[] IconList { get; set; } = [];

    public static RecoverDialog Provide() => DialogManager.Instance.Provide<RecoverDialog>("StageSelect/RecoverDialog");

    /// <param name="callback">Decides what follows; the dialog does not close by itself.</param>
    public void SetData(RecoverType recoverType, int previousValue, int resultValue, int previousCurrency, int resultCurrency, Action callback)
    {
        closeCallback = callback;
        recoverIconImage.Sprite = IconList[(int)recoverType];
        var isTime = recoverType == RecoverType.Time;
        dialogTitle.SetTitleText(isTime ? StringDefine.Puzzle.DIALOG_TITLE_TIME_RECOVER : StringDefine.Puzzle.DIALOG_TITLE_STAMINA_RECOVER);
        detailText.Value = string.Format(
            isTime ? StringDefine.Puzzle.DIALOG_MESSAGE_TIME_RECOVER : StringDefine.Puzzle.DIALOG_MESSAGE_STAMINA_RECOVER, resultValue - previousValue);
        previousText.Value = Write(previousValue);
        resultText.Value = Write(resultValue);
        previousCurrencyText.Value = $"{previousCurrency}";
        resultCurrencyText.Value = $"{resultCurrency}";

        string Write(int value) => isTime ? UtilDateTime.GetTotalMSDateFormat(TimeSpan.FromSeconds(value)) : $"{value}";
    }

    protected override void OnCreate()
    {
        AndroidBackKeyEvent = Close;
        closeButton.OnClick(Close);
    }

    void Close() => closeCallback?.Invoke();
}
