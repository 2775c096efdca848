namespace Orvane.Model.Shared.Apis.Messages;

/// <summary>A message that a player sends; the classes below say whom it is for.</summary>
public class MessageRequestApi : BaseRequestApi
{
    public string Message { get; set; } = "";
}

public sealed class SendMessageRequestApi : MessageRequestApi
{
    /// <summary>The public channel.</summary>
    public string ChannelKey { get; set; } = "";
}

public class SendAllianceMessageRequestApi : MessageRequestApi
{
    public int AllianceId { get; set; }
}

public sealed class SendAllianceAnnouncementMessageRequestApi : SendAllianceMessageRequestApi
{
    public bool IsPushNotification { get; set; }
}

public sealed class SendPrivateMessageRequestApi : MessageRequestApi
{
    public int ToUserId { get; set; }
}
