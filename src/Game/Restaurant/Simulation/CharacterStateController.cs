namespace Game;

/// <summary>Keeps on this machine which guests have come, and on which seat each sits.</summary>
public sealed class CharacterStateController
{
    public enum CharacterState
    {
        /// <summary>Has not come yet.</summary>
        None = 0,
        Sit = 1,
        Eat = 5,

        /// <summary>Has eaten everything and strolls about.</summary>
        HangAround = 7,
    }

    readonly IPreferences? preferences;
    readonly List<CharacterStateData> states;

    public CharacterStateController(IPreferences? preferences)
    {
        this.preferences = preferences;
        states = preferences?.GetList<CharacterStateData>(PreferencesDefine.RESTAURANT_CHARACTER_STATE, null) ?? [];
    }

    public CharacterState GetState(int missionId) => (CharacterState)(Find(missionId)?.State ?? 0);

    /// <summary>The seat by the id of its action position; 0 when there is none.</summary>
    public int GetSeat(int missionId) => Find(missionId)?.ActionPositionId ?? 0;

    /// <param name="actionPositionId">The seat; without one the present one stays.</param>
    public void SetState(int missionId, CharacterState state, int? actionPositionId = null)
    {
        if (Find(missionId) is not { } held) states.Add(held = new() { MissionId = missionId });
        if (held.State == (int)state && (actionPositionId ?? held.ActionPositionId) == held.ActionPositionId) return;
        (held.State, held.ActionPositionId) = ((int)state, actionPositionId ?? held.ActionPositionId);
        preferences?.SetList(PreferencesDefine.RESTAURANT_CHARACTER_STATE, states);
    }

    public void ClearState(int missionId) => SetState(missionId, CharacterState.None, actionPositionId: 0);

    CharacterStateData? Find(int missionId) => states.Find(state => state.MissionId == missionId);

    public sealed class CharacterStateData
    {
        public int MissionId { get; set; }
        public int State { get; set; }
        public int ActionPositionId { get; set; }
    }
}
