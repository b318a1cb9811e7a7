namespace Game;

/// <summary>The sign before a closed country: its name and what opens it. A tap rocks it.</summary>
public sealed class CourseMapSign : Component
{
    const float RockDegrees = 5, RockSeconds = 0.5f;
    const int RockSwings = 4;

    [Wired] Text countryText = null!;
    [Wired] Text conditionText = null!;
    Tween? rocking;

    [Setting] public int CountryId { get; set; }

    protected override void OnCreate()
    {
        Pointer.Down.Subscribe(_ => Rock()).AddTo(this);
        var masters = DatabaseManager.Instance;
        if (!masters.CountryMasterTable.TryFindByCountryId(CountryId, out var country)) return;
        countryText.Value = country.Name ?? "";
        conditionText.Value = string.Join('\n',
            from condition in masters.RestaurantOpenConditionMasterTable.All
            where condition.OpenCountryId == CountryId && masters.CountryMasterTable.TryFindByCountryId(condition.ConditionCountryId, out _)
            select $"{masters.CountryMasterTable.FindByCountryId(condition.ConditionCountryId).Name} レベル{condition.Level}で 開店");
    }

    void Rock()
    {
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_NEGATIVE01);
        rocking?.Finish();
        rocking = Node.ShakeTurn(RockDegrees, RockSwings, RockSeconds);
    }
}
