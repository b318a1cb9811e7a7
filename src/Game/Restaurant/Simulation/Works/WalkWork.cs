namespace Game;

/// <summary>Walks round the furniture to a cell. Where no way leads, he is put there.</summary>
public sealed class WalkWork(Cell cell, float? speed = null, bool isCarrying = false) : CharacterWorkBase
{
    Task<IReadOnlyList<Cell>?> search = null!;
    int corner;

    /// <summary>To the place from which something is done at a spot.</summary>
    public WalkWork(FurnitureActionReservation spot, float? speed = null, bool isCarrying = false) : this(spot.ActionPosition, speed, isCarrying) { }

    protected override bool Execute()
    {
        (Character.Pace, Character.Goal) = (speed ?? Character.Speed, cell);
        search = Model.FindRoute(Character.CurrentMassPosition, cell);
        return false;
    }

    internal override bool TaskUpdate(float dt)
    {
        if (!search.IsCompleted) return false;
        if (search.Status != TaskStatus.RanToCompletion || search.Result is not { Count: > 0 } route)
        {
            Log.Warning($"{Character} finds no way to {cell}.");
            Character.StandOn(cell);
            return true;
        }
        Step(route[corner], dt);
        if (Character.Position != FloorGeometry.ToWorld(route[corner]) || ++corner < route.Count) return false;
        Character.StandOn(cell);
        return true;
    }

    void Step(Cell target, float dt)
    {
        Turn(target);
        Character.Play(
            isCarrying ? RestaurantModelType.ServingFront : RestaurantModelType.WalkFront, isCarrying ? RestaurantModelType.ServingBack : RestaurantModelType.WalkBack);
        var way = FloorGeometry.ToWorld(target) - Character.Position;
        var step = Character.Pace * dt;
        float across = Math.Min(step, Math.Abs(way.X)), up = Math.Min(step, Math.Abs(way.Y));
        // The rows of the floor rise by half of their width.
        if (across > 0 && up > 0) up = Math.Min(up, step / 2);
        Character.Position += new Vector2(MathF.CopySign(across, way.X), MathF.CopySign(up, way.Y));
        Character.CurrentMassPosition = FloorGeometry.ToCell(Character.Position);
    }

    void Turn(Cell target)
    {
        var from = Character.CurrentMassPosition;
        if (target.X != from.X) Character.Direction = target.X < from.X ? Direction.SW : Direction.NE;
        else if (target.Y != from.Y) Character.Direction = target.Y < from.Y ? Direction.SE : Direction.NW;
    }
}
