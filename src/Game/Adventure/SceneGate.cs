using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;

namespace Orvane.Game.Adventure;

/// <summary>What a scene of its own has to know before it begins: today's settings and offers, who plays, and their language.</summary>
/// <param name="scene">Whoever has left it hears nothing.</param>
/// <param name="back">After what can't be mended here.</param>
public sealed class SceneGate(Component scene, Action next, Action back)
{
    private static SettingsManager Settings => SettingsManager.Instance;

    public void Pass()
    {
        if (IsNewDay("SettingsRefresh")) Settings.settingsDownloaded = false;
        if (Settings.settingsDownloaded) CheckSettings(default);
        else Settings.DownloadSettings(scene.WhileHere(CheckSettings));
    }

    /// <summary>Tables of another version than the game's would tell another story than the server's.</summary>
    private void CheckSettings(Outcome ended)
    {
        int known = scene.Stage.Platform.Prefs.GetInt(Configuration.Instance.Server + "ServerSettingVersion");
        if (known != Settings.settings.ServerSettingVersion) Refuse("Design Version Mismatch Detected".Translate());
        else if (!ended.Succeeded) Refuse(ended.Message);
        else
        {
            if (IsNewDay("LiveOpsRefresh")) Settings.liveOpsDownloaded = false;
            if (Settings.liveOpsDownloaded) SignIn(default);
            else Settings.DownloadLiveOps(scene.WhileHere(SignIn));
        }
    }

    private void SignIn(Outcome ended)
    {
        if (!ended.Succeeded) Refuse(ended.Message);
        else if (UserManager.Instance.userLogin.UserId != 0) EnterScene(default);
        else UserManager.Instance.DownloadUserLogin(scene.WhileHere(EnterScene));
    }

    private void EnterScene(Outcome ended)
    {
        if (!ended.Succeeded)
        {
            Refuse(ended.Message);
            return;
        }
        if (My.User.LanguageKey is { Length: > 0 } language) LocalizationManager.Instance.ChangeLanguage(language);
        next();
    }

    private void Refuse(string message) => AlertController.ShowError(message, back);

    private static bool IsNewDay(string key) => RefreshDateHelper.ShouldRefresh(key, 0, 0, static () => true);
}
