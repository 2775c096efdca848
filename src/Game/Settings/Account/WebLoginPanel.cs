namespace Orvane.Game.Settings.Account;

/// <summary>Around a login that a browser within the game does. Desktops have no such browser.</summary>
public sealed partial class WebLoginPanel : MenuPanel;
