using Orvane.Model.Shared.Apis.Messages;

namespace Orvane.Game.Social;

/// <summary>What the leaders of a fleet have to say.</summary>
public sealed partial class MessageManager
{
    /// <summary>The action runs whatever comes of it. Where nothing has come through, the player reads that first.</summary>
    public void sendAllianceAnnouncementMessage(string message, int toAllianceId, bool sendPushNotification, Action? endAction) =>
        Send(Request.Post("/MessageService/SendAllianceAnnouncementMessage").Authorized()
            .With(new SendAllianceAnnouncementMessageRequestApi
            {
                Message = message,
                AllianceId = toAllianceId,
                IsPushNotification = sendPushNotification,
            }), ended =>
            {
                if (ended.Error is { IsRefusal: false } error)
                {
                    AlertController.ShowAlert("Error".Translate(), error.Message, isError: true, endAction);
                    return;
                }
                TellFailure(ended);
                endAction?.Invoke();
            }, static reply => reply.Keep());
}
