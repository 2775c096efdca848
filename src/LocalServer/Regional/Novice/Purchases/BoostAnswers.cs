using Orvane.Model.Designs.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Offers of the store that belong together, for ships of a certain size.</summary>
internal static class BoostAnswers
{
    [Serves("/php/setting/BoostingGift.json", Anonymous = true)]
    private static object List(World world) => LiveTable.Write(world, ActivityID.BoostingGift,
        LiveOffer.Of(world, ActivityID.BoostingGift)
            .GroupBy(offer => (offer.Title, world.Get<OvPromotionDesign>(offer.PromotionDesignId).RequirementString))
            .Select(set => new
            {
                Title = world.Say(set.Key.Title),
                set.Key.RequirementString,
                PromotionDesignIDs = set.Select(static offer => offer.PromotionDesignId),
            }));
}
