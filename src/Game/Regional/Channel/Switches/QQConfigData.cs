namespace Orvane.Game.Regional.Channel.Switches;

/// <summary>The players' group on a service outside the game.</summary>
public sealed class QQConfigData : OvJsonObject
{
    /// <summary>1 shows the way to it.</summary>
    public int isQQ { get; set; }

    public int QQ { get; set; }

    /// <summary>Lets a player join.</summary>
    public string codeKey { get; set; } = "";
}
