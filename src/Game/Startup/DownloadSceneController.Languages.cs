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
        Prefs prefs = Stage.Platform.Prefs;
        LocalizationManager languages = LocalizationManager.Instance;
        if (areNew)
        {
            prefs.Set(LastLanguageKey, languages.CurrentServerLanguage);
            PlayerPrefsHelper.Save();
        }
        else OvsDebug.LogWarning("Translations failed to download! May default to use cached translations.");

        OvUser user = My.User;
        if (languages.HasOneLanguage || string.IsNullOrWhiteSpace(user.LanguageKey))
        {
            string language = languages.HasOneLanguage ? "zh-Hans"
                : languages.ConvertLanguageStringToServerLanguageKey(UserManager.Instance.GetLanguage());
            languages.ChangeLanguage(language);
            UserManager.Instance.UpdateUserLanguageKey(language);
        }
        else languages.ChangeLanguage(user.LanguageKey);

        // A report of a fault says whose it was.
        Stage.Run.Log.Info($"user-id {user.Id}");
        string lastLanguage = prefs.GetText(LastUserLanguageKey);
        if (lastLanguage != user.LanguageKey)
        {
            if (lastLanguage.Length > 0)
            {
                StoredData.ClearPlayerPrefVersionNumbers();
                StoredData.DeleteTempFiles(true);
            }
            prefs.Set(LastUserLanguageKey, user.LanguageKey);
            PlayerPrefsHelper.Save();
        }
        Run(ShowHints(HintSeconds));
        StartFileDataDownloads();
    }
}
