namespace Game;

/// <summary>The row of cards above home's controls: an order each, in the order in which their guests have sat down.</summary>
public sealed class RestaurantView : Component, ITutorialAction
{
    const float Interval = 114;

    [Wired] Template<MissionIcon> missionIcon = null!;
    [Wired] Node missionParent = null!;
    [Wired] KeyMissionIcon keyMissionIcon = null!;

    readonly List<MissionIcon> missionIcons = [];
    readonly ImageLoader imageLoader = new();
    MissionController missions = null!;

    public KeyMissionIcon KeyMissionIcon => keyMissionIcon;

    IEnumerable<MissionIconBase> Shown => keyMissionIcon.Node.Visible ? [.. missionIcons, keyMissionIcon] : missionIcons;

    /// <summary>Begins anew with the orders of one restaurant level, and follows them until the result is disposed.</summary>
    public IDisposable Follow(MissionController missions)
    {
        this.missions = missions;
        missionIcons.Clear();
        missionParent.DestroyChildren();
        keyMissionIcon.Node.Visible = false;
        if (missions.KeyMissionData is { } key) keyMissionIcon.SetData(key, imageLoader);
        return Disposable.Combine(
            missions.OnUpdateMissions.Subscribe(_ => RemoveEnded()),
            missions.OnUpdateCookOrder.Subscribe(_ => Refresh()),
            UserDataCache.Instance.UserData.OnUpdateUserData.Subscribe(_ => Refresh()));
    }

    /// <summary>The guest sits, and his card comes; at once when he has long been sitting.</summary>
    public void Show(RestaurantMissionData mission, bool isNew)
    {
        if (mission.IsKeyMission)
        {
            keyMissionIcon.Node.Visible = true;
            return;
        }
        if (missionIcons.Exists(icon => icon.Mission == mission)) return;
        var icon = missionIcon.Copy(missionParent);
        icon.SetData(mission, imageLoader);
        missionIcons.Add(icon);
        if (isNew) Enter(icon).Forget();
        else icon.StandOn(PlaceOf(icon));
    }

    public IEnumerable<Node>? Targets(string name) => name switch
    {
        "MissionIcon" => missionIcons.Take(1).Select(icon => icon.Card),
        "CookingBalloon" => missionIcons.Take(1).Select(icon => icon.Balloon),
        "KeyMissionIcon" => [keyMissionIcon.Card],
        "KeyCookingBalloon" => [keyMissionIcon.Balloon],
        _ => null,
    };

    Vector2 PlaceOf(MissionIcon icon) => new(Interval * missionIcons.IndexOf(icon), 0);

    /// <summary>A card does not come while the row is closing a gap.</summary>
    async Task Enter(MissionIcon icon)
    {
        icon.Node.Visible = false;
        await icon.Wait.Until(() => !missionIcons.Exists(other => other.IsMoving));
        if (!missionIcons.Contains(icon)) return;
        icon.Node.Visible = true;
        await icon.Arise(PlaceOf(icon));
    }

    /// <summary>The special guest has gone too when the medals for his order have been spent on something else.</summary>
    void RemoveEnded()
    {
        if (keyMissionIcon.Node.Visible && !missions.RestaurantMissionDatas.Contains(keyMissionIcon.Mission)) keyMissionIcon.Node.Visible = false;
        foreach (var icon in missionIcons.Where(icon => !missions.RestaurantMissionDatas.Contains(icon.Mission)).ToArray())
        {
            missionIcons.Remove(icon);
            icon.Leave().Forget();
        }
        foreach (var icon in missionIcons.Where(icon => icon.Node.Visible && icon.Place != PlaceOf(icon))) icon.Slide(PlaceOf(icon)).Forget();
    }

    void Refresh()
    {
        foreach (var icon in Shown) icon.Refresh();
    }
}
