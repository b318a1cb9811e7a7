using Server.Storage;

namespace Server.Play;

/// <summary>Puts a new player at the first step of the tutorial, or at the one that the settings name.</summary>
static class NewPlayer
{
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
        var state = UserData.OfNewPlayer(session.Now);
        if (session.Settings.FirstStep == Tutorial.Step.TUTORIAL_END) state.SuUserParam!.TutorialStep = Tutorial.Step.TUTORIAL_END;
        else state.SuRestaurant = [.. state.SuRestaurant!, new() { CountryId = RulesDefine.TutorialCountry, CountryLevel = 1 }];
        return new PlayerDocument { State = state, Day = Dates.Write(session.Now.Date) };
    }
}
