/*
 * Turns the pages of the album by flick, wheel, buttons and photo strip and reads the result from
 * the screen. The constructor fills the database with numbered restaurants, copies the album
 * template onto a canvas and lets it settle for a second. Names equal ids, so Shown gives the
 * visible numbers in reading order and a page can be checked as one string. Movements take time,
 * so each test runs the driver before it looks.
 */
using System.Numerics;
using Engine;
using Gallery;

/// <summary>The album without its pictures: 43 restaurants on 8 pages.</summary>
public sealed class AlbumTests : ShellTest
{
    /// <summary>
    /// Both points lie in the upper row; Right hits the third picture of a page.
    /// </summary>
    static readonly Vector2 Left = new(-200, 400), Right = new(200, 400);

    readonly ListItemAdapter list;

    public AlbumTests()
    {
        Initializer.Run();
        // Stands in for the stored master data and has to be in place before the album is created.
        // With six to a page, 43 entries fill seven pages and leave one entry for the eighth.
        DatabaseManager.Instance.Preload(MemoryDatabase.Empty.ToImmutableBuilder()
            .ReplaceAll([.. Enumerable.Range(1, 43).Select(static id => new RestaurantMaster { RestaurantId = id, CountryId = 2, Level = id, Name = $"{id}" })]).Build());
        AssetManager.Instance.Initialize(static () => new Progress(), ScriptedServer.Address, 1);
        var canvas = new Node("canvas");
        canvas.Add<Canvas>();
        Resources.Template<AlbumPage>("Gallery/Album")!.Copy(canvas);
        Driver.Run(seconds: 1);
        list = Driver.Find<ListItemAdapter>("photoList");
    }

    [Fact]
    public void A_flick_turns_one_page_and_everything_follows()
    {
        Assert.Equal(("1 2 3 4 5 6", "1 / 8"), (Shown, Driver.Find<Text>("pageLabels").Value));
        Assert.False(ButtonOf(PagerButton.PagerType.PrevPage).Interactable);

        Driver.Drag(Right, Left, seconds: 0.1f);
        Driver.Run(seconds: 1);
        // The marker index starts at 0, so page 2 lights marker 1.
        Assert.Equal(("7 8 9 10 11 12", "2 / 8", 1), (Shown, Driver.Find<Text>("pageLabels").Value, LitMarker));
        Assert.Equal("Sound/SE/Se_button_positive03", Assert.Single(Driver.Sounds).Name);

        Press(PagerButton.PagerType.LastPage);
        Assert.Equal(("43", "8 / 8", 7), (Shown, Driver.Find<Text>("pageLabels").Value, LitMarker));
        Assert.False(ButtonOf(PagerButton.PagerType.NextPage).Interactable);
        Assert.True(ButtonOf(PagerButton.PagerType.PrevPage).Interactable);

        // One notch of the wheel goes back a page, from 8 to 7.
        Driver.Wheel(Right, 1);
        Driver.Run(seconds: 1);
        Assert.Equal("37 38 39 40 41 42", Shown);
    }

    [Fact]
    public void The_strip_follows_and_its_pictures_lead_to_their_pages()
    {
        var strip = Driver.Find<ScrollViewController>("photoStrip");
        Press(PagerButton.PagerType.LastPage);
        // The strip shows ten pictures and stops at its end: 43 less 10 makes 33 the first index.
        Assert.Equal((33, 10), (strip.CurrentItemNo, strip.ItemList.Count()));

        // Index 38 is restaurant 39, which lies on the page from 37 to 42.
        Driver.Tap(strip.ItemList.ElementAt(38 - 33).Node.ScreenRect.Center);
        Driver.Run(seconds: 1);
        Assert.Equal("37 38 39 40 41 42", Shown);
    }

    [Fact]
    public void An_album_hidden_while_it_glides_has_come_to_rest()
    {
        list.MoveScrollByPage(1);
        // Four frames are too few for the glide to end, so the list is hidden halfway.
        Driver.Frames(4);
        list.Node.Visible = false;
        Driver.Frames(1);
        list.Node.Visible = true;
        Driver.Frames(1);
        Assert.Equal("7 8 9 10 11 12", Shown);
    }

    [Fact]
    public void Few_pictures_live_however_far_the_album_is_turned()
    {
        for (var page = 0; page < 8; page++)
        {
            list.MoveScrollByPage(1);
            for (var frame = 0; frame < 30; frame++)
            {
                Driver.Frames(1);
                // Three columns fit, and a fourth can be partly in view while the page moves; each
                // has two rows.
                Assert.InRange(Visible.Length, 1, (3 + 1) * 2);
            }
        }
        // Counts hidden items too: the list may keep at most five columns and reuse them, rather
        // than make one item per restaurant.
        Assert.InRange(list.Node.All<AlbumItem>().Count, 6, (3 + 2) * 2);
    }

    [Fact]
    public void An_endless_album_goes_on_from_its_last_page_to_its_first_without_a_gap()
    {
        (list.Fit, list.ListLoop) = (ListItemAdapter.FitType.LineFit, true);
        // Builds the list again with the same restaurants after fit and loop have been changed.
        list.Create(Driver.Find("photoList").Above<AlbumPage>()!.Restaurants);
        Press(PagerButton.PagerType.LastPage);
        // The last page starts with 43 at the left, with the first entries following on its right.
        Assert.Equal("43", Name(Visible.OrderBy(static item => item.Node.ScreenRect.X).First()));
        Assert.True(list.ScrollValue < 0);

        list.MoveScrollByPage(1);
        for (var frame = 0; frame < 60; frame++)
        {
            Driver.Frames(1);
            // Both rows of a column share one X, so Distinct leaves one value per column.
            var places = Visible.Select(static item => item.Node.ScreenRect.X).Distinct().Order().ToArray();
            // Neighbouring columns must stay one column width apart in every frame, also across
            // the seam from 43 to 1.
            Assert.All(places.Zip(places.Skip(1)), static pair => Assert.InRange(pair.Second - pair.First, 223, 239));
            Assert.True(places[0] < -120 && places[^1] > 120);
        }
        Assert.Equal("1 2 3 4 5 6", Shown);
    }

    [Fact]
    public void Sorted_entries_keep_the_page()
    {
        Press(PagerButton.PagerType.NextPage);
        list.Sort<RestaurantMaster>(static (a, b) => b!.RestaurantId - a!.RestaurantId);
        Driver.Frames(1);
        // Counting down from 43, the first page ends at 38, so the second starts at 37.
        Assert.Equal("37 36 35 34 33 32", Shown);
        Assert.Equal("43", list.GetItem<RestaurantMaster>(0)!.Name);
    }

    [Fact]
    public void A_picture_that_is_held_becomes_a_postcard()
    {
        // A drag that ends where it began is a press held in place. 0.3 seconds is too short to
        // make a postcard, one second is enough.
        Driver.Drag(Right, Right, seconds: 0.3f);
        Driver.Run(seconds: 1);
        Assert.False(Machine.Files.Exists("data/album/3.png"));

        Driver.Drag(Right, Right, seconds: 1);
        Driver.Until(() => Machine.Files.Exists("data/album/3.png"));
        var postcard = Picture.Decode(Machine.Files.Read("data/album/3.png"));
        Assert.Equal((750, 1334), (postcard.Width, postcard.Height));
    }

    AlbumItem[] Visible => [.. list.Node.All<AlbumItem>().Where(static item => item.Node.IsShown)];

    /// <summary>Row by row.</summary>
    string Shown => string.Join(' ', Visible.OrderByDescending(static item => item.Node.ScreenRect.Y).ThenBy(static item => item.Node.ScreenRect.X).Select(Name));

    /// <summary>
    /// The first image below the grid is not counted as a marker, hence the 1 taken off. Single
    /// throws unless exactly one is lit.
    /// </summary>
    int LitMarker => Driver.Find("markerGrid").All<Image>().Index().Single(static marker => marker.Item.Sprite?.Name == "ui/dotOn").Index - 1;

    static string Name(AlbumItem item) => item.Find<Text>("nameText")!.Value;

    Button ButtonOf(PagerButton.PagerType type) => Driver.Find("canvas").All<PagerButton>().Single(button => button.Type == type).Get<Button>()!;

    void Press(PagerButton.PagerType type)
    {
        Driver.Tap(ButtonOf(type).Node.ScreenRect.Center);
        Driver.Run(seconds: 1.5f);
    }
}
