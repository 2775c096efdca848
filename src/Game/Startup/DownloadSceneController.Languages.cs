using Orvane.Game.Net.Account;

namespace Orvane.Game.Startup;

/// <summary>The language of the run. Another one than at the last start throws all tables away, since they speak it too.</summary>
public sealed partial class DownloadSceneController
{
    private const string LastLanguageKey = "CurrentServerLanguage", LastUserLanguageKey = "currentSavedLanguageKey",
        Translations = "Translations", TranslationVersion = "ClientTranslationVersion";

    private async Task DownloadTranslations()
    {
        // Without new ones the game speaks as well as it can.
        if (FeatureManager.enableTranslationTable && await FetchTranslations())
            Remember(LastLanguageKey, LocalizationManager.Instance.CurrentServerLanguage);
        else OvsDebug.LogWarning("Translations failed to download! May default to use cached translations.");
        SpeakToPlayer();
        // A report of a fault says whose it was.
        Stage.Run.Log.Info($"user-id {My.User.Id}");
        ForgetOtherLanguage();
        Run(ShowHints(HintSeconds));
    }

    private async Task<bool> FetchTranslations()
    {
        LocalizationManager languages = LocalizationManager.Instance;
        if (languages.CurrentServerLanguage == "en")
        {
            // These came with the game.
            languages.ClearTranslations();
            return true;
        }
        translationText.Object.Active = true;
        bool isLoaded = languages.HasLoadedDesignsHelper(Translations) && languages.ClientLanguageMatch;
        Outcome ended = await Take(isLoaded, languages.DownloadTranslations, languages.LoadTranslations,
            TranslationVersion, Settings.ClientTranslationVersion, languages.HasFile(Translations));
        translationText.Object.Active = false;
        return ended.Succeeded;
    }

    /// <summary>In the language of their account. One without a language gets that of the game.</summary>
    private static void SpeakToPlayer()
    {
        LocalizationManager languages = LocalizationManager.Instance;
        OvUser user = My.User;
        if (languages.HasOneLanguage || string.IsNullOrWhiteSpace(user.LanguageKey))
        {
            string language = languages.HasOneLanguage ? languages.CurrentServerLanguage
                : languages.ConvertLanguageStringToServerLanguageKey(UserManager.Instance.GetLanguage());
            languages.ChangeLanguage(language);
            UserManager.Instance.UpdateUserLanguageKey(language);
        }
        else languages.ChangeLanguage(user.LanguageKey);
    }

    /// <summary>The tables that are stored speak the language of whoever played last.</summary>
    private void ForgetOtherLanguage()
    {
        string language = My.User.LanguageKey, lastLanguage = Stage.Platform.Prefs.GetText(LastUserLanguageKey);
        if (lastLanguage == language) return;
        if (lastLanguage.Length > 0)
        {
            StoredData.ClearPlayerPrefVersionNumbers();
            StoredData.DeleteTempFiles(true);
        }
        Remember(LastUserLanguageKey, language);
    }

    private void Remember(string key, string language)
    {
        Stage.Platform.Prefs.Set(key, language);
        PlayerPrefsHelper.Save();
    }
}
