namespace Orvane.Game.Store.Ads;

/// <summary>Videos that players watch for a reward, where there is somebody who shows some.</summary>
public sealed partial class AdManager : SingletonManager<AdManager>
{
    /// <summary>A video could be shown now.</summary>
    public bool AdReady => Pending.Noted(false);

    public void ShowVideoAd(RewardVideoIntention intention, int argument) => Pending.Note();

    /// <summary>The function gets how much the video was worth.</summary>
    public void SetOnRewardVideoCompleteEvent(Action<double> function) => Pending.Note();

    public void RemoveOnRewardVideoCompleteEvent(Action<double> function) => Pending.Note();
}
