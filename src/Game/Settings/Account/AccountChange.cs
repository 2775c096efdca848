using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;

namespace Orvane.Game.Settings.Account;

/// <summary>The one end of every way to another account.</summary>
public static class AccountChange
{
    /// <summary>Nothing of the last player stays, and the game starts anew.</summary>
    public static void AfterAccountChange()
    {
        GuideController.Instance.EndGuide();
        TutorialManager.Instance.ResetStates();
        StoredData.ClearPlayerPrefVersionNumbers();
        NotificationController.Instance().CancelAllNotifications();
        if (PusherManager.HasInstance) PusherManager.Instance.UnsubscribeFromChannel(PusherChannelType.User);
        GameController.ReloadGame();
    }
}
