using static Data.AssetAddress;

namespace Game;

/// <summary>The special order is there: a board swings in and flies to where the order can be opened from now on.</summary>
public sealed class KeyMissionPerformer : Component
{
    const float Slant = 15, GoalScale = 0.3f;

    static readonly Vector2 Start = new(700, 150), Middle = new(0, 20);

    [Wired] Panel backGround = null!;
    [Wired] Node board = null!;
    [Wired] CostumeIcon guestIcon = null!;
    [Wired] Text nameText = null!;
    [Wired] Node character = null!;
    [Wired] Node radial = null!;

    /// <param name="arrived">The board has reached its goal.</param>
    public async Task Run(RestaurantMissionData mission, Node goal, Action arrived)
    {
        if (DatabaseManager.Instance.CharacterMasterTable.TryFindByCharacterId(mission.CharacterId, out var guest))
        {
            guestIcon.SetIconData(guest, mission.CountryId, CostumeType.Customer, new());
            nameText.Value = guest.Name ?? "";
        }
        radial.TurnBy(360, 7, Ease.Linear).Loop();
        board.Position = Start;
        board.Rotation = Slant;
        character.Alpha = 0;
        Sequence.On(this)
            .Wait(0.3f)
            .Do(Burst)
            .Then(character.FadeTo(0, 0.9f)).With(character.ScaleTo(2.5f, 0.9f));
        await Wait.For(Sequence.On(this)
            .Then(board.MoveTo(Middle, 0.4f, Ease.OutCubic)).With(board.TurnTo(0, 0.4f, Ease.OutCubic))
            .Wait(1.6f)
            .Then(board.MoveTo(goal.WorldPosition, 0.3f, Ease.InCubic, world: true)).With(board.TurnTo(-Slant, 0.3f, Ease.InCubic))
            .With(board.ScaleTo(GoalScale, 0.3f, Ease.InCubic)).With(board.FadeTo(0, 0.3f, Ease.InQuint)).With(backGround.Node.FadeTo(0, 0.3f)));
        arrived();
        await Wait.Seconds(0.6f);
    }

    void Burst()
    {
        SoundManager.Instance.PlaySE(SeName.SE_RESTAURANT_ORDER_OCCURRENCE);
        character.Alpha = 1;
    }
}
