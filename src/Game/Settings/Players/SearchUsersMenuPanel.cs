namespace Orvane.Game.Settings.Players;

/// <summary>Finds a player by name.</summary>
public sealed class SearchUsersMenuPanel : MenuPanel
{
    /// <summary>What the button beside each player says.</summary>
    public string actionButtonText { get; set; } = "Select".Translate();

    /// <summary>Gets the chosen player; then the panel closes.</summary>
    public Action<OvUser>? actionDelegate { get; set; }
}
