namespace Gallery;

/// <summary>Opens the gallery over the game, and closes it again.</summary>
public sealed class GalleryOptions
{
    Scene? gallery;

    [DebugRow("ギャラリー", Category = "エンジン")]
    public async Task Switch()
    {
        DebugPanel.Toggle();
        if (gallery is { IsLoaded: true })
        {
            await Scenes.Unload(gallery);
            return;
        }
        gallery = await Scenes.Load("Gallery");
        (gallery.Node.Layer, gallery.Node.Order) = (Screen.Layers.LastOrDefault(), int.MaxValue - 1);
    }
}
