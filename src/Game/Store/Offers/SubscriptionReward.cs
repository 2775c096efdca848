namespace Orvane.Game.Store.Offers;

/// <summary>One thing that members get.</summary>
public sealed class SubscriptionReward : Component
{
    /// <summary>The description is shown on a touch.</summary>
    public void UpdateSubscriptionReward(SpriteDesign? sprite, string rewardString, string description) => Pending.Note();
}
