namespace Game;

/// <summary>Lets everybody do one thing after the other.</summary>
public sealed class WorkController(RestaurantModel model)
{
    sealed class Queue(IEnumerator<CharacterWorkBase> works)
    {
        public IEnumerator<CharacterWorkBase> Works => works;
        public bool IsStarted { get; set; }

        /// <summary>Nothing follows the present work.</summary>
        public bool IsLast { get; set; }
    }

    readonly Dictionary<CharacterBase, Queue> queues = [];

    public bool IsBusy(CharacterBase character) => queues.ContainsKey(character);

    /// <summary>What somebody is doing, by the name of its class.</summary>
    public string? GetTaskType(CharacterBase character) => queues.GetValueOrDefault(character)?.Works.Current?.GetType().Name;

    /// <summary>Gives somebody something to do, in place of what he is doing. What he needs for it is his from now on.</summary>
    public void AddCommand(CharacterCommandBase command)
    {
        Clear(command.Character);
        Next(command.Character, queues[command.Character] = new(command.Works().GetEnumerator()));
    }

    /// <summary>Drops what somebody is doing. All that he held is free again, and nobody hears of its end.</summary>
    public void Clear(CharacterBase character)
    {
        if (!queues.Remove(character, out var queue)) return;
        queue.Works.Dispose();
        character.CarriedCookingId = 0;
    }

    /// <summary>Lets somebody end the work that he is at, and drops what was to follow.</summary>
    public void WorkLast(CharacterBase character) => queues.GetValueOrDefault(character)?.IsLast = true;

    public void AllClear()
    {
        foreach (var character in queues.Keys.ToArray()) Clear(character);
    }

    /// <summary>One frame of one person. A work that fails is told once and left out.</summary>
    internal void WorkExecute(CharacterBase character, float dt)
    {
        if (!queues.TryGetValue(character, out var queue)) return;
        var isDone = true;
        try
        {
            isDone = queue.IsStarted ? queue.Works.Current.TaskUpdate(dt) : queue.Works.Current.Start(model, character);
            queue.IsStarted = true;
        }
        catch (Exception failure)
        {
            Log.Error($"{character}: {failure}");
        }
        if (isDone) Next(character, queue);
    }

    void Next(CharacterBase character, Queue queue)
    {
        queue.IsStarted = false;
        try
        {
            if (!queue.IsLast && queue.Works.MoveNext()) return;
        }
        catch (Exception failure)
        {
            Log.Error($"{character}: {failure}");
        }
        if (queues.GetValueOrDefault(character) == queue) Clear(character);
    }
}
