namespace Orvane.Game.Regional.Channel.Messages;

/// <summary>Asks for data. The game neither sends nor hears it.</summary>
public sealed class C2S_GetData_Req : BaseMessage
{
    public int age { get; set; }
}
