namespace Game;

/// <summary>The special order at the end of the row.</summary>
public sealed class KeyMissionIcon : MissionIconBase
{
    [Wired] Node canExtendIcon = null!;

    public override void Refresh()
    {
        base.Refresh();
        canExtendIcon.Visible = Mission.IsCookingEnd();
    }
}
