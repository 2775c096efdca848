namespace Orvane.Game.Settings.Options;

/// <summary>Explains a menu.</summary>
public sealed class HelpMenuPanel : MenuPanel<HelpMenuType>;
