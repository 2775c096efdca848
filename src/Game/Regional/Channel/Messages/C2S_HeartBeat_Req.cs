namespace Orvane.Game.Regional.Channel.Messages;

/// <summary>Asks whether the other side is still there.</summary>
public sealed class C2S_HeartBeat_Req : BaseMessage;
