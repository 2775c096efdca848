namespace Orvane.Game.Regional.Channel.Messages;

/// <summary>Tells the server something without asking. The game neither sends nor hears it.</summary>
public sealed class C2S_GetData_Ntc : BaseMessage
{
    public string? testData { get; set; }
}
