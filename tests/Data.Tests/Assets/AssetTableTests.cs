/// <summary>
/// Checks the table of asset files: asset paths and load paths are each free of repeats, and short
/// lines expand to sorted full paths. In the expansion Foods comes first though written last, 08-10
/// keeps its leading zero, and "wall 1.png" precedes "wall.png" because a space sorts before a
/// point. ToLoadPath turns only the last point into an underscore.
/// </summary>
public sealed class AssetTableTests
{
    [Fact]
    public void Every_file_has_paths_of_its_own()
    {
        var targets = new AssetTargetInfo().GetAssetBundleTargets();
        Assert.Distinct(targets.Select(target => target.AssetPath));
        Assert.Distinct(targets.Select(target => target.LoadPath));
        Assert.All(targets, target => Assert.StartsWith("Assets/AssetBundle/", target.AssetPath));
    }

    [Fact]
    public void A_line_stands_for_many_files_and_a_folders_own_come_before_its_subfolders() => Assert.Equal(
        [
            "Foods/food_08.png", "Foods/food_09.png", "Foods/food_10.png", "Foods/food_12.png", "Foods/list.txt",
            "Rooms/1/wall 1.png", "Rooms/1/wall.png", "Rooms/1/Big/wall.png", "Rooms/1/small/wall.png", "Rooms/10/wall 1.png", "Rooms/10/wall.png",
        ],
        AssetTargetInfo.Expand("""
            Rooms/1/small/: wall.png
            Rooms/1/Big/: wall.png
            Rooms/{id}/ for id = 1, 10: wall.png; wall 1.png
            Foods/: list.txt; food_{n}.png (n = 08-10, 12)
            """));

    [Fact]
    public void Only_the_last_point_of_a_name_changes() =>
        Assert.Equal("Restaurant/CookingEffect/CookingEffect.atlas_txt", AssetTargetInfo.ToLoadPath("Restaurant/CookingEffect/CookingEffect.atlas.txt"));
}
