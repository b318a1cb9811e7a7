using Engine;

public sealed class ProfileTests : HomeTest
{
    [Fact]
    public void Open_courses_count_and_a_player_without_records_stands_before_the_first_stage()
    {
        var masters = DatabaseManager.Instance.Current.ToImmutableBuilder()
            .ReplaceAll<CountryMaster>([
                new() { CountryId = 2, CountryType = 1 }, new() { CountryId = 3, CountryType = 1 }, new() { CountryId = 4, CountryType = 1, StartAt = "2099-01-01 00:00:00" },
                new() { CountryId = 101, CountryType = 2 }])
            .ReplaceAll(((int[])[2, 2, 3, 4, 101]).Select((country, i) => new StageMaster { StageId = i + 1, CountryId = country }))
            .Build();
        UserStage[] played = [new() { StageId = 1 }, new() { StageId = 2 }, new() { StageId = 5 }];
        Assert.Equal(
            [new(1, 3, 1, 2), new(0, 3, 0, 2), new(2, 3, 1, 2)],
            ((UserStage[]?[])[null, [], played]).Select(stages => ProfileProgress.Of(masters, stages, new(2026, 4, 1))));
    }

    [Fact]
    public void A_refused_name_leaves_the_question_open()
    {
        Player.GcUser = new() { Name = "こむぎ" };
        Server["user/name"] = () => ScriptedServer.Refusal<UserNameResponse>(ErrorCodeDefine.User.RegistrationFailure);
        Open("Profile");
        Press("nameChangeButton");
        Assert.False(Driver.Find<CustomButton>("okButton").Interactable);
        Driver.Type("だめ");
        Press("okButton");
        Press("OK");
        Assert.IsType<NameInputDialog>(Dialogs.CurrentShowDialog);

        Server["user/name"] = () => ScriptedServer.Good(new UserNameResponse { UserData = new() { GcUser = new() { Name = "もなか" } } });
        Press("okButton");
        Assert.Equal((false, "もなか"), (Dialogs.IsOpen, Driver.Find<Text>("userNameText").Value));
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void The_club_shows_the_link_or_its_id_and_tells_of_its_end_until_that_is_answered(int status, bool showsId)
    {
        Server["fan_club"] = () => ScriptedServer.Good(new FanClubResponse { Action = new() { IsFanClubCancel = 1, GcFanClub = new() { CooperateId = "link", Status = status } } });
        Open("FanClub");
        Driver.Run(seconds: 1);
        Assert.Equal((showsId, !showsId), (Driver.Shows("beforeObject"), Driver.Shows("afterObject")));
        Assert.True(UtilPreferences.Instance.GetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, false));
        Press("OK");
        Assert.False(UtilPreferences.Instance.GetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, false));
    }
}
