/*
 * Offers the mining boost and shows how much of it is left. A press of the button leads either
 * straight to BoostAdSuccessful, for members, or through consent and a video, whose end AdManager
 * reports by the events this panel listens to while it is enabled. BoostAdSuccessful then moves
 * My.User.BoostEndDate, from which Left, the timer, the bars and the button's state all follow.
 */
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store.Offers;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Store.Ads;

/// <summary>Mines faster for a while, for a video or with a membership.</summary>
public sealed class BoostAdMenuPanel : MenuPanel
{
    /// <summary>
    /// Seconds below the longest boost at which the button starts to work. If MaxBoostDuration were
    /// 3600, it would stay disabled while 3540 or more are left.
    /// </summary>
    private const int FullFrom = 60;
    private const float GrowingSeconds = 1;

    private Text timerText = null!, bonusText = null!, videoButtonText = null!, infoText = null!;
    private Image currentBar = null!, incrementBar = null!;
    private Button videoButton = null!;
    private SceneObject subscriptionPanel = null!;
    /// <summary>
    /// isAsking disables the button from the player's consent until the video is rewarded or
    /// closed. barAnimating keeps the timer's updates from overwriting the bars while they grow.
    /// </summary>
    private bool isAsking, barAnimating;

    /// <summary>The end of the boost when the video began.</summary>
    private DateTime endBefore;

    private static Setting Setting => SettingsManager.Instance.settings;
    /// <summary>How long the boost still lasts, in seconds.</summary>
    private static int Left => Math.Max(0, (int)(My.User.BoostEndDate - My.Now).TotalSeconds);

    public void WatchBoostAdVideo()
    {
        // Has to be noted before the video starts, because BoostAdSuccessful compares it with the
        // end it finds afterwards.
        endBefore = My.User.BoostEndDate;
        if (My.User.IsVIP) BoostAdSuccessful(0);
        else AdManager.Instance.AskForConsent(AnswerOffer);
    }

    public void OpenSubscriptionInfoPanel() => SubscriptionInfoPanel.Open();

    protected override void OnEnable()
    {
        base.OnEnable();
        // AdManager outlives the panel's visits, so each handler added here is removed in
        // OnDisable; otherwise one video would be rewarded twice after reopening.
        AdManager.Instance.SetOnRewardVideoCompleteEvent(BoostAdSuccessful);
        AdManager.Instance.SetOnRewardVideoClosedEvent(AllowAnother);
    }

    protected override void OnDisable()
    {
        AdManager.Instance.RemoveOnRewardVideoCompleteEvent(BoostAdSuccessful);
        AdManager.Instance.RemoveOnRewardVideoClosedEvent(AllowAnother);
        base.OnDisable();
    }

    protected override void Start()
    {
        base.Start();
        bonusText.Value = $"x{Setting.BoostMultiplier}";
        Follow(static () => My.User.IsVIP, isMember =>
        {
            // A member's boost always goes up to the maximum, while a video adds only
            // BoostDuration, so the text names a different length for each.
            string boost = "{0} Mining Boost".Translate(TimeSpan.FromSeconds(isMember
                ? Setting.MaxBoostDuration : Setting.BoostDuration));
            titleText!.Value = isMember ? boost : "Watch a video to get a {0}!".Translate($"<color=cyan>{boost}</color>");
            videoButtonText.Value = (isMember ? "Boost" : "Watch ad").Translate();
            infoText.Value = (isMember ? "You are a subscriber. You may boost without watching ads!" : "to boost without watching ads!")
                .Translate();
            subscriptionPanel.Active = !isMember;
        });
        Follow(static () => Left, left =>
        {
            timerText.Value = left > 0
                ? SharedManager.Instance.ConvertTimeToString(left) : $"<color=red>{"Mining boost inactive".Translate()}</color>";
            // The cast comes before the division; two integers would give 0 until the bar is full.
            if (!barAnimating) Fill((float)left / Setting.MaxBoostDuration);
        });
        Follow(() => !isAsking && (My.User.IsVIP || AdManager.Instance.AdReady) && Left < Setting.MaxBoostDuration - FullFrom,
            canBoost => videoButton.Interactable = canBoost);
    }

    private void AllowAnother() => isAsking = false;

    private void AnswerOffer(bool isAgreed)
    {
        // A refusal leaves this false, so the button can be pressed again at once.
        isAsking = isAgreed;
        if (isAgreed) AdManager.Instance.ShowVideoAd(RewardVideoIntention.MiningBoost, 0);
    }

    /// <summary>What was mined until now was mined without the boost, so it is collected before.</summary>
    private void BoostAdSuccessful(double amount)
    {
        isAsking = false;
        // Read before the end date moves, since it is where the bar's growth starts.
        float before = (float)Left / Setting.MaxBoostDuration;
        // Must come before BoostEndDate changes. A boost that still runs needs no collecting, as
        // nothing was mined without it.
        if (Left == 0) ResourceCollection.Instance?.CollectAllResources(null, animate: false, serverCall: false);
        DateTime limit = My.Now.AddSeconds(Setting.MaxBoostDuration);
        if (My.User.IsVIP)
        {
            My.User.BoostEndDate = limit;
            PurchaseManager.Instance.VIPBoost();
        }
        // Unless the server has told already.
        else if (My.User.BoostEndDate == endBefore)
        {
            // Adds to what is left, up to the limit. With 100 seconds left, a BoostDuration of 600
            // and a maximum of 650, the sum of 700 is cut to 650.
            DateTime end = My.Now.AddSeconds(Left + Setting.BoostDuration);
            My.User.BoostEndDate = end < limit ? end : limit;
        }
        AnimateBar(before, (float)Left / Setting.MaxBoostDuration);
    }

    private void AnimateBar(float from, float to)
    {
        barAnimating = true;
        // Growing from 0.25 to 0.75, the bar stands at 0.5 when share is 0.5. Only when the tween
        // ends does the timer take over the bars again.
        Stage.Tweens.Change(Object, GrowingSeconds, share => Fill(from + (to - from) * share)).Then(() => barAnimating = false);
    }

    /// <summary>Fills the bars. The second one shows how far one more video would lead.</summary>
    private void Fill(float share)
    {
        currentBar.FillAmount = share;
        // Capped at a full bar: 0.9 with a step of 0.25 gives 1.
        incrementBar.FillAmount = Math.Min(1, share + (float)Setting.BoostDuration / Setting.MaxBoostDuration);
    }
}
