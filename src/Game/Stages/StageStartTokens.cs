namespace Game;

/// <summary>The tokens that a run wins at least, and those that the player holds.</summary>
public sealed class StageStartTokens : Component
{
    [Wired] Text getToken = null!;
    [Wired] Text myToken = null!;
    [Wired] Image[] tokenImages = null!;

    public void Show(int tokenId, PuzzleStage stage, ImageLoader imageLoader)
    {
        getToken.Value = string.Format(StringDefine.ENDLESS_GET_TOKEN, stage.Boards.Min(board => board.Token).ToStringThousandSeparator());
        myToken.Value = UserDataCache.Instance.UserData.GetTokenCount(tokenId).ToStringThousandSeparator();
        foreach (var image in tokenImages) imageLoader.LoadTokenIcon(tokenId, image);
    }
}
