namespace Orvane.Game.Settings.Players;

/// <summary>The card of a player.</summary>
public sealed class UserProfileMenuPanel : MenuPanel
{
    /// <summary>Whose card it is; to be set before the panel is shown.</summary>
    public OvUser? viewedUser { get; set; }
}
