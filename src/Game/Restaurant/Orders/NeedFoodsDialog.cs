using App;
using Database;
using Tutorials;
using Utility;

namespace Restaurants;

/// <summary>The foods that a dish takes, beside those that are there.</summary>
public sealed class NeedFoodsDialog : DialogBase, ITutorialAction
{
    [Wired] NeedFood[] needFoods = null!;

    readonly ImageLoader imageLoader = new();

    public static Task Ask(CookOrder order) => DialogManager.Instance.ShowDialog<NeedFoodsDialog>("Restaurant/Prefabs/Dialog/NeedFoodsDialog", dialog => dialog.SetData(order));

    IEnumerable<Node>? ITutorialAction.Targets(string name) => name == "Close" ? [Find<Node>("closeButton")!] : null;

    protected override void OnCreate()
    {
        base.OnCreate();
        this.AskForCommand();
    }

    void SetData(CookOrder order)
    {
        var recipe = DatabaseManager.Instance.CookingRecipeMasterTable.FindRangeByCookingId(order.CookingId).ToArray();
        for (var i = 0; i < needFoods.Length; i++)
            if (i < recipe.Length) needFoods[i].SetData(recipe[i].FoodId, recipe[i].Quantity * order.Count, imageLoader);
            else needFoods[i].SetEmpty();
    }
}
