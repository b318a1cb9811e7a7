using AngleSharp.Html.Dom;
using AngleSharp.Html.Parser;

namespace Engine;

/// <summary>Shows a page of text, headings, lists, links and pictures.</summary>
public sealed class PageView : Component
{
    /// <summary>A page that can be read has far fewer; the deeper they are nested, the longer each one takes.</summary>
    const int MostElements = 5000;

    readonly Subject<string> linkOpened = new();

    /// <summary>Stands in place of a page that does not come.</summary>
    [Wired] Node? failure = null;

    Scroll scroll = null!;
    Column? page;
    Uri? address;
    int opened;

    /// <summary>The address of every link that was followed.</summary>
    public Observable<string> LinkOpened => linkOpened;

    /// <summary>Shows the page at an http or https address; false if it could not be loaded.</summary>
    public async Task<bool> Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var target) || !IsWeb(target)) return false;
        var mine = ++opened;
        Clear();
        var reply = await Wait.For(Platform.Http.Send(new(address), Gone));
        var document = reply is { Outcome: HttpOutcome.Reply, Status: >= 200 and < 300 } ? await Wait.For(Read(reply.Body)) : null;
        if (mine != opened) return false;
        if (document is null)
        {
            failure?.Visible = true;
            return false;
        }
        Show(target, document.Body);
        return true;
    }

    /// <summary>Shows a text in HTML that the program has itself.</summary>
    public void Show(string html)
    {
        opened++;
        Show(new Uri("about:blank"), new HtmlParser().ParseDocument(html).Body);
    }

    protected internal override void OnCreate()
    {
        scroll = new Node("scroll", Node) { Rule = new() { Left = 0, Right = 0, Top = 0, Bottom = 0 } }.Add<Scroll>();
        scroll.Bar = true;
        Clear();
    }

    protected internal override void OnDestroy() => linkOpened.OnCompleted();

    /// <summary>No page stands under the title of another one. While the next one comes, an empty page can be scrolled.</summary>
    void Clear()
    {
        page?.Node.Destroy();
        page = new Node("page", scroll.Node).Add<Column>();
        (page.Align, page.Spacing, page.Padding) = (Align.Fill, 18, new(24, 34, 48, 24));
        failure?.Visible = false;
    }

    void Show(Uri target, AngleSharp.Dom.IElement? body)
    {
        Clear();
        address = target;
        if (body is not null) new PageWriter(page!.Node, target, Follow).Write(body);
        scroll.Place = 1;
    }

    /// <summary>Links to other hosts belong to the browser.</summary>
    void Follow(Uri link)
    {
        if (!IsWeb(link)) return;
        linkOpened.OnNext(link.AbsoluteUri);
        if (link.Authority == address?.Authority) Open(link.AbsoluteUri).Forget();
        else Platform.Browser.Open(link.AbsoluteUri);
    }

    /// <summary>Null when the page has more elements than anybody could read.</summary>
    static async Task<IHtmlDocument?> Read(byte[] page)
    {
        var elements = 0;
        var parser = new HtmlParser(new()
        {
            OnCreated = (_, _) =>
            {
                if (++elements > MostElements) throw new InvalidDataException($"A page has more than {MostElements} elements.");
            },
        });
        try
        {
            using (Loop.Work()) return await Task.Run(() => parser.ParseDocument(new MemoryStream(page)));
        }
        catch (InvalidDataException e)
        {
            Log.Warning(e.Message);
            return null;
        }
    }

    static bool IsWeb(Uri address) => address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps;
}
