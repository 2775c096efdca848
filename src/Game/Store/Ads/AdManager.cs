using Orvane.Game.Settings.Account;

namespace Orvane.Game.Store.Ads;

/// <summary>
/// Videos that players watch for a reward. This edition knows nobody who
/// shows some, so there is never one, and what offers one stays hidden.
/// </summary>
public sealed partial class AdManager : SingletonManager<AdManager>
{
    private const int ConsentSeconds = 3;

    private Action<double>? onRewardedVideoCompleteEvent;
    private Action? onRewardedVideoClosedEvent;

    /// <summary>Whoever shows videos.</summary>
    public AdHandler? currentAdHandler { get; set; }

    /// <summary>A video could be shown now.</summary>
    public bool AdReady => currentAdHandler is { AdReady: true };

    /// <summary>A player who has agreed once to what comes with videos isn't asked again.</summary>
    public void AskForConsent(Action<bool> answered)
    {
        if (Stage.Platform.Prefs.GetInt("ConsentAcquired") == 1) answered(true);
        else AlertController.ShowConsentDialogPanel(answered, ConsentSeconds);
    }

    public void RequestRewardBasedVideo() => currentAdHandler?.RequestRewardBasedVideo();
    public void ShowVideoAd(RewardVideoIntention intention, int argument) => currentAdHandler?.ShowVideoAd(intention, argument);

    /// <summary>The function gets how much the video was worth.</summary>
    public void SetOnRewardVideoCompleteEvent(Action<double> function) => onRewardedVideoCompleteEvent += function;

    public void RemoveOnRewardVideoCompleteEvent(Action<double> function) => onRewardedVideoCompleteEvent -= function;

    /// <summary>Runs whether it was seen to its end or not.</summary>
    public void SetOnRewardVideoClosedEvent(Action function) => onRewardedVideoClosedEvent += function;

    public void RemoveOnRewardVideoClosedEvent(Action function) => onRewardedVideoClosedEvent -= function;

    /// <summary>The player has seen a video to its end. This and the next two may come from any thread.</summary>
    public void Reward(double amount) => ThreadHelper.SendToMainThread(() => onRewardedVideoCompleteEvent?.Invoke(amount));

    public void HandleRewardedAdClosed() => ThreadHelper.SendToMainThread(() => onRewardedVideoClosedEvent?.Invoke());

    /// <summary>The video couldn't be played, so there is no reward.</summary>
    public void Fail()
    {
        ThreadHelper.SendToMainThread(static () =>
            AlertController.ShowAlert("Error".Translate(), "An error has occurred. Please try again later.".Translate(), isError: true));
        HandleRewardedAdClosed();
    }
}
