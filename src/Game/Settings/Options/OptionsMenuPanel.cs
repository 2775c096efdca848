namespace Orvane.Game.Settings.Options;

/// <summary>Sound, language, account and help.</summary>
public sealed class OptionsMenuPanel : MenuPanel;
