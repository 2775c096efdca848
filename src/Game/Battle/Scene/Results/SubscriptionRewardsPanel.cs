using Orvane.Game.Store.Offers;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>
/// What a membership brings, in a drawer beside the results, which make room for it. Members see it at once after a battle of ships,
/// others when they pull it out.
/// </summary>
public sealed class SubscriptionRewardsPanel : Component
{
    private const float Width = 144, HandleWidth = 18, SlideSeconds = 0.2f;

    /// <summary>From the object's own edge to that of the screen, where the drawer comes from.</summary>
    private const float Margin = 20;

    public SceneObject results = null!, subscriptionRewardsPanel = null!;
    public ScrollList rewardsPanel = null!;
    public Image subscriptionRewardArrow = null!;

    private bool isExpandSubscriptionRewardsPanel;

    /// <summary>How far the results have to move so that the open drawer doesn't cover them; on broad screens not at all.</summary>
    private float MissingRoom => Math.Max(0, results.Box.Size.X / 2 + HandleWidth + Width - Margin - Box.Size.X / 2);

    protected override void Start()
    {
        rewardsPanel.Show(MemberBenefit.All);
        if (My.User.IsVIP && GameController.CurrentScene != GameSceneName.AdventureScene)
        {
            subscriptionRewardsPanel.Box.Offset = new(-Width, 0);
            Arrive(true);
        }
        Follow(() => MissingRoom, room => results.Box.Offset = new(isExpandSubscriptionRewardsPanel ? -room : 0, 0));
    }

    /// <summary>A tap on the way turns the panel round from where it is.</summary>
    private void OnExpandSubscriptionRewardsPanel()
    {
        bool expands = !isExpandSubscriptionRewardsPanel;
        Move(results, expands ? -MissingRoom : 0);
        Move(subscriptionRewardsPanel, expands ? -Width : 0).Then(() => Arrive(expands));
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
