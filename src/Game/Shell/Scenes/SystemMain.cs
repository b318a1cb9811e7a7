namespace Game;

/// <summary>The Main of the scene "System", which stays loaded for the whole run.</summary>
public sealed class SystemMain : SceneCustomBase
{
    public override bool IsReplace => false;

    protected override async Task Loading()
    {
        await Platform.Reports.SetUp();
        AttributionReporter.SendBoot();
    }

    protected override void Initialize()
    {
        var preferences = UtilPreferences.Instance;
        if (!preferences.Has(PreferencesDefine.NOTIFICATION_FLAG)) preferences.SetBool(PreferencesDefine.NOTIFICATION_FLAG, true);
        SystemSceneLoader.Instance.IsStart = true;
    }
}
