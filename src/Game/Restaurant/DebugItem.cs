namespace Game;

/// <summary>One person of the <see cref="CharacterDebugView"/>.</summary>
public sealed class DebugItem : Component
{
    [Wired] Text characterID = null!;
    [Wired] Text taskType = null!;

    public void SetText(string character, string task) => (characterID.Value, taskType.Value) = (character, task);
}
