using Engine;

public sealed class AddressTests : AssetTest
{
    /// <summary>One for each kind of address; those that the catalog lacks fail with it.</summary>
    public static TheoryData<Func<Task>, string> Loads => new()
    {
        { () => AssetDataLoad.LoadTileFood(10100001), "Puzzle/Tiles/tile_10100001_png" },
        { () => AssetDataLoad.LoadSkillIcon(101000001), "Items/large_4_101000001_png" },
        { () => AssetDataLoad.LoadFurnitureBack(1020020001, Direction.NE), "Restaurant/Furnitures/furniture_1020020001/ne/furniture_1020020001_back_png" },
        { () => AssetDataLoad.LoadFurnitureGroupBack(1020010006, Direction.None, 10200100061), "Restaurant/Furnitures/furniture_1020010006/furnitureGroup_10200100061/none/furnitureGroup_10200100061_back_png" },
        { () => AssetDataLoad.LoadEventBannerIcon(101), "Events/101/banner_101_png" },
        { () => AssetDataLoad.LoadAddStage(), "Puzzle/StageData/Stage_AddBase_asset" },
        { () => AssetDataLoad.LoadSoundSE("Se_puzzle_start_wav"), "Sound/SE/Se_puzzle_start_wav" },
    };

    [Theory, MemberData(nameof(Loads), DisableDiscoveryEnumeration = true)]
    public void Asks_for_the_address(Func<Task> load, string address)
    {
        AssetManager.Instance.Initialize(() => Progress, Host.Address, 1);
        Assert.Equal(address, Assert.Throws<NullAssetException>(() => Driver.Finish(load())).LoadPath);
    }

    [Fact]
    public void Furniture_that_the_catalog_lacks_is_nothing()
    {
        AssetManager.Instance.Initialize(() => Progress, Host.Address, 1);
        Assert.Null(Driver.Finish(AssetDataLoad.LoadFurniture(1, Direction.SE)));
    }

    [Theory]
    [InlineData(ObjectType.Fund, 5, "Items/large_6_1_png")]
    [InlineData(ObjectType.Stamina, 1, "Items/large_2_1_png")]
    [InlineData(ObjectType.Shop_Item, 10000101, "Shops/large_7_10000101_png")]
    [InlineData(ObjectType.Costume, 10001010001, "Costumes/10001010001/costume_10001010001_png")]
    [InlineData((ObjectType)12, 1, null)]
    public void Every_kind_of_thing_has_its_icon(ObjectType type, long id, string? address) => Assert.Equal(address, ItemIcon.Address(id, type));
}
