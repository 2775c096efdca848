using Orvane.Game.Net.Account;

namespace Orvane.Game.Startup;

/// <summary>The language of the run. Another one than at the last start throws all tables away, since they speak it too.</summary>
public sealed partial class DownloadSceneController
{
    private const string LastLanguageKey = "CurrentServerLanguage", LastUserLanguageKey = "currentSavedLanguageKey",
        Translations = "Translations", TranslationVersion = "ClientTranslationVersion";

    private void DownloadTranslations()
    {
        LocalizationManager languages = LocalizationManager.Instance;
        ShowStep("Translations");
        if (languages.CurrentServerLanguage == "en")
        {
            // These came with the game.
            languages.ClearTranslations();
            CompleteTranslationsDownload(areNew: true);
            return;
        }
        translationText.Object.Active = true;
        bool isLoaded = languages.HasLoadedDesignsHelper(Translations) && languages.ClientLanguageMatch;
        InitiateDownload(isLoaded, languages.DownloadTranslations, languages.LoadTranslations,
            ended => CompleteTranslationsDownload(ended.Succeeded), TranslationVersion, Settings.ClientTranslationVersion, Translations);
    }

    /// <summary>Without new translations the game speaks as well as it can.</summary>
    private void CompleteTranslationsDownload(bool areNew)
    {
        translationText.Object.Active = false;
        if (areNew) Remember(LastLanguageKey, LocalizationManager.Instance.CurrentServerLanguage);
        else OvsDebug.LogWarning("Translations failed to download! May default to use cached translations.");
        SpeakToPlayer();
        // A report of a fault says whose it was.
        Stage.Run.Log.Info($"user-id {My.User.Id}");
        ForgetOtherLanguage();
        Run(ShowHints(HintSeconds));
        StartFileDataDownloads();
    }

    /// <summary>In the language of their account. One without a language gets that of the game.</summary>
    private static void SpeakToPlayer()
    {
        LocalizationManager languages = LocalizationManager.Instance;
        OvUser user = My.User;
        if (languages.HasOneLanguage || string.IsNullOrWhiteSpace(user.LanguageKey))
        {
            string language = languages.HasOneLanguage ? "zh-Hans"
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
