using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The day's news, gifts and offers, for everybody.</summary>
internal static class LiveOpsAnswers
{
    /// <summary>In the box that a visitor drops each day.</summary>
    private const int RidudivInBox = 5;

    [Serves("/LiveOpsService/GetTodayLiveOps2", Anonymous = true)]
    private static Reply GetToday(World world)
    {
        DailyOffers offers = new(world);
        NewsDesign news = offers.Pick(world.Tables.All<NewsDesign>());
        OvResourceGroup goods = offers.Limited.GoodsEntry, price = offers.Limited.PriceEntry;
        return new(new LiveOps
        {
            News = news.Description,
            NewsSpriteId = news.SpriteId,
            NewsUpdateDate = world.CurrentTime.Date,
            DailyRewardType = DailyRewardType.Ridudiv,
            DailyRewardArgument = RidudivInBox,
            CommonCrewId = Crew(Rarity.Common, Rarity.Elite),
            HeroCrewId = Crew(Rarity.Unique, Rarity.Hero),
            CargoItemsString = string.Join('|', offers.Cargo.Select(offer => offer.Goods)),
            CargoPricesString = string.Join('|', offers.Cargo.Select(offer => offer.Price)),
            LimitedCatalogType = goods.resourceType switch
            {
                CurrencyType.Character => SaleType.Character,
                CurrencyType.Room => SaleType.Room,
                _ => SaleType.Item,
            },
            LimitedCatalogArgument = goods.resourceId,
            LimitedCatalogCurrencyType = price.resourceType,
            LimitedCatalogCurrencyAmount = price.quantity,
            LimitedCatalogQuantity = offers.Left,
            LimitedCatalogMaxTotal = offers.Limited.Quantity,
            LimitedCatalogExpiryDate = world.CurrentTime.Date.AddDays(1),
        });

        int Crew(Rarity from, Rarity to) => offers.Pick(world.Tables.All<CharacterDesign>().Where(design =>
            design.Rarity >= from && design.Rarity <= to && (design.Flags & (int)CharacterDesignFlagType.AvailableInDropship) != 0)).CharacterDesignId;
    }

    [Serves("/LiveOpsService/GetCatalogQuantity", Anonymous = true)]
    private static Reply GetQuantity(World world) => new Reply().With("LimitedCatalogQuantity", new DailyOffers(world).Left);
}
