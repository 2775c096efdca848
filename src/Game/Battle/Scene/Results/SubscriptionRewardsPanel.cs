using Orvane.Game.Store.Offers;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>
/// What a membership brings, in a drawer beside the results, which make room for it. Members see it at once, others when they pull it out.
/// </summary>
public sealed class SubscriptionRewardsPanel : Component
{
    private const float Width = 144, SlideSeconds = 0.2f;

    public SceneObject results = null!, subscriptionRewardsPanel = null!;
    public ScrollList rewardsPanel = null!;
    public Image subscriptionRewardArrow = null!;

    private bool isExpandSubscriptionRewardsPanel;

    protected override void Start()
    {
        rewardsPanel.Show(MemberBenefit.All);
        if (!My.User.IsVIP) return;
        subscriptionRewardsPanel.Box.Offset = new(-Width, 0);
        results.Box.Offset = new(-Width / 2, 0);
        Arrive(true);
    }

    /// <summary>A tap on the way turns the panel round from where it is.</summary>
    private void OnExpandSubscriptionRewardsPanel()
    {
        bool expands = !isExpandSubscriptionRewardsPanel;
        float way = expands ? -Width : 0;
        Move(results, way / 2);
        Move(subscriptionRewardsPanel, way).Then(() => Arrive(expands));
    }

    private Tween Move(SceneObject part, float to)
    {
        Stage.Tweens.StopAll(part);
        return part.Slide(new(to, 0), SlideSeconds).After(SlideSeconds).With(Ease.Linear);
    }

    private void Arrive(bool isExpanded)
    {
        isExpandSubscriptionRewardsPanel = isExpanded;
        subscriptionRewardArrow.FlipX = isExpanded;
    }
}
