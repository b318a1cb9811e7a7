namespace Game;

/// <summary>The settings file that names the version by which the server accepts or refuses a client.</summary>
public sealed record AppInfo(int AppVersion);
