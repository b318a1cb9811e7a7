/*
 * Plays the tutorial through a TestClient against a server on TestWorld.Course, where the server's
 * first step puts a new player right at the step to be tested. One test walks from there to the
 * end: MoveOn asks to leave a step, Work does what the step demands, and Cook takes one order
 * through its cooking. The other pins down what is refused around a stage. Results are read from
 * the client's State, which follows each successful request.
 */
namespace Server.Tests;

public sealed class TutorialTests
{
    /// <summary>
    /// The ids follow the formulas in TestWorld: 99 * 1000 + 1 * 100 + 4 is the one normal order
    /// that Course leaves in this country, and 99 * 1000 is its key order.
    /// </summary>
    const int Country = 99, Order = 99104, Special = 99000;

    /// <summary>Each step waits for its work, and a program closed just before or after it changes nothing.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    [InlineData(40)]
    [InlineData(80)]
    [InlineData(110)]
    public async Task The_course_can_be_played_to_its_end_from_any_step(int firstStep)
    {
        await using var server = await TestServer.Start(TestWorld.Course, firstStep);
        var client = await server.NewPlayer();
        Assert.Equal(firstStep, client.State.SuUserParam!.TutorialStep);
        // The step table has ids in tens and numbers its actions from 1, so step 40 has action 5.
        Assert.Equal(1 + firstStep / 10, (await client.Ask(new TutorialFirstRequest())).Action!.StepData!.FrontTutorialActionId);
        // The pattern captures the step once per round, so it keeps the old number after MoveOn
        // has changed State.
        while (client.State.SuUserParam is { IsTutorial: true, TutorialStep: var step })
        {
            var hasWork = step is 20 or 50 or 60 or 70 or 100 or 110;
            // Moving on before the work is done must succeed as a request and yet leave the player
            // on the same step.
            if (hasWork) Assert.Equal(step, await MoveOn(client, step));
            await client.Ask(new HomeFirstRequest());
            await Work(client, step);
            if (step is 20 or 50) await client.Ask(new HomeFirstRequest());
            var next = await MoveOn(client, step);
            Assert.Equal(step == 110 ? 9999 : step + 10, next);
            // MoveOn builds a new request, so this isn't a repeat under the old retry token: the
            // outdated step number alone must not move the player further.
            Assert.Equal(next, await MoveOn(client, step));
        }

        Assert.Equal(5, client.State.SuUserParam!.Stamina);
        Assert.Equal(new() { CountryId = Country, CountryLevel = 3, Fund = 50 }, client.State.FindUserRestaurant(Country));
        // The results are the same for a start at 80 or 110, so a player who skips the stages must
        // have been given what they bring.
        Assert.Equal([10200001, 10200002], client.State.SuStage!.Select(stage => stage.StageId));
        // Two stages bring 6 rice each, and two orders of three dishes at 2 rice a dish use up the
        // 12.
        Assert.Equal(0, client.State.SuFood!.Single().Quantity);
        await client.Ask(new HomeFirstRequest());
        Assert.DoesNotContain(client.State.SuMission!, order => order.CountryId == Country);
    }

    [Fact]
    public async Task Only_the_stage_of_the_step_is_played_and_won_once()
    {
        await using var server = await TestServer.Start(TestWorld.Course, firstStep: 50);
        var client = await server.NewPlayer();
        // Step 50 belongs to stage 10200002, so the earlier stage is refused, and so are the
        // ordinary requests for playing and cooking.
        await client.Refused(new TutorialPuzzleGameStartRequest { CountryId = 2, StageId = 10200001 });
        await client.Refused(new PuzzleGameStartRequest { StageId = 10200001 });
        await client.Refused(new MissionCookingStartRequest { CountryId = 2, MissionId = client.State.FindUserMissions(2).First().MissionId, CookingNumber = 1 });
        // The loss comes first and must leave the stage open for another start; the win then
        // closes it. Sending the same end object twice repeats its retry token and must succeed
        // both times.
        foreach (var isClear in new[] { 0, 1 })
        {
            await client.Ask(new TutorialPuzzleGameStartRequest { CountryId = 2, StageId = 10200002 });
            var end = new TutorialPuzzleGameEndRequest { IsClear = isClear, Score = 10 };
            await client.Ask(end);
            await client.Ask(end);
        }

        await client.Refused(new TutorialPuzzleGameStartRequest { CountryId = 2, StageId = 10200002 });
    }

    /// <summary>
    /// Returns the step the player is on afterwards, which is the old one if the server didn't let
    /// them move on.
    /// </summary>
    static async Task<int> MoveOn(TestClient client, int step)
    {
        await client.Ask(new TutorialStepRequest { Step = step });
        return client.State.SuUserParam!.TutorialStep;
    }

    static async Task Work(TestClient client, int step)
    {
        switch (step)
        {
            case 20 or 50:
                await client.Ask(new TutorialPuzzleGameStartRequest { CountryId = 2, StageId = Tutorial.StageOf(step) });
                await client.Ask(new TutorialPuzzleGameEndRequest { IsClear = 1, Score = 10 });
                break;
            case 30:
                await Cook(client, Order);
                await client.Ask(new HomeFirstRequest());
                // After a fetch, the same order goes through all four cooking requests again; they
                // must succeed and leave no order open.
                await Cook(client, Order);
                Assert.DoesNotContain(client.State.FindUserMissions(Country), order => order.IsOpen);
                await client.Ask(new TutorialMissionStartRequest { CountryId = Country });
                break;
            case 60:
                await Cook(client, Special);
                break;
            case 70:
                await client.Ask(new TutorialMissionEndRequest { CountryId = Country });
                break;
            case 100:
                await client.Ask(new TutorialUserNameRequest { Name = "ぺろ" });
                break;
            case 110:
                await client.Ask(new TutorialUserAgeRequest { BirthYear = 1990, BirthMonth = 5 });
                break;
        }
    }

    static async Task Cook(TestClient client, int order)
    {
        // The requests have to come in this order. Shortening stands for the wait, since the dish
        // has a cooking time of 100 and the test clock doesn't move by itself.
        await client.Ask(new TutorialMissionCookingStartRequest { CountryId = Country, MissionId = order, CookingNumber = 1 });
        await client.Ask(new TutorialMissionCookingShortenRequest { CountryId = Country, MissionId = order, CookingNumber = 1 });
        await client.Ask(new TutorialMissionCookingFinishRequest { CountryId = Country, MissionId = order, CookingNumber = 1 });
        await client.Ask(new TutorialMissionCookingEndRequest { CountryId = Country, MissionId = order, CookingNumber = 1 });
    }
}
