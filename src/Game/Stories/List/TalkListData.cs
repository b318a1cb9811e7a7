namespace Game;

/// <summary>Where the list of stories opens: on a tab, or at once on the stories of one event.</summary>
public sealed record TalkListData(TalkListMain.TabType TabType = TalkListMain.TabType.NormalStory, int EventId = 0);
