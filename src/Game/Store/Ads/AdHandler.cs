namespace Orvane.Game.Store.Ads;

/// <summary>Somebody who shows videos. They say what one was worth with <see cref="AdManager.Reward"/>.</summary>
public interface AdHandler
{
    /// <summary>A video could be shown now.</summary>
    bool AdReady { get; }

    /// <summary>Loads the next one.</summary>
    void RequestRewardBasedVideo();

    void ShowVideoAd(RewardVideoIntention intention, int argument);
}
