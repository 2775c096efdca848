using Orvane.Game.Net.Account;

namespace Orvane.Game.Settings.Options;

/// <summary>The one way to another language.</summary>
public static class GameLanguage
{
    /// <summary>The game begins anew in the language that the player picks.</summary>
    public static void Ask() => LanguagePanel.Open(new LanguageQuestion(static name =>
        ChangeGameLanguage(LocalizationManager.Instance.ConvertLanguageStringToServerLanguageKey(name))));

    /// <summary>
    /// The server hears of it first: it has the last word at the next login.
    /// Then the game starts anew, with texts and tables in that language.
    /// </summary>
    public static void ChangeGameLanguage(string languageKey)
    {
        LocalizationManager languages = LocalizationManager.Instance;
        if (languages.HasOneLanguage || languageKey == Current) return;
        UserManager.Instance.ChangeLanguage(languageKey, AlertController.WaitThen(() =>
        {
            Prefs prefs = GameRun.Current.Stage.Platform.Prefs;
            My.User.LanguageKey = languageKey;
            prefs.Set("LastServerLanguage", languageKey);
            languages.ClearTranslations();
            languages.ChangeLanguage(languageKey);
            prefs.Set("currentSavedLanguageKey", languages.CurrentServerLanguage);
            StoredData.ClearPlayerPrefVersionNumbers();
            StoredData.DeleteTempFiles(true);
            GameController.ReloadGame();
        }));
    }

    /// <summary>The player's own, as far as the game speaks it.</summary>
    public static string Current => My.User.LanguageKey is { Length: > 0 } key
        ? LocalizationManager.Instance.GetSupportedServerLanguage(key) : LocalizationManager.Instance.CurrentServerLanguage;
}
