namespace Game;

/// <summary>Points at a node: appears when that is shown and at rest, follows it, and goes while something covers it.</summary>
public sealed class TutorialArrow : Component
{
    const float TAP_ARROW_OFFSET = 90, UI_ARROW_OFFSET = 30;
    const float SideSwing = 50, LeastSwing = 16, SwingTime = 0.5f;

    /// <summary>Half of its picture, rim and shadow included.</summary>
    const float Reach = 66;
    const float RestTime = 0.12f, Still = 0.6f;

    [Wired] Node picture = null!;

    Node? target;
    ArrowDirection direction;
    Vector2 lastPlace;
    float rested;

    [Setting] public bool IsEmphasis { get; set; }

    public bool IsShown => picture.Visible;

    /// <summary>An emphasis from the side comes from the other one than the arrow that asks for a tap.</summary>
    Vector2 Toward => direction switch
    {
        ArrowDirection.Down => -Vector2.UnitY,
        ArrowDirection.Right => IsEmphasis ? -Vector2.UnitX : Vector2.UnitX,
        ArrowDirection.Left => IsEmphasis ? Vector2.UnitX : -Vector2.UnitX,
        _ => Vector2.UnitY,
    };

    public void Point(Node at, ArrowDirection direction)
    {
        if (at == target && direction == this.direction) return;
        Hide();
        (target, this.direction) = (at, direction);
    }

    public void Hide()
    {
        target = null;
        rested = 0;
        Show(false);
    }

    protected override void OnCreate() => picture.Visible = false;

    protected override void OnLateUpdate(float dt)
    {
        if (target.OrNull() is not { IsShown: true } at || IsCovered(at))
        {
            rested = 0;
            Show(false);
            return;
        }
        var rect = at.ScreenRect;
        rested = Vector2.Distance(rect.Center, lastPlace) < Still ? rested + dt : 0;
        lastPlace = rect.Center;
        if (!picture.Visible && rested < RestTime) return;
        var place = rect.Center - Toward * Distance(rect);
        var edge = new Vector2(Screen.Width, Screen.Height) / 2 - new Vector2(Reach);
        Node.Position = Vector2.Clamp(place, -edge, edge);
        Show(true, Vector2.Dot(Node.Position - place, Toward));
    }

    /// <summary>Dialogs on their way in or out still move what lies in them.</summary>
    static bool IsCovered(Node at) => DialogManager.Instance.CurrentShowDialog is { } dialog && (dialog.IsWait || !at.IsWithin(dialog.Node));

    float Distance(Rect rect)
    {
        var half = Toward.X == 0 ? rect.Height / 2 : rect.Width / 2;
        return half + (IsEmphasis ? picture.Size.Y / 2 + UI_ARROW_OFFSET : TAP_ARROW_OFFSET);
    }

    /// <param name="pushed">How much nearer than usual the screen's edge has brought it: so much less it swings.</param>
    void Show(bool isShown, float pushed = 0)
    {
        if (picture.Visible == isShown) return;
        picture.Visible = isShown;
        picture.StopTweens();
        if (!isShown) return;
        Node.Rotation = MathF.Atan2(-Toward.X, Toward.Y) * 180 / MathF.PI;
        picture.Position = Vector2.Zero;
        picture.Scale = new(0.4f);
        picture.ScaleTo(1, 0.25f, Ease.OutBack);
        // The tip just touches its target, whose text stays free.
        var gap = (IsEmphasis ? UI_ARROW_OFFSET : TAP_ARROW_OFFSET - picture.Size.Y / 2) - pushed;
        var swing = IsEmphasis && Toward.X != 0 ? -SideSwing : Math.Max(LeastSwing, gap);
        Sequence.On(picture)
            .Wait(0.08f).Then(picture.MoveTo(0, swing, SwingTime, Ease.InOutCubic))
            .Wait(0.16f).Then(picture.MoveTo(0, 0, SwingTime, Ease.InOutCubic))
            .Loop();
    }
}
