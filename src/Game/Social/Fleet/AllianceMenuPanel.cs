namespace Orvane.Game.Social.Fleet;

/// <summary>A fleet: who belongs to it and what it does.</summary>
public sealed class AllianceMenuPanel : MenuPanel<OvAlliance?>
{
    /// <summary>The player's own; none as long as they belong to none.</summary>
    protected override OvAlliance? Usual => AllianceManager.Instance.PlayerOvAlliance;
}
