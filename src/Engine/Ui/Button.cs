namespace Engine;

public enum ButtonState { Normal, Hover, Pressed, Disabled }

/// <summary>A picture to press.</summary>
public class Button : Image, IPointerListener
{
    const float ChangeTime = 0.1f;

    readonly ReactiveProperty<ButtonState> state = new(ButtonState.Normal);
    Look look = Look.Normal;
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
    internal override Effect Effect => look.On(base.Effect);

    Sprite? StateSprite => state.Value switch
    {
        ButtonState.Hover => Hover,
        ButtonState.Pressed => Pressed,
        ButtonState.Disabled => Disabled,
        _ => null,
    };

    Look LookGoal => StateSprite is null ? Look.Of(state.Value) : Look.Normal;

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
        look = LookGoal;
    }

    protected internal override void OnUpdate(float dt)
    {
        UpdateState();
        if (look != LookGoal) look = look.Toward(LookGoal, Time.RealDelta / ChangeTime);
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
        state.Value = now;
        Node.ContentShift = new(0, now == ButtonState.Pressed ? -Sink : 0);
    }

    /// <summary>What a state does to the picture.</summary>
    readonly record struct Look(float Light, float Grey)
    {
        static readonly Vector3 GreyColor = new(0.847f, 0.796f, 0.733f);

        public static readonly Look Normal = new(1, 0);

        public static Look Of(ButtonState state) => state switch
        {
            ButtonState.Hover => new(1.04f, 0),
            ButtonState.Pressed => new(0.9f, 0),
            ButtonState.Disabled => new(1, 0.8f),
            _ => Normal,
        };

        public Look Toward(Look goal, float step) => new(Toward(Light, goal.Light, step * 0.14f), Toward(Grey, goal.Grey, step));

        public Effect On(Effect effect)
        {
            if (this == Normal) return effect;
            var kept = Light * (1 - Grey);
            var factor = effect.Factor * kept;
            factor.W = effect.Factor.W;
            return new(factor, effect.Addition * kept + GreyColor * Grey);
        }

        static float Toward(float from, float to, float step) =>
            Math.Abs(to - from) <= step ? to : from + Math.Sign(to - from) * step;
    }
}
