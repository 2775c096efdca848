namespace Orvane.Game.Regional.Channel.Messages;

/// <summary>What an announcement is written on.</summary>
public enum NoticeBgType
{
    None = 0,
    Gold = 1,
    Silver = 2,
    Coppery = 3,
}
