/*
 * Puts the server's translations where GetLocalizedText looks first. Loading and downloading both
 * hand ParseTranslations on as the reader of the XML. It builds a new dictionary, swaps it in, and
 * only then asks the main thread to note the version and mark the table as loaded, so XML that
 * can't be read leaves both untouched.
 */
using System.Collections;

namespace Orvane.Game.Engine.Config.Languages;

/// <summary>The translations that the server has for the current language. They count before the texts that came with the game.</summary>
public sealed partial class LocalizationManager
{
    private const string TableName = "Translations", VersionName = "ClientTranslationVersion";

    public void LoadTranslations(Action<Outcome>? handler) =>
        LoadAndReadXML(handler, TableName, TableName, TableName, ParseTranslations);

    public void DownloadTranslations(Action<Outcome>? handler) => StartRoutine(DownloadRoutine(handler));

    public void ParseTranslations(string xml)
    {
        ReadFromContainer(TranslationContainer.LoadFromText(xml));
        SharedManager.Instance.SendTaskToMainThread(() =>
        {
            StoredData.SaveDesignVersionPlayerPref(VersionName, GameHooks.Current.Settings.ClientTranslationVersion);
            hasLoadedDesignsDict[TableName] = true;
        });
    }

    public void ReadFromContainer(TranslationContainer container)
    {
        Dictionary<string, OvTranslation> read = [];
        // A sentence that occurs twice keeps its last translation; Add would throw here.
        foreach (OvTranslation translation in container.allTranslations) read[translation.SentenceKey] = translation;
        // Swapped in only once it is filled, so a lookup on another thread finds the old texts or
        // the new ones, never half of them.
        translationDictionary = read;
    }

    public void ClearTranslations() => translationDictionary = [];

    private IEnumerator DownloadRoutine(Action<Outcome>? handler)
    {
        string server = Configuration.Instance.ServerName;
        string file = ConvertServerLanguageKeyToCrowdinLanguageKey(CurrentServerLanguage);
        int version = GameHooks.Current.Settings.ClientTranslationVersion;
        // For "zh-Hans" at version 7 on "Prod", this ends in
        // "Production/Files/zh-CN.xml?version=7".
        string url =
            $"{Configuration.Instance.AssetDownloadUrl}{(server == "Prod" ? "Production" : server)}/Files/{file}.xml?version={version}";
        return ServerRequestRoutine(null, "LocalizationManager:DownloadTranslations", url,
            request => handler?.Invoke(new OvServerMessage($"({request.responseCode}) {request.error}")),
            request => ReadXML(handler, request, TableName, TableName, ParseTranslations),
            retryLimit: 1, useExactURL: true);
    }
}
