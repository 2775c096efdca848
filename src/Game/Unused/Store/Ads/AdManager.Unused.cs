using System.Collections;

namespace Orvane.Game.Store.Ads;

public sealed partial class AdManager
{
    /// <summary>Videos can be loaded from now on. The first one is, as soon as it is known who plays.</summary>
    public void SDKInitialized() => StartRoutine(CheckForUserThenRequestVideo());

    public void StartCheckForUserRoutine() => StartRoutine(CheckForUserThenRequestVideo());

    /// <summary>Tells the server what an advertisement will be watched for.</summary>
    public void SetAdIntention(RewardVideoIntention intention, int argument, Action? endAction) =>
        Send(Request.Post("/UserService/SetAdvertisementIntent").With("intent", intention).With("argument", argument).Authorized(), ended =>
        {
            if (ended.Succeeded) endAction?.Invoke();
            else AlertController.ShowError(ended.Message);
        });

    private IEnumerator CheckForUserThenRequestVideo()
    {
        while (My.User.Id == 0) yield return null;
        RequestRewardBasedVideo();
    }
}
