/*
 * Walks the element tree depth first and gathers words in one open PageText until a block element
 * begins or ends. EndText then turns the gathered words into a node under the page and opens a new
 * PageText, so the order of calls is the order on the page. Pictures and rules first end the open
 * text for the same reason. The depth handed down counts lists, for indenting, while the nesting
 * counter limits recursion.
 */
using AngleSharp.Dom;
using AngleSharp.Html.Dom;

namespace Engine;

/// <summary>Turns the elements of an HTML page into texts and pictures, one below the other.</summary>
sealed class PageWriter(Node page, Uri address, Action<Uri> follow)
{
    /// <summary>Each element inside another takes its part of the stack; what lies deeper is left out.</summary>
    const int MostNested = 200;

    static readonly Color HeadingColor = Color.Parse("#E0583B");
    static readonly Color RuleColor = Color.Parse("#E3C9A4");

    PageText text = new();
    int nested;

    public void Write(IElement body)
    {
        WriteChildren(body, 0);
        // Words after the last block element are still open here and would be lost without this.
        EndText(0);
    }

    void WriteChildren(INode parent, int depth)
    {
        if (nested == MostNested) return;
        nested++;
        foreach (var child in parent.ChildNodes) WriteOne(child, depth);
        nested--;
    }

    void WriteOne(INode node, int depth)
    {
        if (node is IText words)
        {
            text.Add(words.Data);
            return;
        }
        if (node is not IElement element) return;
        switch (element.LocalName)
        {
            case "script" or "style" or "form" or "head" or "noscript": return;
            case "br": text.Break(); return;
            case "hr": EndText(depth); AddRule(); return;
            case "img": EndText(depth); AddPicture((IHtmlImageElement)element); return;
            case "a" when element.GetAttribute("href") is { Length: > 0 } target && Uri.TryCreate(address, target, out var link):
                text.BeginLink(link);
                WriteChildren(element, depth);
                text.EndLink();
                return;
            case "b" or "strong" or "em":
                text.BeginStrong();
                WriteChildren(element, depth);
                text.EndStrong();
                return;
            // Cells of a table row run on in one line. The wide space between them is not among
            // the characters that PageText collapses, so it stays.
            case "td" or "th" when element.NextElementSibling is not null:
                WriteChildren(element, depth);
                text.Add("\u3000");
                return;
            case "ul" or "ol":
                EndText(depth);
                WriteChildren(element, depth + 1);
                EndText(depth);
                return;
            case "li":
                EndText(depth);
                // Set after EndText, so that it belongs to the item's own text. Numbers come from
                // the place among the list's child elements: the third one gets "3.".
                text.Bullet = element.ParentElement is { LocalName: "ol" } list ? $"{list.Children.Index(element) + 1}." : "・";
                WriteChildren(element, depth);
                EndText(depth);
                return;
            case "h1" or "h2" or "h3" or "h4" or "h5" or "h6":
                EndText(depth);
                WriteChildren(element, depth);
                EndText(depth, heading: element.LocalName[1] - '0');
                return;
        }
        var isInline = element.LocalName is "span" or "font" or "i" or "u" or "small" or "td" or "th" or "label" or "code";
        if (!isInline) EndText(depth);
        WriteChildren(element, depth);
        if (!isInline) EndText(depth);
    }

    void EndText(int depth, int heading = 0)
    {
        var ended = text;
        // An empty text stays open and keeps its bullet, so a paragraph directly inside a list
        // item still gets the item's mark. A second paragraph there starts a new text and is
        // indented without one.
        if (ended.IsEmpty) return;
        text = new();
        var line = new Node(heading > 0 ? "heading" : "paragraph", page);
        var words = line.Add<Text>();
        (words.Align, words.VerticalAlign) = (TextAlign.Left, TextAlign.Top);
        if (heading > 0) (words.FontSize, words.Color) = (heading == 1 ? 38 : heading == 2 ? 32 : 28, HeadingColor);
        else (words.Font, words.FontSize, words.LineSpacing) = ("Medium", 25, 1.5f);
        words.Value = ended.ToString();
        if (depth > 0) Indent(line, depth, ended.Bullet);
        if (ended.Links.Count == 0) return;
        // The handler holds the ended text and its own line, not the field, which by then gathers
        // another paragraph. Link ranges count letters without tags, and the letter found under
        // the pointer is compared with them.
        line.Pointer.Clicked.Subscribe(e =>
        {
            var letter = words.LetterAt(line.ToLocal(e.Position));
            foreach (var (from, to, link) in ended.Links)
                if (letter >= from && letter < to) follow(link);
        });
    }

    /// <summary>Puts a line into a row behind its bullet.</summary>
    void Indent(Node line, int depth, string bullet)
    {
        const float Step = 34;
        var row = new Node("item", page).Add<Row>();
        row.Align = Align.Start;
        // The mark is right-aligned in a column that widens with depth, so it ends next to the
        // text. At depth 2, "10." has three characters and gets 34 * 2 + 12 = 80, while "9." gets
        // 68.
        var mark = new Node("bullet", row.Node) { Rule = new() { Width = Step * depth + (bullet.Length > 2 ? 12 : 0) } }.Add<Text>();
        (mark.Value, mark.Font, mark.FontSize, mark.LineSpacing, mark.Align) = (bullet, "Medium", 25, 1.5f, TextAlign.Right);
        // Moves the line from the page into the row, behind the mark.
        line.SetParent(row.Node);
        line.Rule = new() { Grow = 1 };
    }

    void AddRule()
    {
        var line = new Node("rule", page) { Rule = new() { Height = 3 } }.Add<Panel>();
        line.Color = RuleColor;
        line.Node.Blocks = false;
    }

    void AddPicture(IHtmlImageElement element)
    {
        if (!Uri.TryCreate(address, element.GetAttribute("src") ?? "", out var source)) return;
        // The node is made before loading starts, so the picture keeps its place in the page
        // however late it arrives.
        var image = new Node("picture", page).Add<Image>();
        Load(image, source, element.DisplayWidth).Forget();
    }

    static async Task Load(Image image, Uri source, float width)
    {
        var reply = await image.Wait.For(Platform.Http.Send(new(source.AbsoluteUri), image.Gone));
        if (reply.Status != 200) return;
        // Taken before the task starts and released inside it, so the work also counts while the
        // task waits for a thread.
        var work = Loop.Work();
        var picture = await image.Wait.For(Task.Run(() =>
        {
            using (work) return Picture.Decode(reply.Body);
        }));
        var column = image.Node.Parent!.Get<Column>()!;
        var room = column.Node.Size.X - column.Padding.Left - column.Padding.Right;
        // Only the width is given; the image derives its height from the proportions of the
        // sprite. With a room of 600, a stated width of 800 becomes 600, and a stated width of 0
        // falls back to the picture's own.
        image.Node.Rule = new() { Width = Math.Min(room, width > 0 ? width : picture.Width) };
        image.Sprite = new(source.AbsoluteUri, picture);
    }
}
