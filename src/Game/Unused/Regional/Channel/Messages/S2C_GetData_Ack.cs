namespace Orvane.Game.Regional.Channel.Messages;

/// <summary>Brings the data that were asked for. The game neither sends nor hears it.</summary>
public sealed class S2C_GetData_Ack : BaseMessage
{
    public List<int>? Data { get; set; }
}
