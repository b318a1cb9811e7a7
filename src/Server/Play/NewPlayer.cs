using Server.Storage;

namespace Server.Play;

/// <summary>What a player begins with.</summary>
static class NewPlayer
{
    const int LeadCharacter = 100020001;

    public static PlayerRow Add(Session session, string nonce)
    {
        var player = session.Store.AddPlayer(nonce, Create(session), session.Now);
        if (session.Settings.FirstStep is not (Tutorial.Step.TUTORIAL_RESTAURANT_INTRODUCTION_A or Tutorial.Step.TUTORIAL_END))
        {
            session.Enter(player);
            session.GoTo(session.Settings.FirstStep);
        }

        return player;
    }

    static PlayerDocument Create(Session session)
    {
        var hasTutorial = session.Settings.FirstStep != Tutorial.Step.TUTORIAL_END;
        var state = new UserData();
        state.Init(MemoryDatabase.Empty, session.Now, session.Random);
        if (!hasTutorial) state.SuUserParam!.TutorialStep = Tutorial.Step.TUTORIAL_END;
        state.SuUserParam!.StaminaLastUpdatedAt = Dates.Write(session.Now);
        state.SuCharacter = [.. state.SuCharacter!, new() { CharacterId = LeadCharacter }];
        state.SuRestaurant = [new() { CountryId = RulesDefine.DEFAULT_COUNTRY, CountryLevel = 1 }];
        if (hasTutorial)
            state.SuRestaurant = [.. state.SuRestaurant, new() { CountryId = RulesDefine.TutorialCountry, CountryLevel = 1 }];
        state.SuRestaurantCooking = [];
        state.SuRestaurantCharacter = [];
        state.SuStageProgress = [];
        state.SuSubscription = [];
        state.SuCostumeEquip = [];
        state.SuToken = [];
        return new PlayerDocument { State = state, Day = Dates.Write(session.Now.Date) };
    }
}
