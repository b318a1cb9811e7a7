/*
 * Checks the screen on which a figure's character, skeleton, skin and animation are chosen from
 * lists. The test loads content and master data, makes one choice after another, and watches the
 * figure, the lists and the reference counter of the loaded assets.
 */
using Engine;

public sealed class ModelCheckTests : ShellTest
{
    /// <summary>
    /// One number for each skin image in the counter. [1, 1] means two skins, neither of them
    /// loaded twice.
    /// </summary>
    static IEnumerable<int> LoadsOfSkins => AssetReferenceCounter.Instance.Counter.Where(asset => asset.Key.EndsWith("skin_png")).Select(asset => asset.Value);

    Figure Figure => Driver.Find<Figure>("skeletonAnimation");

    [Fact]
    public void Each_choice_is_loaded_once_and_leaves_the_others_as_they_fit()
    {
        new AssetSource(Path.GetDirectoryName(Machine.ContentFolders[^1])!, IsPublished: false).Use();
        AssetManager.Instance.Initialize(() => new Progress(), "", 1);
        Driver.Finish(MasterManager.Instance.LoadMasterData());
        Open("ModelCheck");
        Choose("skinDropdown", 1);
        Driver.Tap("inversionButton");
        Assert.True(Figure.Flip);
        Assert.Equal([1, 1], LoadsOfSkins);

        Choose("skeletonTypeDropdown", 1);
        Choose("animationDropdown", 1);
        Assert.Equal(Options("animationDropdown")[1], Figure.Animation);
        // The last character has a single skeleton type, so index 1 of the former lists no longer
        // fits. Both lists go back to 0 and the mirroring is undone.
        Choose("characterDropdown", Options("characterDropdown").Length - 1);

        Assert.Equal(["Restaurant"], Options("skeletonTypeDropdown"));
        Assert.Equal((0, 0), (Driver.Find<DropDown>("skeletonTypeDropdown").Value, Driver.Find<DropDown>("animationDropdown").Value));
        Assert.False(Figure.Flip);
        Assert.Equal([1, 1, 1, 1], LoadsOfSkins);
    }

    string[] Options(string list) => Driver.Find<DropDown>(list).Options;

    /// <summary>
    /// Setting the value starts the loading, and the half second gives it time to finish.
    /// </summary>
    void Choose(string list, int value)
    {
        Driver.Find<DropDown>(list).Value = value;
        Driver.Run(seconds: 0.5f);
    }
}
