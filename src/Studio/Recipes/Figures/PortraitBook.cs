using SkiaSharp;
using Studio.Build;
using Studio.Clay;
using Studio.Clay.Figures;
using Studio.Drawing;

namespace Studio.Recipes.Figures;

/// <summary>Costume pictures, face icons and the introductions of the download screen.</summary>
sealed class PortraitBook : IClayBook, IRecipeBook
{
    const float SmallScale = 2, LargeScale = 3.4f;

    public IEnumerable<Firing> Firings() => Bodies().Select(body => body.Picture)
        .Concat(Persons.Select(Introduction)).Concat(Cast.Members.Select(FaceOf)).DistinctBy(firing => firing.Name);

    public IEnumerable<Recipe> Recipes()
    {
        foreach (var (name, picture) in Bodies()) yield return Whole(name, picture, SmallScale, 2);
        foreach (var member in Persons)
        {
            yield return Whole($"start/intro_{member.Character}", Introduction(member), LargeScale, 1.5f);
            yield return Icon($"Persons/{member.Taste}/faceicon_{member.Taste}.png", member);
            if (AssetPlan.Addresses.Contains(SkillIcon(member))) yield return Icon(SkillIcon(member), member);
        }
    }

    static IEnumerable<Cast.Member> Persons => Cast.Members.Where(member => member.Who.Dye == null);

    static string SkillIcon(Cast.Member member) => $"Characters/{member.Character}/skillIcon_{member.Character}.png";

    static IEnumerable<(string Name, Firing Picture)> Bodies()
    {
        var persons = Persons.ToDictionary(member => member.Taste);
        foreach (var row in Things.Rows("costumes").Where(row => row.Int("person") > 0))
            yield return ($"Costumes/{row["id"]}/costume_{row["id"]}.png", Standing(persons[row.Int("person")], row["outfit"]));
        foreach (var path in AssetPlan.Addresses.Where(path => path.StartsWith("Costumes/")))
        {
            var costume = long.Parse(path.Split('/')[1]);
            if (!Cast.IsKnown(costume)) yield return (path, Standing(persons[(int)(costume / 1000000 % 1000)], Cast.Unlisted));
        }
        foreach (var member in Cast.Members) yield return ($"Characters/{member.Character}/body_{member.Character}.png", Standing(member, Cast.OutfitOf(member, Cast.Plain)));
    }

    static Firing Standing(Cast.Member member, string outfit) => Fire($"portraits/{member.Character}-{outfit}", new(member.Who, outfit, member.Taste));

    /// <summary>A person of the cast, greeting.</summary>
    internal static Firing GreetingOf(int person) => Introduction(Persons.First(member => member.Taste == person));

    /// <summary>A person of the cast in costume, as large as when he greets; the arms lifted by so many degrees.</summary>
    internal static Firing Posing(int person, string outfit, float leftArm, float rightArm)
    {
        var member = Persons.First(member => member.Taste == person);
        return Fire($"portraits/{member.Character}-{outfit}-{leftArm}-{rightArm}", new(member.Who, outfit, member.Taste)
        {
            Scale = LargeScale, LeftArm = leftArm, RightArm = rightArm, Mouth = Mood.MouthLaugh, Shadow = false,
        });
    }

    /// <summary>Everybody greets in his own way.</summary>
    static Firing Introduction(Cast.Member member)
    {
        var (left, right) = (member.Taste % 4) switch { 0 => (24f, 128f), 1 => (112f, 112f), 2 => (128f, 24f), _ => (70f, 70f) };
        return Fire($"portraits/intro-{member.Character}", new(member.Who, member.Outfit, member.Taste)
        {
            Scale = LargeScale, LeftArm = left, RightArm = right, Mouth = Mood.MouthLaugh, Eyes = member.Taste % 3 == 0 ? Mood.EyesGlad : Mood.Plain, Shadow = false,
        });
    }

    static Firing FaceOf(Cast.Member member) => new($"portraits/face-{member.Character}", () => member.Who.AddTo(new()),
        () => (Dye.Bath(Head.Front(member.Who.Face), member.Who), null));

    static Firing Fire(string name, Portrait portrait) => new(name, portrait.Fingerprint, () => (portrait.Render(), null));

    static Recipe Whole(string name, Firing firing, float scale, float pixelsPerUnit)
    {
        var size = Portrait.SizeAt(scale);
        return new(name, size.Width / pixelsPerUnit, size.Height / pixelsPerUnit, canvas => Lay(canvas, firing, size.Width / pixelsPerUnit, size.Height / pixelsPerUnit))
        {
            PixelsPerUnit = pixelsPerUnit, Pivot = new(0.5f, Portrait.Ground / Portrait.Height),
        };
    }

    static void Lay(SKCanvas canvas, Firing firing, float width, float height)
    {
        using var picture = firing.Picture;
        canvas.Put(picture, SKRect.Create(width, height));
    }

    static Recipe Icon(string name, Cast.Member member) => new(name, 128, 128, canvas =>
    {
        using var picture = FaceOf(member).Picture;
        using var shadow = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 3, 3, 3, Ink.Shade.Fade(0.28f)) };
        canvas.Put(picture, SKRect.Create(2, 0, 124, 124), shadow);
    });
}
