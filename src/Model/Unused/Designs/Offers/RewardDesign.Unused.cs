namespace Orvane.Model.Designs.Offers;

public sealed partial class RewardDesign
{
    /// <summary>The reward is so far beyond the player's points that it isn't shown yet.</summary>
    public bool IsMystery => PriceFor(0) > 2 * (Lookups.Current.CurrentUser?.TotalPoints ?? 0) + 50;
}
