using Orvane.Model.Shared.Apis.Messages;

namespace Orvane.Game.Social;

/// <summary>What the leaders of a fleet have to say.</summary>
public sealed partial class MessageManager
{
    /// <summary>The action runs whatever comes of it.</summary>
    public void sendAllianceAnnouncementMessage(string message, int toAllianceId, bool sendPushNotification,
        Action<Outcome>? endAction) =>
        Send(Request.Post("/MessageService/SendAllianceAnnouncementMessage").Authorized()
            .With(new SendAllianceAnnouncementMessageRequestApi
            {
                Message = message,
                AllianceId = toAllianceId,
                IsPushNotification = sendPushNotification,
            }), TellFailure + endAction, TakeSent);
}
