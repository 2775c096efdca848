namespace Orvane.Model.Shared.Apis.Messages;

/// <summary>A message that a player sends; each kind says whom it is for.</summary>
public class MessageRequestApi : BaseRequestApi
{
    public string Message { get; set; } = "";
}
