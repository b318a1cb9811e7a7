namespace Data;

/// <summary>What the boards of the endless course and of events have in common.</summary>
public interface IEndlessBoard
{
    int StageId { get; }

    int StageOrder { get; }

    int Pattern { get; }

    int AddTile { get; }

    int UseTile { get; }

    int GimmickId { get; }

    int RecoverTime { get; }

    int ClearRecoverTime { get; }

    int Token { get; }
}
