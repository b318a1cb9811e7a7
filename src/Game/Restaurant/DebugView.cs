namespace Restaurants;

/// <summary>Lists everybody on the floor, with what he is doing.</summary>
public sealed class DebugView : Component
{
    [Wired] Template<DebugItem> debugItem = null!;

    readonly List<DebugItem> debugItems = [];

    protected override void OnUpdate(float dt)
    {
        var characters = Above<RestaurantPresenter>()?.Model?.CharacterModelList ?? [];
        while (debugItems.Count < characters.Count) debugItems.Add(debugItem.Copy(Node));
        for (var i = 0; i < debugItems.Count; i++)
        {
            debugItems[i].Node.Visible = i < characters.Count;
            if (i < characters.Count) debugItems[i].SetText(characters[i].Name, Above<RestaurantPresenter>()!.Model!.GetTaskType(characters[i]) ?? "none");
        }
    }
}
