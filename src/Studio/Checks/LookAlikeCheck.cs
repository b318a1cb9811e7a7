using System.Collections.Concurrent;
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Checks;

/// <summary>No stage shows two foods that look alike when they are small.</summary>
sealed class LookAlikeCheck : ICheck
{
    /// <summary>Pictures are compared at this size: what remains is colour and outline.</summary>
    const int Size = 10;

    /// <summary>Share of what is painted, from 0 to 1, in which two pictures must differ.</summary>
    const float Alike = 0.165f;

    static readonly SKColor Page = Ink.Hex("FFF9EA");

    public void Run(CheckContext context)
    {
        var art = context.Workspace.Table("things/foods.csv").Rows.ToDictionary(line => line.Int("id"), line => line["art"]);
        var small = new ConcurrentDictionary<int, float[]>();
        Parallel.ForEach(art, food => small[food.Key] = Shrink(food.Value));
        var foods = context.All<FoodMaster>();
        var alike = (
            from a in foods
            from b in foods
            where a.FoodId < b.FoodId && Difference(small[a.FoodId], small[b.FoodId]) < Alike
            select (a, b)).ToList();
        foreach (var stage in context.All<FieldSettingMaster>().GroupBy(row => row.StageId))
        {
            var groups = stage.Select(row => row.GroupId).ToHashSet();
            foreach (var (a, b) in alike.Where(pair => groups.Contains(pair.a.GroupId) && groups.Contains(pair.b.GroupId)))
                context.Report(stage.First(), $"{a.Name} and {b.Name} look alike");
        }
    }

    static float[] Shrink(string art)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(Page);
        surface.Canvas.Art(art, Size / 2f, Size / 2f, Size, Size, shadow: 0);
        using var image = surface.Snapshot();
        using var pixels = image.PeekPixels();
        return [.. pixels.GetPixelSpan().ToArray().Where((_, i) => i % 4 != 3).Select(value => value / 255f)];
    }

    static float Difference(float[] a, float[] b) => a.Zip(b, (x, y) => MathF.Abs(x - y)).Sum() / (Paint(a) + Paint(b));

    static float Paint(float[] picture)
    {
        float[] page = [Page.Red / 255f, Page.Green / 255f, Page.Blue / 255f];
        return picture.Select((value, i) => MathF.Abs(value - page[i % 3])).Sum();
    }
}
