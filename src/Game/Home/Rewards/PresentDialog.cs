namespace Game;

/// <summary>The present box: leafs through it and takes out one present or a page of them.</summary>
public sealed class PresentDialog : DialogBase
{
    [Wired] Text pageText = null!;
    [Wired] CustomButton sortButton = null!;
    [Wired] CustomButton previousButton = null!;
    [Wired] CustomButton nextButton = null!;
    [Wired] CustomButton okButton = null!;
    [Wired] Node changePageObjects = null!;
    [Wired] Node noPresent = null!;
    [Wired] PresentListScrollerController presentListScrollerController = null!;

    PresentBox box = null!;

    /// <summary>Answers whether presents are left; null when the box could not be fetched, of which the player has been told.</summary>
    public static async Task<bool?> Ask(PresentBox box)
    {
        if (!await box.Load()) return null;
        await DialogManager.Instance.ShowDialog<PresentDialog>("Home/Prefabs/Dialog/PresentDialog", dialog =>
        {
            dialog.box = box;
            dialog.ShowPage();
        });
        return box.Count > 0;
    }

    /// <summary>Names what could not be had, then the rest.</summary>
    public async Task Receive(params UserPresent[] wanted)
    {
        if (await box.Receive(wanted) is not { } receipt) return;
        if (receipt.Taken.Length > 0) SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_REWORD);
        await presentListScrollerController.HopOff([.. receipt.Taken, .. receipt.Expired]);
        ShowPage();
        if (receipt.Expired.Length > 0)
            await PresentListDialog.Ask(StringDefine.PRESENT_ITEM_TIMELIMIT_TITLE, StringDefine.PRESENT_ITEM_TIMELIMIT_MESSAGE, receipt.Expired);
        if (receipt.Refused.Length > 0)
            await PresentListDialog.Ask(StringDefine.PRESENT_ITEM_LIMIT_TITLE, StringDefine.PRESENT_ITEM_LIMIT_MESSAGE, receipt.Refused);
        await Prizes.Tell(receipt.Taken);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        previousButton.OnClick(() => Show(box.Turn(-1)));
        nextButton.OnClick(() => Show(box.Turn(1)));
        sortButton.OnClick(() => Show(box.Sort()));
        okButton.OnClick(() => Receive(box.Presents));
    }

    async Task Show(Task<bool> page)
    {
        if (await page) ShowPage();
    }

    void ShowPage()
    {
        var isEmpty = box.Presents.Length == 0;
        pageText.Value = $"{box.Page} / {box.PageCount}";
        pageText.Node.Visible = box.PageCount > 1;
        sortButton.SetText(box.IsNewestFirst ? StringDefine.PRESENT_SORT_NEW_TEXT : StringDefine.PRESENT_SORT_OLD_TEXT);
        previousButton.Node.Visible = box.Page > 1;
        nextButton.Node.Visible = box.Page < box.PageCount;
        okButton.Interactable = !isEmpty;
        changePageObjects.Visible = !isEmpty;
        noPresent.Visible = isEmpty;
        presentListScrollerController.SetPresentViewData(box.Presents, isLimitDisplay: true);
    }
}
