/*
 * Reports a finished refill by showing the value and the crystals before and after it. It changes
 * neither; the caller passes all four numbers. The kind chooses the icon, the words and how a
 * value is written, and Time values are in seconds.
 */
namespace Game;

/// <summary>Tells what a refill has given: hearts, or time in the puzzle.</summary>
public sealed class RecoverDialog : DialogBase
{
    /// <summary>
    /// The order matters, since the number of a kind is its index in IconList: Stamina takes the
    /// first picture and Time the second. A new kind needs its picture at the same position.
    /// </summary>
    public enum RecoverType { Stamina, Time }

    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text detailText = null!;
    [Wired] Text previousText = null!;
    [Wired] Text resultText = null!;
    [Wired] Balance balance = null!;
    [Wired] Image recoverIconImage = null!;

    /// <summary>The pictures of the kinds, in their order.</summary>
    [Setting] public Sprite[] IconList { get; set; } = [];

    /// <summary>Shows values and crystals as they were and as they are.</summary>
    public static Task Ask(RecoverType recoverType, int previousValue, int resultValue, int previousCurrency, int resultCurrency) =>
        DialogManager.Instance.ShowDialog<RecoverDialog>(
            "StageSelect/RecoverDialog", dialog => dialog.SetData(recoverType, previousValue, resultValue, previousCurrency, resultCurrency));

    void SetData(RecoverType recoverType, int previousValue, int resultValue, int previousCurrency, int resultCurrency)
    {
        recoverIconImage.Sprite = IconList[(int)recoverType];
        var isTime = recoverType == RecoverType.Time;
        dialogTitle.SetTitleText(isTime ? StringDefine.Puzzle.DIALOG_TITLE_TIME_RECOVER : StringDefine.Puzzle.DIALOG_TITLE_STAMINA_RECOVER);
        // The gain is worked out here, not passed in: from 2 to 5 hearts the message says 3. For
        // time it is a plain number of seconds, unlike the two values below.
        detailText.Value = string.Format(
            isTime ? StringDefine.Puzzle.DIALOG_MESSAGE_TIME_RECOVER : StringDefine.Puzzle.DIALOG_MESSAGE_STAMINA_RECOVER, resultValue - previousValue);
        previousText.Value = Write(previousValue);
        resultText.Value = Write(resultValue);
        balance.Show(previousCurrency, resultCurrency);

        // Time is turned from seconds into a TimeSpan for formatting, so 90 stands for one and a
        // half minutes; hearts are written as a bare number.
        string Write(int value) => isTime ? UtilDateTime.GetTotalMSDateFormat(TimeSpan.FromSeconds(value)) : $"{value}";
    }
}
