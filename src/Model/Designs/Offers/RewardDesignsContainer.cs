/*
 * Holds the reward designs under their wire name, with rewardDesigns reading Records.
 */
namespace Orvane.Model.Designs.Offers;

[Wire("RewardDesigns")]
public sealed class RewardDesignsContainer : DesignAbstractContainer<RewardDesignsContainer, RewardDesign>
{
    public List<RewardDesign> rewardDesigns => Records;
}
