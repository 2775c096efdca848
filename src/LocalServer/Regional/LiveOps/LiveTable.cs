using Orvane.Model.Designs.Offers;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Activities' tables as games read them.</summary>
internal static class LiveTable
{
    public static object Write(World world, LiveForm form)
    {
        LiveRound round = LiveRound.Of(world, form.Activity);
        LiveOffer[] offers = LiveVisit.OffersOf(world, form, round, world.CurrentTime);
        return Write(world, form.Activity,
            offers.ToDictionary(static offer => $"{offer.LiveOfferId}", offer => RowOf(world, form, offer, round)));
    }

    /// <param name="rows">By their ids.</param>
    public static object Write(World world, ActivityID activity, object rows)
    {
        LiveEvent live = LiveEvent.Of(world, activity);
        LiveRound round = LiveRound.Of(world, activity);
        return new
        {
            Code = OperatorCodes.Yes,
            Title = world.Say(live.Title),
            enumType = (int)live.Kind,
            activityId = live.LiveEventId,
            IconSpriteId = $"{live.IconSpriteId}",
            orderIndex = live.OrderIndex,
            FromDate = $"{round.Begin:s}",
            ToDate = $"{round.End:s}",
            Data = rows,
        };
    }

    private static Dictionary<string, object> RowOf(World world, LiveForm form, LiveOffer offer, LiveRound round)
    {
        LiveRound time = round.On(offer);
        Dictionary<string, object> row = new()
        {
            [form.IdName] = $"{offer.LiveOfferId}",
            ["Title"] = world.Say(offer.Title),
            ["Description"] = world.Say(offer.Description),
            ["RewardString"] = offer.PromotionDesignId == 0
                ? offer.RewardString : world.Get<OvPromotionDesign>(offer.PromotionDesignId).RewardString ?? "",
            ["RequirementString"] = offer.RequirementString,
            ["PromotionType"] = $"{offer.Frame}",
            ["IconSpriteID"] = $"{offer.IconSpriteId}",
            ["LimitNum"] = $"{offer.Limit}",
            ["CoinPrice"] = $"{offer.CoinPrice}",
            [form.PriceName] = offer.RidudivPrice,
            [form.AmountName] = offer.Amount,
            ["day"] = offer.Day,
            // Games know tasks for a day (1) and for the whole activity (7).
            ["TaskType"] = offer.Day == 0 ? 7 : 1,
            ["RewardExp"] = $"{offer.RewardExp}",
            ["RewardCoins"] = $"{offer.RewardCoins}",
            ["RewardCoin"] = $"{offer.RewardCoins}",
            ["VipType"] = offer.IsPremium ? "1" : "0",
            ["GearType"] = $"{offer.LiveOfferId % 100}",
            ["GetbackNeedRidudiv"] = $"{offer.MakeUpPrice}",
            ["PromotionId"] = offer.PromotionDesignId,
        };
        // A new player's days are nobody else's.
        if (LiveEvent.Of(world, form.Activity).Kind == ChinaActivityType.NovicePanel) return row;
        row[form.Since] = $"{time.Begin:s}";
        row[form.Until] = $"{time.End:s}";
        return row;
    }
}
