using Server.Hosting;
using Server.Play;
using Server.Storage;

namespace Server.Handlers;

/// <summary>The tutorial: its steps, and its own forms of the ordinary requests.</summary>
[StayOnScreen]
public static class Tutorial
{
    public static TutorialFirstData Begin(Session session, TutorialFirstRequest request) => new() { StepData = session.Present() };

    public static TutorialStepData MoveOn(Session session, TutorialStepRequest request)
    {
        session.MoveOn(request.Step);
        return new() { StepData = session.Present() };
    }

    public static void SetName(Session session, TutorialUserNameRequest request) => session.SetName(request.Name);

    public static void SetAge(Session session, TutorialUserAgeRequest request) => session.SetBirthMonth(request.BirthYear, request.BirthMonth);

    public static void StartPuzzle(Session session, TutorialPuzzleGameStartRequest request)
    {
        var step = session.Param.TutorialStep;
        var isWon = session.Player.Tutorial is { IsPuzzleEnded: true };
        if (isWon || !Data.Tutorial.IsPuzzle(step) || request.StageId != Data.Tutorial.StageOf(step)) throw Refusal.NotFound();
        session.OpenPlay(new() { Kind = PlayKind.Tutorial, StageId = request.StageId });
    }

    public static TutorialPuzzleGameEndData EndPuzzle(Session session, TutorialPuzzleGameEndRequest request)
    {
        if (!Data.Tutorial.IsPuzzle(session.Param.TutorialStep)) throw Refusal.NotFound();

        var result = StageScores.Read(request);
        var play = session.ClosePlay(PlayKind.Tutorial);
        var (stage, isFirst) = session.EndStage(play.StageId, request.IsClear.ToBool(), result, request.IsComboFeverFinish.ToBool());
        if (request.IsClear.ToBool()) session.Player.Tutorial = session.Player.Tutorial! with { IsPuzzleEnded = true };
        return new TutorialPuzzleGameEndData { IsFirstClear = isFirst.ToInt() }.Showing(stage);
    }

    public static void BeginSpecial(Session session, TutorialMissionStartRequest request) =>
        session.BeginSpecial(Check(session, request.CountryId));

    public static void EndSpecial(Session session, TutorialMissionEndRequest request) => session.EndSpecial(Check(session, request.CountryId));

    public static void BeginDish(Session session, TutorialMissionCookingStartRequest request) =>
        session.BeginDish(Check(session, request.CountryId), request.MissionId, request.CookingNumber);

    public static void FinishDish(Session session, TutorialMissionCookingFinishRequest request) =>
        OrderSteps.FinishDish(session, Check(session, request.CountryId), request.MissionId, request.CookingNumber);

    public static void EndDish(Session session, TutorialMissionCookingEndRequest request) =>
        session.EndDish(Check(session, request.CountryId), request.MissionId, request.CookingNumber);

    public static void ShortenDish(Session session, TutorialMissionCookingShortenRequest request) =>
        OrderSteps.ShortenDishForFree(session, Check(session, request.CountryId), request.MissionId, request.CookingNumber);

    static int Check(Session session, int countryId) =>
        session.Param.IsTutorial && countryId == RulesDefine.TutorialCountry ? countryId : throw Refusal.NotFound();
}
