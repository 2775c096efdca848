/*
 * Adds the key of a channel to the text inherited from MessageRequestApi.
 */
namespace Orvane.Model.Shared.Apis.Messages;

public sealed class SendMessageRequestApi : MessageRequestApi
{
    /// <summary>The public channel.</summary>
    public string ChannelKey { get; set; } = "";
}
