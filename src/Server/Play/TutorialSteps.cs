using Server.Storage;

namespace Server.Play;

/// <summary>
/// The steps of the tutorial. A restart plays a step from its first command, so each step's start is kept and
/// put back.
/// </summary>
static class TutorialSteps
{
    const int LastLevel = 3;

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
            : new() { TutorialStepId = step, TutorialNextStepId = RulesDefine.TutorialEndStep };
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
        else if (Tutorial.IsPuzzle(session.Param.TutorialStep) && player.Tutorial.IsPuzzleEnded) session.GoOn();
        else session.PutBack(player.Tutorial);
    }

    /// <summary>Brings a new player to a step by carrying out those before it.</summary>
    public static void GoTo(this Session session, int step)
    {
        session.SupplyRestaurants();
        session.KeepStart();
        while (session.Param.TutorialStep < step)
        {
            session.CarryOut(session.Param.TutorialStep);
            session.GoOn();
        }
    }

    static void CarryOut(this Session session, int step)
    {
        switch (step)
        {
            case Tutorial.Step.TUTORIAL_PUZZLE_A or Tutorial.Step.TUTORIAL_PUZZLE_B:
                session.EndStage(Tutorial.StageOf(step), isClear: true, new(0, true, false, false), isFeverFinish: false);
                break;
            case Tutorial.Step.TUTORIAL_RESTAURANT_ORDER_B:
                session.ServeAll();
                session.BeginSpecial(RulesDefine.TutorialCountry);
                break;
            case Tutorial.Step.TUTORIAL_RESTAURANT_SPECIAL_ORDER_B:
                session.ServeAll();
                break;
            case Tutorial.Step.TUTORIAL_RESTAURANT_EXTEND:
                session.EndSpecial(RulesDefine.TutorialCountry);
                break;
            case Tutorial.Step.UserName:
                session.State.GcUser!.Name = Texts.NewName;
                break;
            case Tutorial.Step.BirthMonth:
                session.Param.BirthDate = Dates.Write(new DateTime(2000, 1, 1));
                break;
        }
    }

    /// <summary>Cooks and serves every dish that is ordered.</summary>
    static void ServeAll(this Session session)
    {
        const int country = RulesDefine.TutorialCountry;
        foreach (var order in session.State.FindUserMissions(country).Where(order => order.IsOpen).ToArray())
        {
            foreach (var dish in session.Database.MissionAchievementSettingMasterTable.FindByMissionId(order.MissionId).GetDishes())
            {
                session.BeginDish(country, order.MissionId, dish.Number);
                OrderSteps.ShortenDishForFree(session, country, order.MissionId, dish.Number);
                OrderSteps.FinishDish(session, country, order.MissionId, dish.Number);
                session.EndDish(country, order.MissionId, dish.Number);
            }
        }
    }

    static bool IsDone(this Session session, int step) => step switch
    {
        Tutorial.Step.TUTORIAL_PUZZLE_A or Tutorial.Step.TUTORIAL_PUZZLE_B => session.Player.Tutorial is { IsPuzzleEnded: true },
        Tutorial.Step.TUTORIAL_RESTAURANT_SPECIAL_ORDER_B => session.IsSpecialEaten(),
        Tutorial.Step.TUTORIAL_RESTAURANT_EXTEND => session.State.FindUserRestaurant(RulesDefine.TutorialCountry) is { CountryLevel: > 1 },
        Tutorial.Step.UserName => session.State.GcUser!.Name is { Length: > 0 },
        Tutorial.Step.BirthMonth => session.Param.BirthDate is { Length: > 0 },
        _ => true,
    };

    static bool IsSpecialEaten(this Session session)
    {
        var database = session.Database;
        return session.State.FindUserMissions(RulesDefine.TutorialCountry).Any(order =>
            database.MissionKeyMasterTable.IsExistsMissionId(order.MissionId)
            && database.MissionAchievementSettingMasterTable.TryFindByMissionId(order.MissionId, out var dishes)
            && RestaurantRules.IsComplete(order, dishes));
    }

    static void GoOn(this Session session)
    {
        var param = session.Param;
        if (param.TutorialStep == Tutorial.Step.TUTORIAL_RESTAURANT_INTRODUCTION_B) session.PassTime();
        param.TutorialStep = session.Present().TutorialNextStepId;
        if (param.IsTutorial)
        {
            session.KeepStart();
            return;
        }

        session.Player.Tutorial = null;
        param.Stamina = Math.Max(param.Stamina, RulesDefine.USER_STAMINA_MAX);
        var state = session.State;
        state.SuMission = state.SuMission.Without(order => order.CountryId == RulesDefine.TutorialCountry);
        state.SuRestaurantCooking = state.SuRestaurantCooking.Without(dish => dish.CountryId == RulesDefine.TutorialCountry);
    }

    /// <summary>The story tells of good days: the house has grown once more.</summary>
    static void PassTime(this Session session)
    {
        while (session.State.FindUserRestaurant(RulesDefine.TutorialCountry) is { CountryLevel: < LastLevel }) session.Expand(RulesDefine.TutorialCountry);
    }

    static void KeepStart(this Session session)
    {
        var state = session.State;
        session.Player.Tutorial = new TutorialStart
        {
            Restaurant = state.FindUserRestaurant(RulesDefine.TutorialCountry),
            Missions = [.. state.FindUserMissions(RulesDefine.TutorialCountry)],
            Cookings = state.FindUserRestaurantCookings(RulesDefine.TutorialCountry),
            Staff = Array.FindAll(state.SuRestaurantCharacter!, staff => staff.CountryId == RulesDefine.TutorialCountry),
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
        state.SuMission = [.. state.SuMission.Without(order => order.CountryId == RulesDefine.TutorialCountry), .. start.Missions];
        state.SuRestaurantCooking = [.. state.SuRestaurantCooking.Without(dish => dish.CountryId == RulesDefine.TutorialCountry), .. start.Cookings];
        state.SuRestaurantCharacter =
        [
            .. state.SuRestaurantCharacter.Without(staff => staff.CountryId == RulesDefine.TutorialCountry),
            .. start.Staff,
        ];
        (state.SuFood, state.SuItem, state.SuStage, state.SuStageProgress) = (start.Foods, start.Items, start.Stages, start.Progress);
        (session.Player.SpecialBegun, session.Player.SpecialEnded) = (start.SpecialBegun, start.SpecialEnded);
        session.Player.Play = null;
    }
}
