using Apis.Tutorial;
using App;
using Restaurants;
using Rules;
using Server.Storage;
using Utility;

namespace Server.Play;

/// <summary>
/// The steps of the tutorial. A restart plays a step from its first command, so each step's start is kept and
/// put back.
/// </summary>
static class TutorialSteps
{
    const int FirstPuzzle = 20;
    const int SecondPuzzle = 50;
    const int SpecialOrder = 60;
    const int Expansion = 70;
    const int Name = 100;
    const int BirthMonth = 110;

    public static bool IsPuzzle(int step) => step is FirstPuzzle or SecondPuzzle;

    public static StepData Present(this Session session)
    {
        var step = session.Param.TutorialStep;
        return session.Database.TutorialStepMasterTable.TryFindByTutorialStepId(step, out var row)
            ? new()
            {
                TutorialStepId = row.TutorialStepId,
                TutorialNextStepId = row.TutorialNextStepId,
                FrontTutorialActionId = row.FrontTutorialActionId,
            }
            : new() { TutorialStepId = step, TutorialNextStepId = Common.TutorialEndStep };
    }

    /// <summary>Goes on if the client holds the present step and its work is done; else nothing happens.</summary>
    public static void MoveOn(this Session session, int step)
    {
        if (session.Param.IsTutorial && step == session.Param.TutorialStep && session.IsDone(step)) session.GoOn();
    }

    /// <summary>Puts the present step back to its start. A puzzle that was ended is not played, and rewarded, again.</summary>
    public static void Resume(this Session session)
    {
        if (!session.Param.IsTutorial) return;

        var player = session.Player;
        if (player.Tutorial is null) session.KeepStart();
        else if (IsPuzzle(session.Param.TutorialStep) && player.Tutorial.IsPuzzleEnded) session.GoOn();
        else session.PutBack(player.Tutorial);
    }

    static bool IsDone(this Session session, int step) => step switch
    {
        FirstPuzzle or SecondPuzzle => session.Player.Tutorial is { IsPuzzleEnded: true },
        SpecialOrder => session.IsSpecialEaten(),
        Expansion => session.State.FindUserRestaurant(Common.TutorialCountry) is { CountryLevel: > 1 },
        Name => session.State.GcUser!.Name is { Length: > 0 },
        BirthMonth => session.Param.BirthDate is { Length: > 0 },
        _ => true,
    };

    static bool IsSpecialEaten(this Session session)
    {
        var database = session.Database;
        return session.State.FindUserMissions(Common.TutorialCountry).Any(order =>
            database.MissionKeyMasterTable.IsExistsMissionId(order.MissionId)
            && database.MissionAchievementSettingMasterTable.TryFindByMissionId(order.MissionId, out var dishes)
            && RestaurantRules.IsComplete(order, dishes));
    }

    static void GoOn(this Session session)
    {
        var param = session.Param;
        param.TutorialStep = session.Present().TutorialNextStepId;
        if (param.IsTutorial)
        {
            session.KeepStart();
            return;
        }

        session.Player.Tutorial = null;
        (param.Stamina, param.StaminaLastUpdatedAt) = (Common.USER_STAMINA_MAX, Dates.Write(session.Now));
        var state = session.State;
        state.SuMission = state.SuMission.Without(order => order.CountryId == Common.TutorialCountry);
        state.SuRestaurantCooking = state.SuRestaurantCooking.Without(dish => dish.CountryId == Common.TutorialCountry);
    }

    static void KeepStart(this Session session)
    {
        var state = session.State;
        session.Player.Tutorial = new TutorialStart
        {
            Restaurant = state.FindUserRestaurant(Common.TutorialCountry),
            Missions = [.. state.FindUserMissions(Common.TutorialCountry)],
            Cookings = state.FindUserRestaurantCookings(Common.TutorialCountry),
            Staff = Array.FindAll(state.SuRestaurantCharacter!, staff => staff.CountryId == Common.TutorialCountry),
            Foods = state.SuFood!,
            Items = state.SuItem!,
            Stages = state.SuStage!,
            Progress = state.SuStageProgress!,
            SpecialBegun = session.Player.SpecialBegun,
            SpecialEnded = session.Player.SpecialEnded,
        };
    }

    static void PutBack(this Session session, TutorialStart start)
    {
        var state = session.State;
        if (start.Restaurant is not null) session.SetRestaurant(start.Restaurant);
        state.SuMission = [.. state.SuMission.Without(order => order.CountryId == Common.TutorialCountry), .. start.Missions];
        state.SuRestaurantCooking = [.. state.SuRestaurantCooking.Without(dish => dish.CountryId == Common.TutorialCountry), .. start.Cookings];
        state.SuRestaurantCharacter =
        [
            .. state.SuRestaurantCharacter.Without(staff => staff.CountryId == Common.TutorialCountry),
            .. start.Staff,
        ];
        (state.SuFood, state.SuItem, state.SuStage, state.SuStageProgress) = (start.Foods, start.Items, start.Stages, start.Progress);
        (session.Player.SpecialBegun, session.Player.SpecialEnded) = (start.SpecialBegun, start.SpecialEnded);
        session.Player.Play = null;
    }
}
