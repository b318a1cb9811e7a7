using Apis.CommonResponse;
using App;
using Server.Storage;
using Utility;

namespace Server.Play;

/// <summary>What a player begins with.</summary>
static class NewPlayer
{
    const int LeadCharacter = 100020001;

    public static PlayerDocument Create(Session session)
    {
        var state = new UserData();
        state.Init(Database.MemoryDatabase.Empty, session.Now, session.Random);
        if (!session.Settings.HasTutorial) state.SuUserParam!.TutorialStep = Common.TutorialEndStep;
        state.SuUserParam!.StaminaLastUpdatedAt = Dates.Write(session.Now);
        state.SuCharacter = [.. state.SuCharacter!, new() { CharacterId = LeadCharacter }];
        state.SuRestaurant = [new() { CountryId = Common.DEFAULT_COUNTRY, CountryLevel = 1 }];
        if (session.Settings.HasTutorial)
            state.SuRestaurant = [.. state.SuRestaurant, new() { CountryId = Common.TutorialCountry, CountryLevel = 1 }];
        state.SuRestaurantCooking = [];
        state.SuRestaurantCharacter = [];
        state.SuStageProgress = [];
        state.SuSubscription = [];
        state.SuCostumeEquip = [];
        state.SuToken = [];
        return new PlayerDocument { State = state, Day = Dates.Write(session.Now.Date) };
    }
}
