/*
 * Adds the receiving alliance's id to the text inherited from MessageRequestApi.
 */
namespace Orvane.Model.Shared.Apis.Messages;

public class SendAllianceMessageRequestApi : MessageRequestApi
{
    public int AllianceId { get; set; }
}
