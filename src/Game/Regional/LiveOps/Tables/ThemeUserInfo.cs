namespace Orvane.Game.Regional.LiveOps.Tables;

/// <summary>What the player has gathered in an activity: experience, its coins and perhaps the paid pass.</summary>
public class ThemeUserInfo
{
    public string? UserId { get; set; }
    public int Exp { get; set; }
    public int Coin { get; set; }

    /// <summary>1 with the paid pass.</summary>
    public int VipType { get; set; }

    /// <summary>The experience with which the pass is full.</summary>
    public string? MaxExp { get; set; }
}
