namespace Orvane.Game.Social.Chat.Inbox;

public static class LetterToast
{
    extension(AlertController)
    {
        /// <summary>Tells of a new letter.</summary>
        public static void ShowNotification(OvMessage message)
        {
            AlertNotification toast = AlertController.CreateNotification("Chat/ChatMenuInboxChatCellNotificationVariant", AlertType.Inbox);
            toast.sceneObject.Get<InboxChatCell>()!.Show(message, null);
            AlertController.Announce(toast);
        }
    }
}
