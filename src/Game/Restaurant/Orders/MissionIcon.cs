namespace Game;

/// <summary>The card of a guest's order.</summary>
public sealed class MissionIcon : MissionIconBase
{
    [Wired] RegularMissionPerformer regularMissionPerformer = null!;
    [Wired] Text countText = null!;

    int moves;

    /// <summary>On its way in, along or out.</summary>
    public bool IsMoving => moves > 0;

    /// <summary>Where it stands in the row, or will stand.</summary>
    public Vector2 Place { get; private set; }

    public override void Refresh()
    {
        base.Refresh();
        countText.Value = $"{Mission.CookOrders.Count(dish => dish.Status == StatusType.CookingEnd)}/{Mission.CookOrders.Count}";
    }

    public void StandOn(Vector2 place) => Node.Position = Place = place;

    public Task Arise(Vector2 place) => Move(regularMissionPerformer.RunArising(Node, Place = place));

    public Task Slide(Vector2 place) => Move(regularMissionPerformer.RunSliding(Node, Place = place));

    public async Task Leave()
    {
        await Move(regularMissionPerformer.RunLeaving(Node));
        Node.Destroy();
    }

    /// <summary>Cannot be tapped while it moves.</summary>
    async Task Move(Sequence motion)
    {
        moves++;
        Button.Interactable = false;
        await Wait.For(motion);
        moves--;
        Button.Interactable = !IsMoving;
    }
}
