namespace Orvane.Game.Engine.Layer.Services;

/// <summary>The engine layer's own texts, by language. The game's texts are in the text table.</summary>
public sealed class LocalisationController
{
    private static readonly PerRun<LocalisationController> _instance = new(() => new());
    private readonly Dictionary<string, Dictionary<string, string>> _localisations = [];
    private string _currentLanguage = Runtime.Languages.Unknown;

    public static LocalisationController Instance => _instance.Value;

    /// <summary>Counts before every other choice.</summary>
    public string ForcedLanguage { get; set; } = Runtime.Languages.Unknown;

    public string ServerLanguage { get; set; } = "English";

    /// <summary>The server's language, or the device's when the server has none: settled when it is first asked for.</summary>
    public string CurrentLanguage
    {
        get
        {
            if (_currentLanguage == Runtime.Languages.Unknown)
                _currentLanguage = ServerLanguage != Runtime.Languages.Unknown ? ServerLanguage
                    : Runtime.Languages.NameOf(GameRun.Current.Stage.Platform.Device.Locale);
            return ForcedLanguage != Runtime.Languages.Unknown ? ForcedLanguage : _currentLanguage;
        }
    }

    public void LoadLocalisations(string language, Dictionary<string, string> localisations) => _localisations[language] = localisations;

    /// <summary>A text that nobody has translated is its own key.</summary>
    public string GetLocalizedText(string key) => _localisations.GetValueOrDefault(CurrentLanguage)?.GetValueOrDefault(key) ?? key;
}
