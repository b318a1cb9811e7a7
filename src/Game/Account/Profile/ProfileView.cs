namespace Game;

/// <summary>Name, partner, belongings and progress of the player.</summary>
public sealed class ProfileView : Component
{
    [Wired] CostumeIcon costumeIcon = null!;
    [Wired] Text userNameText = null!;
    [Wired] Text userIdText = null!;
    [Wired] Text starText = null!;
    [Wired] Text stonePurchaseText = null!;
    [Wired] Text stoneFreeText = null!;
    [Wired] Text stageCountText = null!;
    [Wired] Text courseCountText = null!;
    [Wired] ProfileItemScrollerController profileItemScrollViewController = null!;

    readonly ImageLoader profileImageLoader = new();

    public string UserId => userIdText.Value;

    static UserData Player => UserDataCache.Instance.UserData;

    public void Initialize()
    {
        ShowName();
        ShowCharacter();
        userIdText.Value = UtilPreferences.Instance.GetString(PreferencesDefine.DISPLAY_USER_ID, "") ?? "";
        var param = Player.SuUserParam!;
        starText.Value = param.Star.ToStringThousandSeparator();
        stonePurchaseText.Value = param.StonePurchase.ToStringThousandSeparator();
        stoneFreeText.Value = param.StoneFree.ToStringThousandSeparator();

        var progress = ProfileProgress.Of(DatabaseManager.Instance.Current, Player.SuStage, UtilDateTime.Now);
        stageCountText.Value = $"{progress.PlayedStages.ToStringThousandSeparator()}/{progress.Stages.ToStringThousandSeparator()}";
        courseCountText.Value = $"{progress.PlayedCourses}/{progress.Courses}";
        profileItemScrollViewController.Initialize();
    }

    public void ShowName() => userNameText.Value = Player.GcUser?.Name ?? "";

    public void ShowCharacter()
    {
        if (DatabaseManager.Instance.CharacterMasterTable.TryFindByCharacterId(Player.SuUserParam!.CharacterId, out var character) && character.CostumeId != 0)
            costumeIcon.SetIconData(character.CostumeId, profileImageLoader);
    }
}
