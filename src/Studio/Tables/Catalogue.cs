/*
 * Turns the three tables of things into master rows, each kept with the line it came from. Foods
 * go first, because recipes name their foods and the ids are looked up among the food rows already
 * added. Dishes then give one row for themselves and one for each ingredient, while items and
 * tokens share a table and are told apart by their type. Bad lines are reported to the workspace's
 * problems, and the work goes on.
 */
using Studio.Build;

namespace Studio.Tables;

/// <summary>Foods, dishes with their recipes, items and tokens: one line of <c>things/</c> each.</summary>
static class Catalogue
{
    public static void AddTo(MasterRows rows, Workspace workspace)
    {
        foreach (var line in workspace.Table("things/foods.csv").Rows)
            rows.Add(line.Origin, new FoodMaster
            {
                FoodId = line.Int("id"),
                Name = line["name"],
                Description = line["text"],
                GroupId = line.Int("group"),
                CountryId = line.Int("country"),
                StartAt = Always.From,
                EndAt = Always.Until,
            });
        // A lookup allows two foods of one name and answers an unknown name with an empty group,
        // so both cases reach the check in AddDish instead of throwing here.
        var foods = rows.Get<FoodMaster>().ToLookup(food => food.Name, food => food.FoodId);
        foreach (var line in workspace.Table("things/dishes.csv").Rows) AddDish(rows, workspace, line, foods);
        foreach (var line in workspace.Table("things/items.csv").Rows) AddItem(rows, workspace, line);
    }

    static void AddDish(MasterRows rows, Workspace workspace, TableRow line, ILookup<string?, int> foods)
    {
        var id = line.Int("id");
        rows.Add(line.Origin, new CookingMaster
        {
            CookingId = id,
            Name = line["name"],
            Description = line["text"],
            Time = line.Int("seconds"),
            Category = 1,
        });
        // A recipe "a*2 b" gives a row with Quantity 2 for a and one with Quantity 1 for b. A name
        // that fits no food, or more than one, is reported and left out, but the dish and its
        // other ingredients stay.
        foreach (var (name, count) in Amounts.Read(line["recipe"], " "))
            if (foods[name].Count() != 1) workspace.Problems.Add(line.Origin, $"{name} in the recipe is no food");
            else rows.Add(line.Origin, new CookingRecipeMaster { CookingId = id, FoodId = foods[name].Single(), Quantity = count });
    }

    static void AddItem(MasterRows rows, Workspace workspace, TableRow line)
    {
        // The type column only picks the kind of row; the Type written into it comes from the kind
        // column.
        switch ((ObjectType)line.Int("type"))
        {
            case ObjectType.Item:
                rows.Add(line.Origin, new ItemMaster
                {
                    ItemId = line.Int("id"),
                    Name = line["name"],
                    Description = line["text"],
                    Type = line.Int("kind"),
                    StartAt = Always.From,
                    EndAt = Always.Until,
                });
                break;
            case ObjectType.Token:
                rows.Add(line.Origin, new TokenMaster
                {
                    TokenId = line.Int("id"),
                    Type = line.Int("kind"),
                    EventId = line.Int("event"),
                    Name = line["name"],
                    Description = line["text"],
                    StartAt = Always.From,
                    EndAt = Always.Until,
                });
                break;
            default:
                workspace.Problems.Add(line.Origin, "an item is of type 4, a token of type 11");
                break;
        }
    }
}
