namespace Game;

/// <summary>The list of endless courses, with what the player has earned there.</summary>
public sealed class EndlessStageSelectView : Component
{
    [Wired] EndlessStageSelectScrollerController courses = null!;
    [Wired] Text titleText = null!;
    [Wired] Text tokenCountText = null!;
    [Wired] Text detailText = null!;
    [Wired] Text footerText = null!;
    [Wired] Image tokenIconImage = null!;
    [Wired] Header header = null!;

    public async Task Initialize()
    {
        var token = DatabaseManager.Instance.TokenMasterTable.GetEndContentsTokenMaster();
        header.Initialize(Header.HeaderType.Event);
        titleText.Value = StringDefine.ENDLESS_TOP_TITLE;
        detailText.Value = StringDefine.ENDLESS_TOP_DETAIL;
        footerText.Value = StringDefine.ENDLESS_TOP_EXPLAIN;
        tokenCountText.Value = UserDataCache.Instance.UserData.GetTokenCount(token.TokenId).ToStringThousandSeparator();
        var icon = await AssetDataLoad.LoadTokenSmallIcon(token.TokenId).OrNothing();
        tokenIconImage.Sprite = icon;
        courses.Show(icon);
    }
}
