using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Offers;

/// <summary>What goods are worth, in ridudiv: nobody is asked for more than what waits for them.</summary>
public static class GoodsWorth
{
    public static int InRidudiv(this OvResourceGroup goods) => goods.resourceType switch
    {
        CurrencyType.Ridudiv => goods.quantity,
        CurrencyType.Gas or CurrencyType.Mineral => RidudivPrices.OfResources(goods.quantity, isAtStarbase: false, discount: 0),
        CurrencyType.Item => (Lookups.Current.Find<ItemDesign>(goods.resourceId)?.FairPrice ?? 0) * goods.quantity,
        CurrencyType.Character => (Lookups.Current.Find<CharacterDesign>(goods.resourceId)?.RidudivValue ?? 0) * goods.quantity,
        _ => 0,
    };
}
