/*
 * Turns its type into a scroll call on the adapter, and works out from the adapter's numbers
 * whether that call leads anywhere. ListItemPager ties Press to the click and calls Update when
 * the index, page or entries change.
 */
namespace Gallery;

/// <summary>A button that moves a list, as long as there is somewhere to go.</summary>
public sealed class PagerButton : Component
{
    public enum PagerType { PrevLine, NextLine, PrevPage, NextPage, FirstPage, LastPage }
    public enum ButtonDisableType { Disable, Invisible }

    [Setting("pagerType")] public PagerType Type { get; set; }
    [Setting("disableType")] public ButtonDisableType DisableType { get; set; }

    public void Press(ListItemAdapter adapter)
    {
        switch (Type)
        {
            // Steps count from where the list is heading, so two quick presses go two lines on,
            // unless the end comes first.
            case PagerType.PrevLine: adapter.MoveScrollByLine(-1); break;
            case PagerType.NextLine: adapter.MoveScrollByLine(1); break;
            case PagerType.PrevPage: adapter.MoveScrollByPage(-1); break;
            case PagerType.NextPage: adapter.MoveScrollByPage(1); break;
            case PagerType.FirstPage: adapter.SmoothScrollByPage(0); break;
            case PagerType.LastPage: adapter.SmoothScrollByPage(adapter.PageCount - 1); break;
        }
    }

    public void Update(ListItemAdapter adapter)
    {
        // A looping list has no ends, so only CanMove counts. Otherwise NextLine stops at the last
        // full view: with 10 lines, 3 to a page, it works at LineIndex 6 but not at 7.
        var isUsable = adapter.IsLoop ? adapter.CanMove : Type switch
        {
            PagerType.PrevLine => adapter.LineCount > 1 && adapter.LineIndex != 0,
            PagerType.NextLine => adapter.LineCount > 1 && adapter.LineIndex < adapter.LineCount - adapter.LinePerPage,
            PagerType.PrevPage or PagerType.FirstPage => adapter.PageCount > 1 && adapter.PageIndex != 0,
            _ => adapter.PageCount > 1 && adapter.PageIndex + 1 != adapter.PageCount,
        };
        if (DisableType == ButtonDisableType.Disable && Get<Button>() is { } button) button.Interactable = isUsable;
        else Node.Visible = isUsable;
    }
}
