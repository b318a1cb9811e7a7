namespace Game;

/// <summary>
/// Plays staged steps one after the other, in the order asked for. Meanwhile the play is held; when the last step has ended,
/// the board is judged. A step starts another without awaiting it, or it would wait for itself.
/// </summary>
sealed class PuzzleSteps(PuzzleModel model, Component owner)
{
    readonly Gate gate = new(1);

    public async Task Stage(Func<Task> step)
    {
        using var hold = model.Hold(owner.Gone);
        using (await gate.Enter(owner.Gone)) await step();
    }
}
