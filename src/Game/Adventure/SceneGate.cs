using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;

namespace Orvane.Game.Adventure;

/// <summary>What a scene of its own has to know before it begins: today's settings and offers, who plays, and their language.</summary>
/// <param name="scene">Whoever has left it hears nothing.</param>
/// <param name="back">After what can't be mended here.</param>
public sealed class SceneGate(SceneObject scene, Action next, Action back)
{
    private static SettingsManager Settings => SettingsManager.Instance;

    public void Pass()
    {
        if (IsNewDay("SettingsRefresh")) Settings.settingsDownloaded = false;
        if (Settings.settingsDownloaded) CheckSettings("Settings Already Completed", true);
        else Settings.DownloadSettings(new(scene, (message, success, _, _) => CheckSettings(message, success)));
    }

    /// <summary>Tables of another version than the game's would tell another story than the server's.</summary>
    private void CheckSettings(string message, bool success)
    {
        int known = scene.Stage.Platform.Prefs.GetInt(Configuration.Instance.Server + "ServerSettingVersion");
        if (known != Settings.settings.ServerSettingVersion) Refuse("Design Version Mismatch Detected");
        else if (!success) Refuse(message);
        else
        {
            if (IsNewDay("LiveOpsRefresh")) Settings.liveOpsDownloaded = false;
            if (Settings.liveOpsDownloaded) SignIn("LiveOps Already Completed", true);
            else Settings.DownloadLiveOps(new(scene, (told, succeeded, _, _) => SignIn(told, succeeded)));
        }
    }

    private void SignIn(string message, bool success)
    {
        if (!success) Refuse(message);
        else if (UserManager.Instance.userLogin.UserId != 0) EnterScene("Login Already Completed", true);
        else UserManager.Instance.DownloadUserLogin(new(scene, (told, succeeded, _, _) => EnterScene(told, succeeded)));
    }

    private void EnterScene(string message, bool success)
    {
        if (!success)
        {
            Refuse(message);
            return;
        }
        if (My.User.LanguageKey is { Length: > 0 } language) LocalizationManager.Instance.ChangeLanguage(language);
        next();
    }

    private void Refuse(string message) => AlertController.ShowError(message, back);

    private static bool IsNewDay(string key) => RefreshDateHelper.ShouldRefresh(key, 0, 0, static () => true);
}
