using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;

namespace Orvane.Game.Settings.Account;

/// <summary>The one end of every way to another account.</summary>
public static class AccountChange
{
    /// <summary>Forgets the last player, and starts the game anew.</summary>
    /// <param name="clearCache">What was downloaded is fetched anew, too.</param>
    public static void AfterAccountChange(bool clearCache = false)
    {
        GuideController.Instance.EndGuide();
        TutorialManager.Instance.ResetStates();
        StoredData.ClearPlayerPrefVersionNumbers();
        NotificationController.Instance().CancelAllNotifications();
        if (PusherManager.HasInstance) PusherManager.Instance.UnsubscribeFromChannel(PusherChannelType.User);
        GameController.ReloadGame(clearCache);
    }
}
