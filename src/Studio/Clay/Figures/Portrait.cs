using SkiaSharp;
using Studio.Drawing;
using static Studio.Clay.Forms;

namespace Studio.Clay.Figures;

/// <summary>A whole figure as one picture: for costumes, introductions and the title.</summary>
sealed record Portrait(Species Who, string Outfit, int Taste)
{
    /// <summary>Pixels a figure unit; the face is 100 units wide.</summary>
    public float Scale { get; init; } = 2;

    /// <summary>How far the arms are lifted from the body, in degrees. Above 60 they come before the face.</summary>
    public float LeftArm { get; init; } = 24;
    public float RightArm { get; init; } = 24;

    /// <summary>How far both arms reach towards the viewer, in radians.</summary>
    public float Reach { get; init; } = 0.12f;
    public Mood Eyes { get; init; }
    public Mood Mouth { get; init; }
    public int Yaw { get; init; }
    public bool Shadow { get; init; } = true;

    /// <summary>
    /// Things in the hands, built around the paw of a hanging arm: −1 is the viewer's left. On the layer "held" they stay where they are
    /// built, before everything else.
    /// </summary>
    public Action<Model, int, Vector3>? Held { get; init; }

    /// <summary>From this scale on the face picture alone would look soft.</summary>
    const float SharpFrom = 4;

    const float Width = 190;
    public const float Height = 214, Ground = 22;

    public static SKSizeI SizeAt(float scale) => new((int)(Width * scale), (int)(Height * scale));

    public SKImage Render()
    {
        var (width, height) = (SizeAt(Scale).Width, SizeAt(Scale).Height);
        var camera = FigureSheet.View(Yaw, Scale, width / 2f, height - Ground * Scale);
        var model = Posed();
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        var canvas = surface.Canvas;
        if (Shadow)
        {
            canvas.Glow(camera.X + 5 * Scale, camera.Y, 44 * Scale, Ink.Hex("905030"), 0.32f, 0.3f);
            canvas.Glow(camera.X, camera.Y, 27 * Scale, Ink.Hex("803C28"), 0.44f, 0.3f);
        }
        bool Lifted(string layer) => layer == "held" || layer is "arm-1" or "hand-1" && LeftArm > 60 || layer is "arm1" or "hand1" && RightArm > 60;
        using (var body = Kiln.Fire(model, camera, width, height, layer => layer is "ghost" or "hat" || Lifted(layer) ? Sight.Ghost : Sight.Seen)) canvas.Put(body);

        var splay = Wardrobe.HasHat(Outfit) ? Who.Splay : 0;
        var heads = Head.Turn(Who.Face, Yaw, splay);
        var neck = camera.Project(V(0, Tailor.Chin, 0));
        var side = MathF.Sin(Yaw * MathF.PI / 180);
        using var hat = Kiln.Fire(model.Only(part => part.Layer == "hat"), camera with { X = camera.X - side * 2 * Scale }, width, height);
        using var dark = new SKPaint { BlendMode = SKBlendMode.SrcATop, ImageFilter = SKImageFilter.CreateDropShadowOnly(1.2f * Scale, 3.2f * Scale, 2.6f * Scale, 2.6f * Scale, Ink.Hex("702A4A", 0.56f)) };
        canvas.SaveLayer(null);
        var place = SKRect.Create(neck.X - (side * 2 + 75) * Scale, neck.Y - 118.5f * Scale, 150 * Scale, 150 * Scale);
        canvas.DrawImage(Colored(heads[(int)Eyes]), place, new SKSamplingOptions(SKCubicResampler.CatmullRom));
        if (Mouth != Mood.Plain)
        {
            canvas.Save();
            canvas.ClipRect(place with { Top = place.MidY + place.Height * 0.14f });
            canvas.DrawImage(Colored(heads[(int)Mouth]), place, new SKSamplingOptions(SKCubicResampler.CatmullRom));
            canvas.Restore();
        }
        if (Scale > SharpFrom && Yaw == 0)
        {
            canvas.Save();
            canvas.Translate(place.Left + place.Width / 6, place.Top + place.Height / 6);
            canvas.Scale(place.Width / Head.Frame);
            FacePicture.Sharpen(canvas, Who.Face, Eyes, Mouth);
            canvas.Restore();
        }
        canvas.Put(hat, 0, 0, dark);
        canvas.Restore();
        canvas.Put(hat);

        using var arms = Kiln.Fire(model.Only(part => part.Layer != "ghost"), camera, width, height, layer => Lifted(layer) ? Sight.Seen : layer == "hat" ? Sight.Ghost : Sight.Hole);
        canvas.Put(arms);
        return surface.Snapshot();
    }

    SKImage Colored(SKImage head) => Dye.Bath(head, Who);

    /// <summary>The dressed body with its arms turned about the shoulders.</summary>
    Model Posed()
    {
        var dressed = Wardrobe.Dress(Who, Outfit, Taste);
        foreach (var side in (int[])[-1, 1]) Held?.Invoke(dressed, side, V(side * 15.5f, 41 - 2 * Tailor.HalfArm, 0));
        var posed = dressed.Only(part => part.Layer is not ("arm-1" or "arm1" or "hand-1" or "hand1"));
        foreach (var part in dressed.Parts.Except(posed.Parts))
        {
            var side = part.Layer.EndsWith("-1") ? -1 : 1;
            var lift = side * (side < 0 ? LeftArm : RightArm) * MathF.PI / 180;
            posed.Parts.Add(part with { Form = part.Form.Turn(V(side * 15.5f, 41, 0), -Reach, 0, lift) });
        }
        return posed;
    }

    public Fingerprint Fingerprint() => Who.AddTo(new()).Add(Posed()).Add(string.Join(' ', Head.Moods)).Add($"{Scale} {Yaw} {Eyes} {Mouth} {Shadow}");
}
