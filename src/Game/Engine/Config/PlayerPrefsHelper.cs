namespace Orvane.Game.Engine.Config;

public static class PlayerPrefsHelper
{
    /// <summary>Writes the stored settings to the disk now.</summary>
    public static void Save() => GameRun.Current.Stage.Platform.Prefs.Save();
}
