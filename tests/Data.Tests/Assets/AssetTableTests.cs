public sealed class AssetTableTests
{
    readonly AssetTarget[] targets = new AssetTargetInfo().GetAssetBundleTargets();

    [Fact]
    public void Every_file_has_paths_of_its_own()
    {
        Assert.Equal(3690, targets.Length);
        Assert.Equal(3690, targets.Select(target => target.AssetPath).Distinct().Count());
        Assert.Equal(3690, targets.Select(target => target.LoadPath).Distinct().Count());
    }

    [Theory]
    [InlineData(0, "Characters/100010001/body_100010001.png")]
    [InlineData(3, "Characters/100010001/ModelsType1/Skin/1000/skin.atlas.txt")]
    [InlineData(27, "Characters/100010001/ModelsType1/Skin/1010001/skin.atlas.txt")]
    [InlineData(409, "Characters/100130001/ModelsType1/type1_100130001_SkeletonData.asset")]
    [InlineData(688, "Characters/100990016/ModelsType2/Skin/1010001/skin_Material.mat")]
    [InlineData(689, "Cookings/cooking_10200001.png")]
    [InlineData(890, "Events/210401/Top/Effect/EventStampPerformer.prefab")]
    [InlineData(1031, "Persons/9/faceicon_9.png")]
    [InlineData(1703, "Restaurant/Furnitures/furniture_1010050001/ne/furniture_1010050001.png")]
    [InlineData(1718, "Restaurant/Furnitures/furniture_1020020001/ne/furniture_1020020001_front 1.png")]
    [InlineData(2767, "Restaurant/Furnitures/furniture_1040040039/se/furnitureAnimationIdle/sprite/furniture_1040040039.png")]
    [InlineData(3256, "Restaurant/Furnitures/furniture_1050050006/ne/furniture_1050050006.png")]
    [InlineData(3257, "Restaurant/Walls/wall_00003_left.png")]
    [InlineData(3303, "Shops/large_7_10000101.png")]
    [InlineData(3342, "Sound/BGM/Dorek And Mavi.ogg")]
    [InlineData(3419, "Sound/SE/se001b.ogg")]
    [InlineData(3666, "Stories/Scenario/scenario_21040110.asset")]
    [InlineData(3689, "Tutorial/tutorial_image_1501.png")]
    public void Files_stand_in_the_order_of_the_tree(int index, string path) =>
        Assert.Equal($"Assets/AssetBundle/{path}", targets[index].AssetPath);

    [Fact]
    public void Only_the_last_point_of_a_name_changes() =>
        Assert.Equal("Restaurant/CookingEffect/CookingEffect.atlas_txt", AssetTargetInfo.ToLoadPath("Restaurant/CookingEffect/CookingEffect.atlas.txt"));
}
