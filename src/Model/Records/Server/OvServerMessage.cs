using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Server;

/// <summary>Why a request failed. None means success.</summary>
public class OvServerMessage : OvObject
{
    public OvServerMessage() { }

    public OvServerMessage(string message, ErrorCode code = ErrorCode.NoError)
    {
        Message = message;
        ErrorCode = code;
    }

    /// <summary>Shown to the player as it stands.</summary>
    [Wire("errorMessage")] public string Message { get; set; } = "";

    public ErrorCode ErrorCode { get; set; }

    /// <summary>The server has answered, and what was asked for has changed nothing.</summary>
    public bool IsRefusal { get; set; }

    /// <summary>Whoever asks again is refused again, so nobody needs to remember it.</summary>
    public bool IsFinal => IsRefusal && ErrorCode != ErrorCode.NotKept;
}
