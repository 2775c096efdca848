namespace Orvane.LocalServer;

/// <summary>Settings that stay on the server.</summary>
[Wire("Setting")]
public sealed class OwnSetting : OvObject
{
    [Wire] public int SettingId { get; set; }

    /// <summary>Who makes something for the game has one, and players can support them.</summary>
    [Wire] public string CreatorCodes { get; set; } = "";
}
