/*
 * Refreshes one text row per character on each update, reading the characters and their tasks from
 * the restaurant presenter above it.
 */
namespace Game;

/// <summary>Lists everybody on the floor, with what he is doing.</summary>
public sealed class CharacterDebugView : Component
{
    [Wired] Template<DebugItem> debugItem = null!;

    readonly List<DebugItem> debugItems = [];

    protected override void OnUpdate(float dt)
    {
        var model = Above<RestaurantPresenter>()?.Model;
        var characters = model?.CharacterModelList ?? [];
        while (debugItems.Count < characters.Count) debugItems.Add(debugItem.Copy(Node));
        // Rows are reused and never removed: with five rows and three characters, the last two are
        // hidden. Without a model all are hidden.
        for (var i = 0; i < debugItems.Count; i++)
        {
            debugItems[i].Node.Visible = i < characters.Count;
            if (i < characters.Count) debugItems[i].SetText(characters[i].Name, model!.Works.GetTaskType(characters[i]) ?? "none");
        }
    }
}
