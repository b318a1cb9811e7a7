namespace Gallery;

/// <summary>Lets the stamps of the egg hunt land, more of them each time.</summary>
public sealed class StampsPage : Component
{
    const int EventId = 210401, Most = 9;

    [Wired] Node holder = null!;

    protected override void OnCreate() => Play().Forget();

    async Task Play()
    {
        if (await Wait.For(AssetDataLoad.LoadEventStampPerformer<EventStampPerformer>(EventId).OrNothing()) is not { } template) return;
        for (var count = 1; ; count = count % Most + 1)
        {
            var staging = template.Copy(holder);
            // The staging belongs to a screen; here it lies within a page.
            (staging.Node.Children[0].Layer, staging.Node.Children[0].Order) = (null, null);
            if (staging.Initialize([.. Enumerable.Range(Most - count, count)])) await staging.Run(onMasked: static () => { });
            staging.Node.Destroy();
        }
    }
}
