namespace Orvane.Game.Settings.Options;

/// <summary>The languages to choose from.</summary>
public sealed class LanguagePanel : MenuPanel;
