using SkiaSharp;
using Studio.Build;
using Studio.Drawing;

namespace Studio.Recipes.Pages;

/// <summary>
/// What the shop sells, by what is inside: boosters in baskets and boxes, crystals in growing heaps, sets in a present, and
/// subscriptions before a calendar.
/// </summary>
sealed class Goods : IRecipeBook
{
    const string Basket = "1f9fa", Carton = "1f4e6", Gift = "1f381", Calendar = "1f4c5", Crystal = "1f48e", Heart = "2764-fe0f";

    readonly ILookup<int, (int Type, int Id, int Count)>
        items = Contents("ShopRewardMaster", "shop_item_id", "reward_object_type", "reward_object_id", "reward_quantity"),
        sets = Contents("ShopSpecialRewardMaster", "shop_special_id", "reward_object_type", "reward_object_id", "reward_quantity"),
        daily = Contents("ShopSubscriptionObjectMaster", "shop_subscription_id", "process_object_type", "process_object_id", "process_quantity");

    readonly Dictionary<int, int> packs = Things.MasterRows("ShopStoneMaster").ToDictionary(row => row.Int("shop_stone_id") % 1000, row => row.Int("stone_purchase"));
    readonly Dictionary<int, string> foods = Things.Rows("foods").ToDictionary(row => row.Int("id"), row => row["art"]);

    public IEnumerable<Recipe> Recipes() => AssetPlan.Addresses.Where(path => path.StartsWith("Shops/large_")).Select(path =>
    {
        var words = Path.GetFileNameWithoutExtension(path).Split('_');
        var id = int.Parse(words[2]);
        return new Recipe(path, 128, 128, canvas =>
        {
            switch ((ObjectType)int.Parse(words[1]))
            {
                case ObjectType.Shop_Item: Boosters(canvas, items[id].First()); break;
                case ObjectType.Shop_Stone: Crystals(canvas, packs[id % 1000], isSpecial: id % 1000 > 200); break;
                default:
                    if (daily.Contains(id)) Subscription(canvas, daily[id].First());
                    else Set(canvas, [.. sets[id]]);
                    break;
            }
        });
    });

    static ILookup<int, (int, int, int)> Contents(string table, string owner, string type, string id, string count) =>
        Things.MasterRows(table).ToLookup(row => row.Int(owner), row => (row.Int(type), row.Int(id), row.Int(count)));

    /// <summary>One stands for all of them; the basket beside it means five, the box more. A magnifier's handle stays in sight.</summary>
    void Boosters(SKCanvas canvas, (int Type, int Id, int Count) content)
    {
        var side = content.Id == RulesDefine.ITEM_HINT_ID ? -1 : 1;
        Thing(canvas, content, 64 - side * 8, 54, 1.05f, 0);
        canvas.Art(content.Count > 5 ? Carton : Basket, 64 + side * 30, 96, 60, 56);
    }

    /// <summary>A heap that grows with the pack; the great ones come in a basket and in a box.</summary>
    static void Crystals(SKCanvas canvas, int crystals, bool isSpecial)
    {
        var holder = crystals switch { >= 300 => Carton, >= 150 => Basket, _ => null };
        var (size, rows) = crystals switch
        {
            < 20 => (104f, (int[])[1]),
            < 50 => (64f, [2, 1]),
            < 100 => (52f, [3, 2]),
            < 150 => (50f, [3, 2, 1]),
            _ => (48f, [3, 2]),
        };
        float step = size * 0.72f, bottom = holder is null ? 64 + (rows.Length - 1) * step * 0.42f : 54;
        for (var row = rows.Length - 1; row >= 0; row--)
            for (var i = 0; i < rows[row]; i++)
                canvas.Art(Crystal, 64 + (i - (rows[row] - 1) / 2f) * step, bottom - row * step * 0.78f, size, size * 0.9f, (i * 37 + row * 11) % 20 - 10);
        if (holder is not null) canvas.Art(holder, 64, 88, 112, 76);
        if (isSpecial) canvas.Art(Gift, 96, 94, 54, 54);
    }

    void Subscription(SKCanvas canvas, (int Type, int Id, int Count) content)
    {
        canvas.Standing(Calendar, 54, 58, 96, 96);
        Thing(canvas, content, 90, 88, 0.8f, 8);
    }

    void Set(SKCanvas canvas, (int Type, int Id, int Count)[] contents)
    {
        for (var i = contents.Length - 1; i >= 0; i--)
        {
            var share = contents.Length == 1 ? 0 : i / (contents.Length - 1f) * 2 - 1;
            Thing(canvas, contents[i], 64 + share * 34, 34 + MathF.Abs(share) * 8, contents.Length > 3 ? 0.5f : 0.62f, share * 14);
        }
        canvas.Standing(Gift, 64, 84, 80, 80);
    }

    void Thing(SKCanvas canvas, (int Type, int Id, int Count) content, float x, float y, float scale, float turn) => canvas.At(x, y, scale, turn, () =>
    {
        switch ((ObjectType)content.Type, content.Id)
        {
            case (ObjectType.Item, RulesDefine.ITEM_SWAP_ID): canvas.At(0, 0, 1.15f, 0, () => Signs.Swap(canvas)); break;
            case (ObjectType.Item, RulesDefine.ITEM_SHUFFLE_ID): canvas.At(0, 0, 1.15f, 0, () => Signs.Shuffle(canvas)); break;
            case (ObjectType.Item, RulesDefine.ITEM_HINT_ID): canvas.Art("1f50d", 0, 0, 84, 84); break;
            case (ObjectType.Item, _): canvas.Art("1f425", 0, 0, 84, 84); break;
            case (ObjectType.Food, var food): canvas.Art(foods[food], 0, 0, 84, 84); break;
            case (ObjectType.Stamina, _): canvas.Art(Heart, 0, 0, 84, 84); break;
            default: canvas.Art(Crystal, 0, 0, 84, 84); break;
        }
    });
}
