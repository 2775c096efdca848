namespace Orvane.Game.Store.Ads;

/// <summary>
/// Somebody who shows videos. They tell <see cref="AdManager"/> when they can load some, how one ended, and what it was worth to
/// a player who saw all of it.
/// </summary>
public interface AdHandler
{
    /// <summary>A video could be shown now.</summary>
    bool AdReady { get; }

    /// <summary>Loads the next one.</summary>
    void RequestRewardBasedVideo();

    void ShowVideoAd(RewardVideoIntention intention, int argument);
}
