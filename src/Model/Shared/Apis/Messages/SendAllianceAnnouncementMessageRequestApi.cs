/*
 * Adds to an alliance message whether to push a notification, false unless set.
 */
namespace Orvane.Model.Shared.Apis.Messages;

public sealed class SendAllianceAnnouncementMessageRequestApi : SendAllianceMessageRequestApi
{
    public bool IsPushNotification { get; set; }
}
