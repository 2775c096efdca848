using Orvane.Game.Store.Ads;

namespace Orvane.Game.Store.Visitors;

/// <summary>Shows a video, for which the player later finds ridudiv in their inbox. Where nobody shows videos, it doesn't come.</summary>
public sealed class AdBlimp : Blimp
{
    private const string ThanksUnwanted = "DontShowAdRewardNotification";

    /// <summary>The video that plays is this one's: others are watched for something else.</summary>
    private bool isWatched;

    protected override bool MayCome => base.MayCome && AdManager.Instance.AdReady;
    protected override float spawnDelay => 30;

    public override void Visit()
    {
        if (!AdManager.Instance.AdReady || IsInHurry) return;
        isWatched = true;
        AdManager.Instance.ShowVideoAd(RewardVideoIntention.Ridudiv, 0);
    }

    /// <summary>The ship flies away. A player who was rewarded is told so.</summary>
    public void DismissShip(bool rewarded)
    {
        Dismiss();
        if (!rewarded || Stage.Platform.Prefs.GetInt(ThanksUnwanted) == 1) return;
        AlertController.ShowAlert(new("Orvane Ads".Translate(),
            "Thank you for watching this video ad. Check your Inbox in the Chat Menu for your reward!".Translate(),
            CheckBoxAction: isUnwanted =>
            {
                if (!isUnwanted) return;
                Stage.Platform.Prefs.Set(ThanksUnwanted, 1);
                PlayerPrefsHelper.Save();
            }, CheckBoxMessage: "Don't show this again".Translate()));
    }

    protected override void OnEnable()
    {
        AdManager.Instance.SetOnRewardVideoCompleteEvent(onRewardedVideoReceivedReward);
        AdManager.Instance.SetOnRewardVideoClosedEvent(onRewardedVideoClosed);
    }

    protected override void OnDisable()
    {
        AdManager.Instance.RemoveOnRewardVideoCompleteEvent(onRewardedVideoReceivedReward);
        AdManager.Instance.RemoveOnRewardVideoClosedEvent(onRewardedVideoClosed);
    }

    /// <summary>Flies off until the next video, or for good when the player has had enough ridudiv today.</summary>
    protected override void Leave()
    {
        if (Configuration.Instance.ShouldShowAds && My.User.FreeRidudivReceivedToday < Configuration.FREE_RIDUDIV_LIMIT)
        {
            AdManager.Instance.RequestRewardBasedVideo();
            base.Leave();
        }
        else Object.Destroy();
    }

    /// <summary>Whoever hasn't seen all of the video gets nothing.</summary>
    private void onRewardedVideoClosed()
    {
        if (!isWatched) return;
        isWatched = false;
        DismissShip(rewarded: false);
    }

    private void onRewardedVideoReceivedReward(double amount)
    {
        if (!isWatched) return;
        isWatched = false;
        My.User.ServerFreeRidudivReceivedToday = My.User.FreeRidudivReceivedToday + (int)amount;
        DismissShip(rewarded: true);
    }
}
