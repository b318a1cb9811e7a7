using System.Text;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// A small window with a text and a button. It needs nothing of the game but its fonts: systems write in their own boxes with what they
/// have, and that is not always Japanese.
/// </summary>
sealed unsafe class MessageWindow : IDisposable
{
    const float Width = 580, Edge = 36, Icon = 72, Gap = 22, ButtonWidth = 180, ButtonHeight = 52;

    static readonly SKColor Page = new(0xFFFFF4DF), Ink = new(0xFF5A3A28), Weak = new(0xFFA07C62), Coral = new(0xFFF2684A), CoralEdge = new(0xFFC9472E);

    readonly SKFont large = Font("ExtraBold", 20), small = Font("Medium", 13), label = Font("ExtraBold", 20);
    readonly SKImage? icon = Find("app/icon.webp") is { } file ? SKImage.FromEncodedData(file) : null;
    readonly List<(string Text, SKFont Font)> lines = [];
    readonly SDL_Window* window;
    readonly CpuSurface surface;
    readonly SKRect button;
    readonly float textHeight;

    /// <summary>How large the player has set the desktop's letters.</summary>
    readonly float scale;

    /// <exception cref="NoDisplayException">No window can open.</exception>
    public MessageWindow(string title, string text)
    {
        var paragraphs = text.Split("\n\n", 2);
        foreach (var line in Wrap(paragraphs[0], large, Width - 2 * Edge - Icon - Gap)) lines.Add((line, large));
        foreach (var line in paragraphs[1..].SelectMany(more => Wrap(more, small, Width - 2 * Edge - Icon - Gap))) lines.Add((line, small));
        textHeight = lines.Sum(line => line.Font.Spacing);
        var top = Edge + Math.Max(Icon, textHeight) + Gap;
        button = SKRect.Create((Width - ButtonWidth) / 2, top, ButtonWidth, ButtonHeight);

        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO)) throw new NoDisplayException(SDL_GetError() ?? "");
        scale = SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay()) is > 0 and var wished ? wished : 1;
        window = SDL_CreateWindow(title, (int)(Width * scale), (int)((button.Bottom + Edge) * scale), SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window is null) throw new NoDisplayException(SDL_GetError() ?? "");
        surface = new(window);
    }

    /// <summary>Until the player has closed it.</summary>
    public void Run()
    {
        SDL_Event e;
        do
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            if (surface.Begin(width, height) is not { } shown) continue;
            Draw(shown.Canvas, width / Width);
            surface.End();
        }
        while (SDL_WaitEvent(&e) && !IsEnd(e));
    }

    public void Dispose()
    {
        surface.Dispose();
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    bool IsEnd(in SDL_Event e) => e.Type switch
    {
        SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED => true,
        SDL_EventType.SDL_EVENT_KEY_DOWN => e.key.key is SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER or SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_SPACE,
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP => button.Contains(e.button.x / scale, e.button.y / scale),
        _ => false,
    };

    void Draw(SKCanvas canvas, float zoom)
    {
        canvas.ResetMatrix();
        canvas.Scale(zoom);
        canvas.Clear(Page);
        using var paint = new SKPaint { IsAntialias = true };
        var smooth = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        if (icon is not null) canvas.DrawImage(icon, SKRect.Create(Edge, Edge, Icon, Icon), smooth, paint);

        var y = Edge + Math.Max(0, (Icon - textHeight) / 2);
        foreach (var (text, font) in lines)
        {
            paint.Color = font == large ? Ink : Weak;
            canvas.DrawText(text, Edge + Icon + Gap, y - font.Metrics.Ascent, SKTextAlign.Left, font, paint);
            y += font.Spacing;
        }

        paint.Color = CoralEdge;
        canvas.DrawRoundRect(button with { Bottom = button.Bottom + 4 }, ButtonHeight / 2, ButtonHeight / 2, paint);
        paint.Color = Coral;
        canvas.DrawRoundRect(button, ButtonHeight / 2, ButtonHeight / 2, paint);
        paint.Color = SKColors.White;
        canvas.DrawText("とじる", button.MidX, button.MidY - (label.Metrics.Ascent + label.Metrics.Descent) / 2, SKTextAlign.Center, label, paint);
    }

    static IEnumerable<string> Wrap(string text, SKFont font, float width)
    {
        foreach (var paragraph in text.Split('\n'))
        {
            Rune[] letters = [.. paragraph.EnumerateRunes()];
            var start = 0;
            foreach (var end in Paragraph.Divide([.. letters.Select(static letter => letter.Value)], font.GetGlyphWidths(paragraph), width))
            {
                yield return string.Concat(letters[start..end]);
                start = end;
            }
        }
    }

    static SKFont Font(string name, float size) =>
        new(SKTypeface.FromFile(Find($"fonts/{name}.ttf") ?? throw new FileNotFoundException($"The font {name} is missing from the content.")), size) { Subpixel = true, Edging = SKFontEdging.Antialias };

    static string? Find(string file) => ContentStore.FindFolders().Select(folder => Path.Combine(folder, file)).FirstOrDefault(File.Exists);
}
