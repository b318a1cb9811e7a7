namespace Game;

/// <summary>Asks for a tap anywhere.</summary>
public sealed class TapStartPerformer : Component
{
    [Wired] Animator animator = null!;

    /// <summary>Ends when the tap has come and the request has left.</summary>
    public async Task Run()
    {
        Node.Visible = true;
        animator.Play("tapStartLoop");
        await Wait.Until(static () => Input.Pressed);
        await Wait.For(animator.Play("tapStartOut"));
        Node.Visible = false;
    }

    protected override void OnCreate() => Node.Visible = false;
}
