namespace Orvane.Game.Settings.Players;

/// <summary>Finds a player by name.</summary>
public sealed class SearchUsersMenuPanel : MenuPanel;
