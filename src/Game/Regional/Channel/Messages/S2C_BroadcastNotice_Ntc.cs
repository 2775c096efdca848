namespace Orvane.Game.Regional.Channel.Messages;

/// <summary>An announcement that runs over every player's screen.</summary>
public sealed class S2C_BroadcastNotice_Ntc : BaseMessage
{
    public string? Notice { get; set; }
    public NoticeBgType NoticeBgType { get; set; }
}
