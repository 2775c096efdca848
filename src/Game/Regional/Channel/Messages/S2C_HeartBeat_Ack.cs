namespace Orvane.Game.Regional.Channel.Messages;

/// <summary>It is.</summary>
public sealed class S2C_HeartBeat_Ack : BaseMessage;
