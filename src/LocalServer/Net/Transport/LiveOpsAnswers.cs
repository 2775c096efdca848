using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The day's news, gifts and offers, for everybody.</summary>
internal static class LiveOpsAnswers
{
    [Serves("/LiveOpsService/GetTodayLiveOps2", Anonymous = true)]
    private static Reply GetToday(World world, string languageKey = Phrasebooks.English)
    {
        DailyOffers offers = new(world);
        // The newest ones can be read under "What's New", which opens beside it.
        IReadOnlyList<NewsDesign> all = world.Tables.All<NewsDesign>();
        NewsDesign news = all[all.Count / 2];
        OvResourceGroup goods = offers.Limited.GoodsEntry, price = offers.Limited.PriceEntry;
        LiveOps today = new()
        {
            News = world.Tables.Say(news.Description, languageKey),
            NewsSpriteId = news.SpriteId,
            NewsUpdateDate = world.CurrentTime.Date,
            TournamentNews = world.Tables.Say(OwnSetting.Of(world).TournamentNews, languageKey),
            DailyRewardType = DailyRewardType.Ridudiv,
            DailyRewardArgument = DailyOffers.RidudivInBox,
            DailyItemRewards = offers.ItemInBox,
            CommonCrewId = offers.CommonCrew.CharacterDesignId,
            HeroCrewId = offers.HeroCrew.CharacterDesignId,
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
            LimitedCatalogMaxTotal = offers.Limited.MostHeld,
            LimitedCatalogExpiryDate = world.CurrentTime.Date.AddDays(1),
            LimitedCatalogRestockQuantity = DailyOffers.Stock,
            SupportTaskRanDate = world.CurrentTime.Date.AddHours(world.CurrentTime.Hour),
        };
        StoreSale.Announce(world, today);
        today.SaleTitle = world.Tables.Say(today.SaleTitle, languageKey);
        return new(today);
    }

    [Serves("/LiveOpsService/GetCatalogQuantity", Anonymous = true)]
    private static Reply GetQuantity(World world) => new Reply().With("LimitedCatalogQuantity", new DailyOffers(world).Left);
}
