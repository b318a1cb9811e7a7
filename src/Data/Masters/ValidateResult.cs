namespace Data;

/// <summary>A row that breaks a rule of the data.</summary>
public sealed record ValidateFault(object Row, string Message)
{
    public override string ToString() => $"{Row.GetType().Name}: {Message}";
}

/// <summary>What a check of the master data found.</summary>
public sealed class ValidateResult
{
    readonly List<ValidateFault> faults = [];

    public IReadOnlyList<ValidateFault> Faults => faults;

    internal void Add(object row, string message) => faults.Add(new ValidateFault(row, message));
}

/// <summary>A master record with a rule of its own.</summary>
interface IValidatable
{
    void Validate(MemoryDatabase database, ValidateResult result);
}
