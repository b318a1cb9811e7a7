using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Turns a window's events into those of the loop, with places in canvas units.</summary>
sealed unsafe class WindowInput(SDL_Window* window)
{
    const byte LeftButton = 1;

    bool isHeld;
    bool hasSecond;

    public void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Move(ToCanvas(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.button == LeftButton:
                Press(ToCanvas(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.button == LeftButton:
                Release(InputKind.Up, ToCanvas(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                // Where the button is let go over another window, this one may hear nothing of it.
                Release(InputKind.Cancel, Loop.Current.Input.Position);
                Loop.Current.LoseFocus();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Post(InputKind.Wheel, ToCanvas(e.wheel.mouse_x, e.wheel.mouse_y), e.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when !e.key.repeat || SDL_TextInputActive(window):
                Post(InputKind.KeyDown, text: Name(e.key));
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Post(InputKind.KeyUp, text: Name(e.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Post(InputKind.Text, text: e.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                var composed = e.edit.GetText() ?? "";
                Post(InputKind.Composition, text: composed, chosen: Chosen(composed, e.edit.start, e.edit.length));
                break;
        }
    }

    /// <summary>Opens the input method beside the caret, or closes it.</summary>
    public void TakeText(Rect? caret)
    {
        if (caret is not { } area)
        {
            SDL_StopTextInput(window);
            return;
        }
        var (zoom, middle) = Fit();
        var place = new SDL_Rect
        {
            x = (int)(middle.X + area.X * zoom), y = (int)(middle.Y - area.Top * zoom),
            w = Math.Max(1, (int)(area.Width * zoom)), h = (int)(area.Height * zoom),
        };
        SDL_SetTextInputArea(window, &place, 0);
        if (!SDL_TextInputActive(window)) SDL_StartTextInput(window);
    }

    static void Post(InputKind kind, Vector2 position = default, float amount = 0, string text = "", (int From, int To)? chosen = null) =>
        Loop.Current.Input.Post(new(kind, position, amount, text, chosen));

    /// <param name="start">In letters, of which some take two characters; -1: not known.</param>
    internal static (int From, int To)? Chosen(string composed, int start, int length)
    {
        if (start < 0) return null;
        return (IndexOf(start), IndexOf(start + Math.Max(0, length)));

        int IndexOf(int letter) => composed.EnumerateRunes().Take(letter).Sum(static rune => rune.Utf16SequenceLength);
    }

    /// <summary>The letter of a key does not change with Shift; with Ctrl, or Cmd, it is a command.</summary>
    static string Name(in SDL_KeyboardEvent key)
    {
        var name = key.key switch
        {
            SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => "Enter",
            var other => SDL_GetKeyName(other) ?? "",
        };
        if ((key.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0) return "Ctrl+" + name;
        return (key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0 ? "Shift+" + name : name;
    }

    void Press(Vector2 place)
    {
        isHeld = true;
        Post(InputKind.Down, place);
        // With Alt a second finger mirrors the first, for developers.
        hasSecond = (SDL_GetModState() & SDL_Keymod.SDL_KMOD_ALT) != 0;
        if (hasSecond) Post(InputKind.SecondDown, -place);
    }

    void Move(Vector2 place)
    {
        Post(InputKind.Move, place);
        if (hasSecond) Post(InputKind.SecondMove, -place);
    }

    void Release(InputKind kind, Vector2 place)
    {
        if (!isHeld) return;
        isHeld = false;
        Post(kind, place);
        if (hasSecond) Post(InputKind.SecondUp, -place);
        hasSecond = false;
    }

    Vector2 ToCanvas(float x, float y)
    {
        var (zoom, middle) = Fit();
        return new((x - middle.X) / zoom, (middle.Y - y) / zoom);
    }

    /// <summary>How the canvas lies in the window, in the window's own units.</summary>
    (float Zoom, Vector2 Middle) Fit()
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        return (Math.Max(0.01f, Math.Min(width / Screen.Width, height / Screen.Height)), new(width / 2f, height / 2f));
    }
}
