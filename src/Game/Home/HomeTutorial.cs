namespace Game;

/// <summary>Leads a newcomer through home and the hut behind it: nothing here reacts but what the arrow points at.</summary>
public sealed class HomeTutorial : Component, ITutorialAction
{
    const int ORDER_B_COMMAND_NUMBER_HEADER_COIN = 6, END_COMMAND_NUMBER_LAST = 8;

    /// <summary>So long the larger house is looked at.</summary>
    const float ExtendSeconds = 5;

    /// <summary>So long a card takes to its place.</summary>
    const float CardSeconds = 1;

    [Wired] HomeView homeView = null!;
    [Wired] Node puzzleButton = null!;
    [Wired] Node stageSelectButton = null!;
    [Wired] Header header = null!;

    RestaurantMain restaurant = null!;
    Action playMusic = null!;

    /// <summary>While a dish is done and Pellowind tells what happens next.</summary>
    IDisposable? hold;

    static int Step => UserDataCache.Instance.UserData.SuUserParam!.TutorialStep;

    /// <param name="playMusic">Home's own, which a story leaves silent.</param>
    public void Begin(RestaurantMain restaurant, Action playMusic)
    {
        (this.restaurant, this.playMusic) = (restaurant, playMusic);
        restaurant.OnTutorial.Subscribe(moment => GoOn(moment).Forget()).AddTo(this);
        restaurant.Tell().Forget();
        BeginStep().Forget();
    }

    IEnumerable<Node>? ITutorialAction.Targets(string name) => name switch
    {
        "Puzzle" => [puzzleButton],
        "StageSelect" => [stageSelectButton],
        "HeaderCoin" => [header.FrameCoin.Node],
        "HeaderMenu" => [header.MenuButton.Node],
        _ => restaurant.Orders.Targets(name),
    };

    public async Task Story(int storyId)
    {
        using var held = restaurant.Hold();
        await TalkManager.Play(storyId);
        playMusic();
    }

    async Task<bool> ITutorialAction.Ended()
    {
        var count = TutorialManager.Instance!.CurrentCommandCount;
        if (Step == Tutorial.Step.TUTORIAL_RESTAURANT_INTRODUCTION_A)
        {
            await NextStep();
            await GuestIsHere();
        }
        else if (Step == Tutorial.Step.TUTORIAL_RESTAURANT_END && count == END_COMMAND_NUMBER_LAST) await NextStep();
        else if (Step == Tutorial.Step.TUTORIAL_RESTAURANT_ORDER_B && count == ORDER_B_COMMAND_NUMBER_HEADER_COIN) hold?.Dispose();
        else if (Step == Tutorial.Step.TUTORIAL_RESTAURANT_INTRODUCTION_B)
        {
            await NextStep();
            await restaurant.TutorialReset();
        }
        return true;
    }

    async Task BeginStep()
    {
        if (Tutorial.IsPuzzle(Step)) await TutorialManager.BeginAnew();
        await GuestIsHere();
        TutorialManager.Instance?.NextCommand(this);
    }

    /// <summary>Nobody is spoken of before he sits and his card lies in its place.</summary>
    async Task GuestIsHere()
    {
        var card = Step switch
        {
            Tutorial.Step.TUTORIAL_RESTAURANT_ORDER_A => "MissionIcon",
            Tutorial.Step.TUTORIAL_RESTAURANT_SPECIAL_ORDER_A or Tutorial.Step.TUTORIAL_RESTAURANT_SPECIAL_ORDER_B
                or Tutorial.Step.TUTORIAL_RESTAURANT_EXTEND => "KeyMissionIcon",
            _ => null,
        };
        if (card is null) return;
        await Wait.Until(() => restaurant.Orders.Targets(card)!.Any(static node => node.IsShown));
        await Wait.Seconds(CardSeconds);
    }

    /// <summary>Each moment counts at its own step only: the next special order would push the course on.</summary>
    async Task GoOn(TutorialMoment moment)
    {
        switch (Step, moment)
        {
            case (Tutorial.Step.TUTORIAL_RESTAURANT_ORDER_B or Tutorial.Step.TUTORIAL_RESTAURANT_SPECIAL_ORDER_B, TutorialMoment.DishBegun):
                break;
            case (Tutorial.Step.TUTORIAL_RESTAURANT_ORDER_B, TutorialMoment.DishCooked):
                hold = restaurant.Hold();
                break;
            case (Tutorial.Step.TUTORIAL_RESTAURANT_ORDER_B, TutorialMoment.KeyMissionShown):
                await NextStep();
                break;
            case (Tutorial.Step.TUTORIAL_RESTAURANT_SPECIAL_ORDER_B, TutorialMoment.KeyMissionEaten):
                if (DatabaseManager.Instance.MissionKeyMasterTable.FindByCountryIdAndLevel(RulesDefine.TutorialCountry, 1) is { } order) await Story(order.EndStoryId);
                await NextStep();
                break;
            case (Tutorial.Step.TUTORIAL_RESTAURANT_EXTEND, TutorialMoment.Extended):
                await Wait.Seconds(ExtendSeconds);
                await NextStep();
                break;
            default:
                return;
        }
        TutorialManager.Instance!.NextCommand(this);
    }

    async Task NextStep()
    {
        await TutorialManager.Instance!.NextStep();
        homeView.ShowStage(Tutorial.StageOf(Step));
    }
}
