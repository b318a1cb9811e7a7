public sealed class AssetTableTests
{
    readonly AssetTarget[] targets = new AssetTargetInfo().GetAssetBundleTargets();

    [Fact]
    public void Every_file_has_paths_of_its_own()
    {
        Assert.Distinct(targets.Select(target => target.AssetPath));
        Assert.Distinct(targets.Select(target => target.LoadPath));
    }

    [Fact]
    public void Files_stand_in_the_order_of_the_tree()
    {
        string[] some =
        [
            "Characters/100010001/body_100010001.png",
            "Characters/100010001/ModelsType1/Skin/1000/skin.atlas.txt",
            "Characters/100010001/ModelsType1/Skin/1010001/skin.atlas.txt",
            "Characters/100130001/ModelsType1/type1_100130001_SkeletonData.asset",
            "Characters/100990016/ModelsType2/Skin/1010001/skin_Material.mat",
            "Cookings/cooking_10200001.png",
            "Events/210401/Top/Effect/EventStampPerformer.prefab",
            "Persons/9/faceicon_9.png",
            "Restaurant/Furnitures/furniture_1010050001/ne/furniture_1010050001.png",
            "Restaurant/Furnitures/furniture_1020020001/ne/furniture_1020020001_front 1.png",
            "Restaurant/Furnitures/furniture_1040040039/se/furnitureAnimationIdle/sprite/furniture_1040040039.png",
            "Restaurant/Furnitures/furniture_1050050006/ne/furniture_1050050006.png",
            "Restaurant/Walls/wall_00003_left.png",
            "Shops/large_7_10000101.png",
            "Sound/BGM/Dorek And Mavi.ogg",
            "Sound/SE/se001b.ogg",
            "Stories/Scenario/scenario_21040110.asset",
            "Tutorial/tutorial_image_1501.png",
        ];

        Assert.Equal(some, targets.Select(target => target.AssetPath["Assets/AssetBundle/".Length..]).Where(some.Contains));
    }

    [Fact]
    public void Only_the_last_point_of_a_name_changes() =>
        Assert.Equal("Restaurant/CookingEffect/CookingEffect.atlas_txt", AssetTargetInfo.ToLoadPath("Restaurant/CookingEffect/CookingEffect.atlas.txt"));
}
