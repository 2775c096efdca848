namespace Orvane.Model.Designs.Offers;

public sealed partial class RewardDesign
{
    /// <summary>The reward is so far beyond the player's points that it isn't shown yet.</summary>
    public bool IsMystery => Price is { } price && price > 2 * (Lookups.Current.CurrentUser?.TotalPoints ?? 0) + 50;
}
