/*
 * Adds the receiving player's id to the text inherited from MessageRequestApi.
 */
namespace Orvane.Model.Shared.Apis.Messages;

public sealed class SendPrivateMessageRequestApi : MessageRequestApi
{
    public int ToUserId { get; set; }
}
