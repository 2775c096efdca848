namespace Orvane.Game.Regional.Channel.Messages;

/// <summary>Something has changed on the server.</summary>
public sealed class S2C_DataChange_Ntc : BaseMessage
{
    public string? changeData { get; set; }
}
