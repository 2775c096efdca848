using Orvane.Game.Net.Transport;

namespace Orvane.Game.Store.Ads;

/// <summary>Videos that players watch for a reward. This edition knows nobody who shows some, so there is never one, and what offers one stays hidden.</summary>
public sealed class AdManager : SingletonManager<AdManager>
{
    private static readonly PerRun<AdHandler?> handler = new();

    private Action<double>? rewarded;

    public static AdHandler? currentAdHandler { get => handler.Value; set => handler.Value = value; }

    /// <summary>A video could be shown now.</summary>
    public bool AdReady => currentAdHandler is { AdReady: true };

    public void RequestRewardBasedVideo() => currentAdHandler?.RequestRewardBasedVideo();
    public void ShowVideoAd(RewardVideoIntention intention, int argument) => currentAdHandler?.ShowVideoAd(intention, argument);

    /// <summary>The function gets how much the video was worth.</summary>
    public void SetOnRewardVideoCompleteEvent(Action<double> function) => rewarded += function;

    public void RemoveOnRewardVideoCompleteEvent(Action<double> function) => rewarded -= function;

    /// <summary>The player has seen a video to its end. May come from any thread.</summary>
    public void Reward(double amount) => ThreadHelper.SendToMainThread(() => rewarded?.Invoke(amount));
}
