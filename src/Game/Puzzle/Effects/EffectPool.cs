namespace Game;

/// <summary>As many copies of an effect as play at once.</summary>
public sealed class EffectPool : Component
{
    Pool<EffectBurst>? pool;

    /// <summary>The template of the effect.</summary>
    [Setting] public string Effect { get; set; } = "";

    public void Run(Vector2 worldPosition) => Play(worldPosition).Forget();

    async Task Play(Vector2 worldPosition)
    {
        pool ??= new(Resources.Template<EffectBurst>($"Puzzle/Prefabs/Effects/{Effect}")!, Node);
        var effect = pool.Rent();
        effect.Run(worldPosition);
        await Wait.Seconds(effect.Seconds);
        effect.Node.Visible = false;
        pool.Return(effect);
    }
}
