namespace Orvane.Game.Regional.Channel.Messages;

/// <summary>The operator's answer to a heartbeat.</summary>
public sealed class S2C_HeartBeat_Ack : BaseMessage;
