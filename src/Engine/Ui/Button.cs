namespace Engine;

public enum ButtonState { Normal, Hover, Pressed, Disabled }

/// <summary>A picture to press.</summary>
public class Button : Image, IPointerListener
{
    const float ChangeTime = 0.1f;

    readonly ReactiveProperty<ButtonState> state = new(ButtonState.Normal);
    Effect look = Effect.None, lookBefore = Effect.None;
    float change = 1;
    bool isInside;
    bool isPressed;

    public ClickEvent Clicked { get; } = new();

    /// <summary>Off: looks disabled and swallows taps; the switch of its node.</summary>
    public bool Interactable
    {
        get => Node.Interactable;
        set
        {
            Node.Interactable = value;
            UpdateState();
        }
    }

    public ReadOnlyReactiveProperty<ButtonState> State => state;

    /// <summary>The text named "label" inside it.</summary>
    public Text? Label => Find<Text>("label");

    [Setting] public Sprite? Hover { get; set; }
    [Setting] public Sprite? Pressed { get; set; }
    [Setting] public Sprite? Disabled { get; set; }

    /// <summary>How far the contents go down while it is pressed.</summary>
    [Setting] public float Sink { get; set; }

    internal override bool BlocksTaps => true;
    bool IPointerListener.TakesDrag(Vector2 direction) => false;

    internal override Sprite? Shown => OverrideSprite ?? StateSprite ?? Sprite;
    internal override Effect Effect => base.Effect.Then(look);

    Sprite? StateSprite => state.Value switch
    {
        ButtonState.Hover => Hover,
        ButtonState.Pressed => Pressed,
        ButtonState.Disabled => Disabled,
        _ => null,
    };

    Effect LookGoal => StateSprite is null ? LookOf(state.Value) : Effect.None;

    void IPointerListener.OnPointer(PointerPhase phase, in PointerEvent e)
    {
        switch (phase)
        {
            case PointerPhase.Enter: isInside = true; break;
            case PointerPhase.Exit: isInside = false; break;
            case PointerPhase.Down: isPressed = true; break;
            case PointerPhase.Up: isPressed = false; break;
            case PointerPhase.Clicked: Clicked.Invoke(); break;
        }
        if (Node.Exists()) UpdateState();
    }

    protected internal override void OnCreate()
    {
        UpdateState();
        (look, change) = (LookGoal, 1);
    }

    protected internal override void OnUpdate(float dt)
    {
        UpdateState();
        if (change == 1) return;
        change = Math.Min(1, change + Time.RealDelta / ChangeTime);
        look = Effect.Lerp(lookBefore, LookGoal, change);
    }

    protected internal override void OnHide()
    {
        (isInside, isPressed) = (false, false);
        UpdateState();
    }

    protected internal override void OnDestroy()
    {
        Clicked.Complete();
        state.OnCompleted();
    }

    void UpdateState()
    {
        var now = !Interactable ? ButtonState.Disabled
            : isPressed && isInside ? ButtonState.Pressed
            : isInside ? ButtonState.Hover
            : ButtonState.Normal;
        if (now == state.Value) return;
        (lookBefore, change) = (look, 0);
        state.Value = now;
        Node.ContentShift = new(0, now == ButtonState.Pressed ? -Sink : 0);
    }

    /// <summary>What a state does to the picture. White cannot get lighter under the pointer: the light there is warm.</summary>
    static Effect LookOf(ButtonState state) => state switch
    {
        ButtonState.Hover => new(new(1.05f, 0.97f, 0.87f, 1), Vector3.Zero),
        ButtonState.Pressed => new(new(0.9f, 0.9f, 0.9f, 1), Vector3.Zero),
        ButtonState.Disabled => new(new(0.2f, 0.2f, 0.2f, 1), new(0.678f, 0.637f, 0.586f)),
        _ => Effect.None,
    };
}
