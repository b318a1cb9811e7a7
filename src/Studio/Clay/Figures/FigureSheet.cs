/*
 * Turns one figure in one outfit into a packed picture of separate parts and a text that tells
 * where each part lies and about which point it turns. ForFloor and ForStory choose scale, views
 * and choreography, then call the rendering methods, which fire layers of a dressed model, crop
 * the results and append them to the shared list of pieces. Pack reads that list, so it has to
 * come last. Before cropping, the pictures share one canvas size and floor point, which lets
 * pivots be reckoned in canvas pixels.
 */
using System.Globalization;
using System.Text;
using SkiaSharp;
using Studio.Drawing;
using static Studio.Clay.Forms;

namespace Studio.Clay.Figures;

/// <summary>Renders each part of a dressed figure alone and packs the parts onto one sheet with its skin text.</summary>
sealed class FigureSheet
{
    /// <summary>From where floor figures are seen, in degrees.</summary>
    public const int Front = 28, Back = 152;
    /// <summary>
    /// In radians. Laps uses its cosine too, so a change here also shifts the lap pivots.
    /// </summary>
    const float Pitch = 0.2f;

    readonly Species who;
    readonly string outfit;
    readonly int taste, splay, width, height;
    /// <summary>
    /// Scale is pixels per figure unit; the origin is the canvas pixel of the figure's zero point
    /// on the floor.
    /// </summary>
    readonly float scale, originX, originY;
    readonly Choreography moves;
    readonly List<Piece> pieces = [];

    /// <summary>
    /// Pivot is in pixels from the top left corner of the cropped picture and may lie outside it.
    /// </summary>
    sealed record Piece(string Name, SKImage Picture, SKPoint Pivot);

    FigureSheet(Species who, string outfit, int taste, float scale, Choreography moves)
    {
        (this.who, this.outfit, this.taste, this.scale, this.moves) = (who, outfit, taste, scale, moves);
        splay = Wardrobe.HasHat(outfit) ? who.Splay : 0;
        // At scale 2 the canvas is 340 by 410 with the origin at (170, 362); at scale 4 all of
        // these double.
        width = (int)(170 * scale);
        height = (int)(205 * scale);
        originX = width / 2f;
        originY = height - 24 * scale;
    }

    public static Viewpoint View(float yaw, float scale, float x, float y) => new(yaw * MathF.PI / 180, Pitch, scale, default, x, y);

    /// <summary>The sheet for the restaurant floor, with pieces from the front and from behind.</summary>
    public static (SKImage Picture, string? Text) ForFloor(Species who, string outfit, int taste)
    {
        var sheet = new FigureSheet(who, outfit, taste, 2, FloorMoves.Shared);
        // Render makes the parts that differ between the two views. Limbs runs for the front
        // alone, and FloorMoves reuses its arms, hands and tail from behind.
        sheet.Render(Front, "");
        sheet.Render(Back, "_b");
        sheet.Limbs(Front);
        sheet.Laps();
        sheet.Things();
        return sheet.Pack(512);
    }

    /// <summary>The sheet for stories and the puzzle: twice as large, facing the viewer.</summary>
    public static (SKImage Picture, string? Text) ForStory(Species who, string outfit, int taste)
    {
        var sheet = new FigureSheet(who, outfit, taste, 4, StoryMoves.Shared);
        sheet.Render(0, "");
        sheet.Limbs(0);
        return sheet.Pack(1024);
    }

    Model Dressed(bool seated = false) => Wardrobe.Dress(who, outfit, taste, seated);

    /// <summary>A piece turns about the place where its bone stands in the description.</summary>
    void Add(string name, string bone, SKImage picture, float lift = 0)
    {
        // Bones are measured upwards in figure units, pixels downwards, hence the minus. At scale
        // 2 a bone at (10, 50) lands on pixel (190, 262); a lift raises the pivot further.
        var (x, y) = moves.Stand(bone);
        Add(name, picture, new(originX + (float)x * scale, originY - ((float)y + lift) * scale));
    }

    void Add(string name, SKImage picture, SKPoint pivot)
    {
        using var bitmap = SKBitmap.FromImage(picture);
        // Grows to hold each pixel with alpha above 2. The first such pixel replaces the empty
        // box, because a union with it would stretch the crop to the top left corner.
        var box = SKRectI.Empty;
        var pixels = bitmap.Pixels;
        for (var i = 0; i < pixels.Length; i++)
            if (pixels[i].Alpha > 2) box = box.IsEmpty ? SKRectI.Create(i % bitmap.Width, i / bitmap.Width, 1, 1) : SKRectI.Union(box, SKRectI.Create(i % bitmap.Width, i / bitmap.Width, 1, 1));
        // A picture without visible pixels adds no piece. Otherwise the pivot moves with the crop:
        // (170, 262) in a box starting at (120, 200) becomes (50, 62).
        if (!box.IsEmpty) pieces.Add(new(name, picture.Subset(box), new(pivot.X - box.Left, pivot.Y - box.Top)));
    }

    /// <summary>Renders one layer: those in <paramref name="shade"/> darken it, the one in <paramref name="hide"/> covers it.</summary>
    SKImage Fire(Model model, int yaw, string show, string[] shade, string hide = "") => Kiln.Fire(
        model.Only(part => part.Layer == show || part.Layer == hide || shade.Contains(part.Layer)), View(yaw, scale, originX, originY), width, height,
        layer => layer == show ? Sight.Seen : layer == hide ? Sight.Hole : Sight.Ghost);

    void Render(int yaw, string end)
    {
        var model = Dressed();
        if (yaw == Back) model = model.Only(part => part.Layer is not ("neck" or "body") || part.Form.Center.Z <= 6); // without buttons, knots and aprons of the front
        var near = yaw == Back ? -1 : 1; // the side of the body that is on the right of the picture
        // The layers in brackets only cast shade here; their own pieces are fired separately, so
        // that each can move on its bone.
        Add($"hips{end}", "body", Fire(model, yaw, "hips", ["ghost", "neck", "body"]));
        Add($"torso{end}", "torso", Fire(model, yaw, "body", ["ghost", "neck"]));
        // The body is a hole here rather than a shade, so the neck piece lacks what the body
        // covers.
        Add($"neck{end}", "torso", Fire(model, yaw, "neck", ["ghost"], "body"));
        // Leg names follow the side of the picture: from behind, leg_r_b is fired from layer
        // leg-1.
        Add($"leg_r{end}", "leg_r", Fire(model, yaw, $"leg{near}", ["body"]));
        Add($"leg_l{end}", "leg_l", Fire(model, yaw, $"leg{-near}", ["body"]));
        HeadAndHat(model, yaw, end);
    }

    void Limbs(int yaw)
    {
        var model = Dressed();
        foreach (var (side, name) in new[] { (1, "r"), (-1, "l") })
        {
            using SKImage free = Fire(model, yaw, $"arm{side}", []), shaded = Fire(model, yaw, $"arm{side}", ["ghost"]);
            Add($"arm_{name}", $"arm_{name}", Sleeve(Half(free, shaded), side));
            // A hand gets the height of its own bone as joint, so its upper end fades into the
            // arm; the arm above is drawn without a fade.
            Add($"hand_{name}", $"hand_{name}", Sleeve(Fire(model, yaw, $"hand{side}", []), side, moves.Stand($"hand_{name}").Y));
        }
        Add("tail", "tail", Fire(model, yaw, "tail", []));
        Add("shadow", "floor", Shadow());
    }

    void Laps()
    {
        var model = Dressed(seated: true);
        // The lift is 13.5 × cos 0.2, about 13.2 units, the same height by which FloorMoves.Sit
        // raises the body. Change both together, or the legs leave the hips.
        foreach (var (side, name) in new[] { (1, "r"), (-1, "l") })
            Add($"lap_{name}", $"lap_{name}", Fire(model, Front, $"leg{side}", ["body"]), 13.5f * MathF.Cos(Pitch));
    }

    /// <summary>The mean of two pictures of one shape: half of the shade below the head, since a raised arm leaves it.</summary>
    SKImage Half(SKImage free, SKImage shaded) => Painted(canvas =>
    {
        // Half opacity atop the free picture averages the colours and keeps its outline: 200 and
        // 120 give 160.
        using var half = new SKPaint { BlendMode = SKBlendMode.SrcATop, Color = Ink.White.Fade(0.5f) };
        canvas.Put(free);
        canvas.Put(shaded, 0, 0, half);
    });

    /// <summary>An arm with the soft dark line that it throws on the body beside it. Below a joint its round end fades, so that the sleeve runs on without a seam.</summary>
    SKImage Sleeve(SKImage limb, int side, double? joint = null) => Painted(canvas =>
    {
        // The shadow falls towards the body: to the left for side 1, to the right for side -1.
        using var line = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadowOnly(-side * 0.9f * scale, 0, 0.5f * scale, 0.5f * scale, Ink.Hex("583060", 0.44f)) };
        using SKPaint cut = new() { BlendMode = SKBlendMode.DstOut }, add = new() { BlendMode = SKBlendMode.Plus };
        canvas.Put(limb, 0, 0, line);
        // Clears the shadow by the limb's own coverage before the limb is added, so no dark line
        // shows through it; a pixel of alpha 0.25 keeps three quarters of the shadow.
        canvas.Put(limb, 0, 0, cut);
        canvas.Put(limb, 0, 0, add);
        // Inside this method height now means the joint's height in figure units, not the canvas
        // height.
        if (joint is not { } height) return;
        var y = originY - (float)height * scale;
        // Runs from nothing, 5 units above the joint, to full strength 1 unit below it: 10 and 2
        // pixels at scale 2.
        using var fade = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = Light.Down(y - 5 * scale, y + scale, SKColors.Transparent, Ink.White) };
        canvas.DrawPaint(fade);
    });

    void HeadAndHat(Model model, int yaw, string end)
    {
        var plain = Face(yaw, Mood.Plain);
        var side = MathF.Sin(yaw * MathF.PI / 180);
        // Shifted sideways by the same side * 2 units as the head in Face; the two must agree or
        // the hat slips off centre.
        using var hat = Kiln.Fire(model.Only(part => part.Layer == "hat"), View(yaw, scale, originX - side * 2 * scale, originY), width, height);
        // Drawn atop, the hat's shadow darkens head pixels only and never spills past the outline.
        using var dark = new SKPaint { BlendMode = SKBlendMode.SrcATop, ImageFilter = SKImageFilter.CreateDropShadowOnly(1.2f * scale, 3.2f * scale, 2.6f * scale, 2.6f * scale, Ink.Hex("702A4A", 0.56f)) };
        Add($"head{end}", "head", Painted(canvas =>
        {
            canvas.Put(plain);
            canvas.Put(hat, 0, 0, dark);
        }));
        // The hat is a piece of its own on its own bone, so it can sway while its shadow stays
        // painted on the head.
        Add($"hat{end}", "hat", hat);
        if (yaw == Back) return;
        foreach (var mood in Head.Moods.Skip(1))
        {
            if (mood == Mood.MouthLaugh && yaw == Front) continue; // nobody laughs out loud on the floor
            // Relies on the order of Mood: the moods for the eyes must stand before MouthOpen.
            var eyes = mood < Mood.MouthOpen;
            if (!eyes && who.Face.Features.MouthWidth == 0) continue;
            // The piece name is cut from the enum name, MouthOpen giving mouth_open. FloorMoves
            // refers to these names as text, so renaming a mood breaks the link without a compile
            // error.
            var name = mood.ToString();
            Add(eyes ? $"eyes_{name[4..].ToLowerInvariant()}" : $"mouth_{name[5..].ToLowerInvariant()}", "head", Change(plain, Face(yaw, mood)));
        }
    }

    SKImage Face(int yaw, Mood mood)
    {
        var side = MathF.Sin(yaw * MathF.PI / 180);
        var neck = View(yaw, scale, originX, originY).Project(V(0, Tailor.Chin, 0));
        // The mood serves as index, so Head.Turn has to return its pictures in the order of the
        // enum.
        var head = Dye.Bath(Head.Turn(who.Face, yaw, splay)[(int)mood], who);
        // Point (75, 118.5) of the 150 unit square is laid on the projected chin, less the
        // sideways shift. At scale 2 the head is drawn 300 pixels wide.
        return Painted(canvas => canvas.DrawImage(head, SKRect.Create(neck.X - (side * 2 + 75) * scale, neck.Y - 118.5f * scale, 150 * scale, 150 * scale), new SKSamplingOptions(SKCubicResampler.CatmullRom)));
    }

    /// <summary>Only what differs from the plain face, with soft edges: closed eyes, another mouth.</summary>
    SKImage Change(SKImage plain, SKImage other)
    {
        using SKBitmap a = SKBitmap.FromImage(plain), b = SKBitmap.FromImage(other), mask = new(new SKImageInfo(width, height));
        // Compares colour only, not alpha, pixel by pixel, which needs equal canvas sizes.
        // Differences of 4, 4 and 4 sum to 12 and still count as the same; 5, 4 and 4 do not.
        mask.Pixels = [.. a.Pixels.Zip(b.Pixels, (p, q) => Math.Abs(p.Red - q.Red) + Math.Abs(p.Green - q.Green) + Math.Abs(p.Blue - q.Blue) > 12 ? SKColors.White : SKColors.Transparent)];
        using var changed = SKImage.FromBitmap(mask);
        // Widens the mask before blurring it, so that the soft edge falls outside the changed
        // pixels. The widening is cut to whole pixels: 2 at scale 2, 4 at scale 4.
        using var soft = new SKPaint { BlendMode = SKBlendMode.DstIn, ImageFilter = SKImageFilter.CreateBlur(0.6f * scale, 0.6f * scale, SKImageFilter.CreateDilate((int)(1.2f * scale), (int)(1.2f * scale))) };
        return Painted(canvas =>
        {
            canvas.Put(other);
            canvas.Put(changed, 0, 0, soft);
        });
    }

    SKImage Shadow() => Painted(canvas =>
    {
        canvas.Glow(originX + 7 * scale, originY, 44 * scale, Ink.Hex("905030"), 0.32f, 0.3f);
        canvas.Glow(originX + 2 * scale, originY, 27 * scale, Ink.Hex("803C28"), 0.44f, 0.3f);
    });

    SKImage Painted(Action<SKCanvas> paint)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        // Runs at once, so pictures that the caller disposes afterwards are still alive while
        // painted. The snapshot outlives the surface.
        paint(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>What hands hold, and the place in it that lies on the bone. Everybody has everything: a player may send any costume to any work.</summary>
    void Things()
    {
        Glaze wood = Glaze.Of(0x9C5A34, 0xD9965A, 0xF7C78A, 0.15f), steel = Glaze.Of(0x3A3348, 0x5C5870, 0x9A98AE, 0.5f), red = Glaze.Of(0x8A2E38, 0xD9483F, 0xFF8A70);
        foreach (var (yaw, end) in new[] { (Front, ""), (Back, "_b") })
        {
            Thing($"tray{end}", V(0, 2, 0), yaw, New().Add(Join(2, Drum(default, 16, 2.6f, 1.2f), Ring(V(0, 1.5f, 0), 18, 1.8f)), Glaze.Of(0x7A3A2E, 0xB5654A, 0xE09A72, 0.25f)));
            // The handle points another way in each view. It begins 14 units from the pan's middle
            // along this direction, for the front at about (7.6, 1.4, -11.7).
            var grip = yaw == Front ? V(13, -1, -20) : V(1.6f, -2.4f, -20);
            Thing($"pan{end}", default, yaw, New().Add(Join(1.5f, Drum(default, 14, 2.4f, 1), Ring(V(0, 2, 0), 14.5f, 1.5f, 1.6f)), steel)
                .Add(Limb(Vector3.Normalize(grip) * 14 + V(0, 2, 0), grip, 1.9f, 2.6f), wood));
        }
        Thing("food", default, Front, New().Add(Join(3, Egg(V(-2, 0, 1), V(9, 4.4f, 6)), Egg(V(3, 0, -1), V(7, 4, 6))), Glaze.Of(0xF0963A, 0xFFCB4A, 0xFFEE9A, 0.3f)));
        Thing("turner", default, 0, New().Add(Limb(V(2, -7, 0), V(-3, 15, 0), 1.7f, 1.5f), wood).Add(Box(V(-4.5f, 21, 0), V(9, 13, 2.4f), 1.1f).Turn(V(-4.5f, 21, 0), 0, 0, 0.22f), steel));
        Thing("sticks", default, 0, New().Add(Limb(V(8, -1, 3), V(-22, 1.2f, 5), 1.3f, 1), red).Add(Limb(V(8, 2, 3), V(-22, 2.8f, 5), 1.3f, 1), red));
        Thing("bite", default, 0, New().Add(Egg(V(-23, 2, 5), V(4.4f, 3.6f, 4)), Tailor.Linen));

        static Model New() => new() { CornerReach = 8, ShadowSharpness = 3 };
    }

    void Thing(string name, Vector3 hold, int yaw, Model model)
    {
        // One camera both fires the thing and projects the hold point, so the pivot falls on the
        // very spot that was drawn.
        var camera = View(yaw, scale, originX, originY);
        Add(name, Kiln.Fire(model, camera, width, height), camera.Project(hold));
    }

    /// <summary>Fills a sheet with shelves, high pieces first, and writes the skin text.</summary>
    (SKImage Picture, string? Text) Pack(int wide)
    {
        const int Gap = 3;
        // The first line of the text is the scale. The invariant culture keeps decimal points from
        // turning into commas.
        var text = new StringBuilder(string.Create(CultureInfo.InvariantCulture, $"{scale}\n"));
        var places = new List<(Piece Piece, int X, int Y)>();
        int x = Gap, y = Gap, row = 0;
        foreach (var piece in pieces.OrderByDescending(piece => piece.Picture.Height))
        {
            // Starts a new shelf below the highest piece of the last one. On a 512 sheet, widths
            // 200 and 180 bring x to 389, and a third of 150 no longer fits. Even an uncropped
            // canvas, 340 or 680 wide, fits its sheet.
            if (x + piece.Picture.Width + Gap > wide) (x, y, row) = (Gap, y + row + Gap, 0);
            places.Add((piece, x, y));
            x += piece.Picture.Width + Gap;
            row = Math.Max(row, piece.Picture.Height);
        }
        using var surface = SKSurface.Create(new SKImageInfo(wide, y + row + Gap));
        foreach (var (piece, left, top) in places)
        {
            surface.Canvas.Put(piece.Picture, left, top);
            // Name, place, size and pivot are parted by spaces, so a piece name must not contain
            // one.
            text.Append(string.Create(CultureInfo.InvariantCulture, $"{piece.Name} {left} {top} {piece.Picture.Width} {piece.Picture.Height} {piece.Pivot.X:0.#} {piece.Pivot.Y:0.#}\n"));
        }
        return (surface.Snapshot(), text.ToString());
    }
}
