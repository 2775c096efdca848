using Orvane.Model.Records.League.Shop;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Where players spend what the league's currencies are good for.</summary>
internal static class LeagueShopAnswers
{
    public const int ArcsForDiamond = 3;

    [Serves("/WebApi/LeagueService/GetLeagueStoreItems")]
    private static ChinaLeagueShopInfo GetGoods(Player player)
    {
        Campaign season = Campaigns.OfSeason(player);
        ChinaLeagueShopInfoDesign[] goods =
            [.. player.World.Tables.All<ChinaLeagueShopInfoDesign>().Select(good => Show(player, good, season))];
        return new()
        {
            StoreItemList = goods,
            CurrencyItemList = [.. goods.Select(static good => good.CurrentyItemDesignId).Distinct()
                .Select(id => new ChinaLeagueShopCurrencyItemDesign { ItemDesignId = id, Quantity = LeaguePurse.AmountHeld(player, id) })],
        };
    }

    [Serves("/WebApi/LeagueService/BuyLeagueItem")]
    private static ChinaLeagueShopBuyResult Buy(Player player, int argument)
    {
        Campaign season = Campaigns.OfSeason(player);
        ChinaLeagueShopInfoDesign good = player.World.Get<ChinaLeagueShopInfoDesign>(argument);
        if (Show(player, good, season).Stock < 1) throw new Refusal("This is sold out until the next season.");
        if (!player.Meets(good.RequirementString ?? "")) throw new Refusal("You don't meet the requirements for this yet.");
        player.Pay(LeaguePurse.Some(good.CurrentyItemDesignId, good.Price));
        season.BoughtStoreItemIds.Add(argument);
        player.Save(season);
        player.Grant(good.RewardString ?? "", Rest.Comes);
        return new()
        {
            ElectricArc = LeaguePurse.Arcs(player),
            CurrencyItemDesignId = good.CurrentyItemDesignId,
            CurrencyQuantity = LeaguePurse.AmountHeld(player, good.CurrentyItemDesignId),
            StoreItemInfo = Show(player, good, season),
        };
    }

    /// <param name="argument">So many diamonds.</param>
    [Serves("/WebApi/LeagueService/BuyElectricArc")]
    private static ChinaLeagueBuyElectricArc Exchange(Player player, int argument)
    {
        if (argument < 1) throw new Refusal("That buys nothing.");
        LeaguePurse.PayDiamonds(player, argument);
        LeaguePurse.ReceiveArcs(player, argument * ArcsForDiamond);
        return LeaguePurse.Show(player);
    }

    [Serves("/WebApi/LeagueService/GetCurrencyInfo")]
    private static ChinaLeagueBuyElectricArc GetPurse(Player player) => LeaguePurse.Show(player);

    /// <summary>Once a day, players of the league get a gift.</summary>
    [Serves("/WebApi/LeagueService/LoginGetChallengePoint")]
    private static ChinaLeagueBuyElectricArc TakeGift(Player player)
    {
        if (!player.World.IsRegional
            || Campaigns.Find(player, ChinaLeagueGameType.LeagueGame) is not { } campaign) return new();
        if (campaign.LastGiftDate.Date >= player.Now.Date) return LeaguePurse.Show(player);
        campaign.LastGiftDate = player.Now;
        player.Save(campaign);
        LeaguePurse.ReceiveArcs(player, LeagueSeason.Ladder(player.World).StartChallengePoint);
        return LeaguePurse.Show(player);
    }

    /// <summary>The good with what is left of it for the player this season.</summary>
    private static ChinaLeagueShopInfoDesign Show(Player player, ChinaLeagueShopInfoDesign good, Campaign season)
    {
        ChinaLeagueShopInfoDesign shown = good.Copy();
        shown.Name = player.Say(good.Name ?? "");
        shown.Stock = Math.Max(0, good.Stock - season.BoughtStoreItemIds.Count(id => id == good.StoreItemId));
        return shown;
    }
}
