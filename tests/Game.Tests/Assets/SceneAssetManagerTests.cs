/*
 * Checks that a SceneAssetManager gives back what its scene still holds when its node is
 * destroyed, without touching counts taken through the manager directly. Begin ties a new scene
 * node to a ready manager, and both write to the same Counter.
 */
using Engine;

public sealed class SceneAssetManagerTests : AssetTest
{
    [Fact]
    public void What_a_scene_still_holds_is_given_back_with_it()
    {
        Host.Add("a");
        Host.Add("b", "a");
        var (manager, scene) = Begin();

        Driver.Finish(scene.LoadImmediatelyAsync<TextFile>("a"));
        Driver.Finish(scene.LoadImmediatelyAsync<TextFile>("a"));
        scene.Unload("a");
        scene.Load<TextFile>("b", static _ => { });
        Driver.Finish(scene.Wait());
        // Queued but not waited for, so it adds nothing to the counts below.
        scene.Load<TextFile>("b", static _ => { });
        Driver.Finish(manager.LoadImmediatelyAsync<TextFile>("a"));
        // For a: two scene loads less one unload, one through b and one by the manager make 3.
        // Destroying the scene takes back 2 of them and the one for b.
        Assert.Equal((3, 1), (Counter["a"], Counter["b"]));

        scene.Node.DestroyNow();

        Assert.Equal([("a", 1)], Counter.Select(static count => (count.Key, count.Value)));
        Assert.Throws<ObjectDisposedException>(() => scene.Unload("a"));
        Assert.True(scene.ExistsInCatalog("a"));
    }

    [Fact]
    public void A_load_that_fails_or_comes_too_late_takes_nobody_elses_count()
    {
        Host.Add("a");
        var (manager, scene) = Begin();
        Driver.Finish(manager.LoadImmediatelyAsync<TextFile>("a"));

        Assert.Throws<NullAssetException>(() => Driver.Finish(scene.LoadImmediatelyAsync<TextFile>("nowhere")));
        var late = scene.LoadRawImmediatelyAsync("a", withData: true);
        Assert.False(late.IsCompleted);
        scene.Node.DestroyNow();
        // The raw load ends after its scene is gone, and the manager's own count of 1 must stay.
        Driver.Finish(late);

        Assert.Equal(1, Counter["a"]);
    }

    (RuntimeAssetManager Manager, SceneAssetManager Scene) Begin()
    {
        var manager = Ready();
        var scene = new Node("scene").Add<SceneAssetManager>();
        scene.Initialize(manager);
        return (manager, scene);
    }
}
