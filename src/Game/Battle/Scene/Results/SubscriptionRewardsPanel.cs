using Orvane.Game.Net.Account;
using Orvane.Game.Store.Offers;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What a membership brings, at the side of the results. Members see it at once, others when they pull it out.</summary>
public sealed class SubscriptionRewardsPanel : Component
{
    private const float Width = 144, SlideSeconds = 0.2f;

    public ScrollList rewardsPanel = null!;
    public Image subscriptionRewardArrow = null!;

    private bool isExpandSubscriptionRewardsPanel;

    protected override void Start()
    {
        rewardsPanel.Show(MemberBenefit.All);
        if (!UserManager.Instance.user.IsVIP) return;
        Box.Offset = new(-Width, 0);
        Arrive(true);
    }

    /// <summary>Whoever taps again on the way turns it round from where it is.</summary>
    private void OnExpandSubscriptionRewardsPanel()
    {
        bool expands = !isExpandSubscriptionRewardsPanel;
        Stage.Tweens.StopAll(Object);
        Object.Slide(new(expands ? -Width : 0, 0), SlideSeconds).After(SlideSeconds).With(Ease.Linear).Then(() => Arrive(expands));
    }

    private void Arrive(bool isExpanded)
    {
        isExpandSubscriptionRewardsPanel = isExpanded;
        subscriptionRewardArrow.FlipX = isExpanded;
    }
}
