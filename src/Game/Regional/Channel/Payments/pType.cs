namespace Orvane.Game.Regional.Channel.Payments;

/// <summary>The pay app that the player prefers.</summary>
public enum pType
{
    None = 0,

    /// <summary>Alipay.</summary>
    ZFB = 1,

    /// <summary>WeChat.</summary>
    WX = 2,
}
