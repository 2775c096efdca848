using Orvane.Model.Shared.Json;

namespace Orvane.Game.Regional.Channel.Messages;

/// <summary>What travels on the message socket. The class's name tells the other side what it is.</summary>
public class BaseMessage : Jsonable
{
    public int errorCode { get; set; }
    public string? msg { get; set; }
    public string? TypeName { get; set; }

    /// <summary>The number of a message that wants an answer.</summary>
    public long ReqId { get; set; }

    /// <summary>In an answer, the number of the message that it belongs to.</summary>
    public long AckId { get; set; }
}
