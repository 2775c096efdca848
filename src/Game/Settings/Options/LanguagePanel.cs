namespace Orvane.Game.Settings.Options;

/// <summary>The languages to choose from.</summary>
public sealed class LanguagePanel : MenuPanel
{
    /// <summary>Gets the language's code and its name.</summary>
    public Action<string, string>? onLanguageSelected;
}
