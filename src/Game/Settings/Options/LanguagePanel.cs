namespace Orvane.Game.Settings.Options;

/// <summary>The languages to choose from.</summary>
public sealed class LanguagePanel : MenuPanel
{
    private static readonly PerRun<Action<string, string>?> selected = new();

    /// <summary>Set by whoever opens the panel. Gets the language's code and its name.</summary>
    public static Action<string, string>? onLanguageSelected { get => selected.Value; set => selected.Value = value; }
}
