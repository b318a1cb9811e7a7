/*
 * Fills an event's page from its model and stages the landing of new stamps. Initialize has to
 * finish before PlayAchieveAnimation, because PrepareStamps decides there whether a performer
 * waits in stampPerformer. While one waits, the page's canvas is off and the performer stands in
 * its place; PlayAchieveAnimation brings the canvas back and removes the performer. Without new
 * stamps or a usable performer the canvas is not touched.
 */
namespace Game;

/// <summary>The page of an event: its name and terms, the player's points, the stamp card and the ways on.</summary>
public sealed class EventType01TopView : Component
{
    [Wired] Canvas uiCanvas = null!;
    [Wired] Header header = null!;
    [Wired] EventStampController? stampController = null;
    [Wired] Text eventName = null!;
    [Wired] Text eventPeriod = null!;
    [Wired] Text totalToken = null!;
    [Wired] Text exchangePeriod = null!;
    [Wired] Node newStoryBadge = null!;
    [Wired] Image tokenIcon = null!;
    [Wired] CustomButton puzzleButton = null!;

    readonly ImageLoader imageLoader = new();
    EventStampPerformer? stampPerformer;

    public async Task Initialize(EventType01TopModel model)
    {
        var data = model.Data;
        var master = data.EventMaster;
        header.Initialize(Header.HeaderType.Event);
        stampController?.Initialize(data);
        imageLoader.LoadTokenIcon(master.TokenId, tokenIcon);
        eventName.Value = master.Name ?? "";
        totalToken.Value = data.TotalToken.ToStringThousandSeparator();
        eventPeriod.Value = EventTerm.Write(StringDefine.Event.EVENT_PERIOD_FORMAT, master.StartAt, master.EndAt);
        eventPeriod.Node.Visible = eventPeriod.Value != "";
        exchangePeriod.Value = EventTerm.Write(StringDefine.Event.EVENT_EXCHANGE_PERIOD_FORMAT, master.DisplayEndAt);
        puzzleButton.Label!.Value = model.IsOpen ? StringDefine.Event.OPEN_EVENT_PUZZLE_BUTTON_NAME : StringDefine.Event.CLOSE_EVENT_PUZZLE_BUTTON_NAME;
        puzzleButton.Interactable = model.IsOpen;
        newStoryBadge.Visible = EventType01TopModel.IsNewStoryBadge;
        // Awaited, so that the canvas is already off when the caller goes on to the greeting.
        if (data.AchievePointIndexList.Count > 0) await PrepareStamps(master.EventId, data.AchievePointIndexList);
    }

    /// <summary>Lets the new stamps land. Without a staging, or after its failure, the page just shows them on its card.</summary>
    public async Task PlayAchieveAnimation()
    {
        if (stampPerformer is null) return;
        try
        {
            // The canvas returns in the callback, while the staging still runs, and not after its
            // end.
            await stampPerformer.Run(onMasked: () => uiCanvas.Enabled = true);
        }
        catch (Exception failure) when (!Gone.IsCancellationRequested)
        {
            // The staging may have failed before its callback, so the canvas is turned on here as
            // well. Once Gone is cancelled the exception passes on, and nothing below runs.
            Log.Error($"The stamps cannot land: {failure.Message}");
            uiCanvas.Enabled = true;
        }
        stampPerformer.Node.Destroy();
        stampPerformer = null;
    }

    /// <summary>The staging takes the page's place from the start.</summary>
    async Task PrepareStamps(int eventId, IReadOnlyList<int> stamps)
    {
        if (await AssetDataLoad.LoadEventStampPerformer<EventStampPerformer>(eventId).OrNothing() is not { } template) return;
        var performer = template.Copy(Node);
        // The two change together: the page is hidden only when there is a performer that will
        // bring it back.
        if (performer.Initialize(stamps)) (stampPerformer, uiCanvas.Enabled) = (performer, false);
        else performer.Node.Destroy();
    }
}
