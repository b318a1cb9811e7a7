using System.Globalization;

namespace Game;

/// <summary>A stage: its number, its stars and what it gives.</summary>
public sealed class StageSelectButtonView : Component
{
    [Wired] Text stageText = null!;
    [Wired] Node notClearIcon = null!;
    [Wired] Node rewardRow = null!;
    [Wired] Node nextMark = null!;
    [Wired] Image partnerImage = null!;
    [Wired] CustomButton selectButton = null!;
    [Wired] Image[] stars = null!;
    [Wired] ItemIcon[] icons = null!;

    StageSelectData? stage;

    [Setting] public Sprite? CardCleared { get; set; }
    [Setting] public Sprite? CardNow { get; set; }
    [Setting] public Sprite? StarOn { get; set; }
    [Setting] public Sprite? StarOff { get; set; }
    [Setting] public Sprite? StarDisabled { get; set; }

    /// <summary>Null leaves the place empty.</summary>
    public void SetButtonData(StageSelectData? stage, ImageLoader imageLoader)
    {
        this.stage = stage;
        Node.Visible = stage is not null;
        if (stage is null) return;

        stageText.Value = stage.Index.ToString(CultureInfo.InvariantCulture);
        stageText.Color = Color.Parse(!stage.IsPlayable ? "#7FA6C3" : stage.IsCleared ? "#5A3A28" : "#F2684A");
        selectButton.Interactable = stage.IsPlayable;
        selectButton.Sprite = stage.IsCleared ? CardCleared : CardNow;
        notClearIcon.Visible = !stage.IsPlayable;
        rewardRow.Visible = stage.IsPlayable;
        nextMark.Visible = stage.IsPlayable && !stage.IsCleared;
        if (nextMark.Visible)
            imageLoader.CacheLoad(AssetDataLoad.Address(AssetAddress.TEXTURE_CHARACTER_PATH, UserDataCache.Instance.UserData.SuUserParam!.CharacterId), partnerImage);

        ReadOnlySpan<bool> won = [stage.Star1, stage.Star2, stage.Star3];
        for (var i = 0; i < stars.Length; i++) stars[i].Sprite = !stage.IsPlayable ? StarDisabled : won[i] ? StarOn : StarOff;

        var rewards = stage.IsPlayable ? DatabaseManager.Instance.StageRewardMasterTable.FindClearReward(stage.StageId) : [];
        for (var i = 0; i < icons.Length; i++)
        {
            icons[i].Node.Visible = i < rewards.Count;
            if (i < rewards.Count) icons[i].SetIconData(rewards[i].RewardObjectId, (ObjectType)rewards[i].RewardObjectType, imageLoader, isQuantity: false);
        }
    }

    protected override void OnCreate() => selectButton.OnClick(() => StageStartDialog.Ask(stage!.StageId, PuzzleGameType.Normal));
}
