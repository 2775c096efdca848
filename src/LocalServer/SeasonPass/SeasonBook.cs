using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Progress;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Helper;

namespace Orvane.LocalServer;

/// <summary>How far players are on the track of the season that runs.</summary>
internal static class SeasonBook
{
    private const string NoSeason = "There is no season at the moment. The next one is already putting on its coat.";

    /// <summary>Null in the moment between two seasons.</summary>
    public static SeasonDesign? Running(World world) => world.Tables.All<SeasonDesign>().Active(world.CurrentTime);

    /// <summary>
    /// Each season begins with an empty track. The patterns come again, so it is told by its first month. What the player had
    /// reached in the last one and not fetched comes by letter. Whatever the clock does, each season has one page, with a pass of its own.
    /// </summary>
    public static void TurnPage(Player player, OvUser user)
    {
        if (Running(player.World) is not { } season) return;
        int page = season.FromDate.Year * 100 + season.FromDate.Month;
        if (user.UserSeason?.UserSeasonId == page) return;
        UserSeason? last = user.UserSeason;
        LeftSeason kept = player.All<LeftSeason>().Find(left => left.UserSeason?.UserSeasonId == page) ?? new();
        user.UserSeason = kept.UserSeason ?? new() { UserSeasonId = page, SeasonDesignId = season.SeasonDesignId, UserId = user.Id };
        if (last == null) return;
        // Where the clock ran ahead, what was reached there waits for its time.
        RewardDesign[] left = last.UserSeasonId < page ? [.. LeftOf(player.World, last)] : [];
        last.UnlockedRewardDesignIdsList = [.. last.UnlockedRewardDesignIdsList, .. left.Select(static reward => reward.RewardDesignId)];
        kept.UserSeason = last;
        player.Save(kept);
        // Saved first: nobody gets the letter twice.
        player.Save(user);
        if (left.Length == 0) return;
        Inbox.Deliver(player,
            $"{player.World.Find<SeasonDesign>(last.SeasonDesignId)?.SeasonName} is over. You left these in its drawers, so here they are.",
            string.Join('|', left.Select(static reward => reward.ArgumentString)));
    }

    /// <summary>Players who have come far enough to see the season find its gift among their letters, once.</summary>
    public static void Greet(Player player)
    {
        if (Running(player.World) is not { RewardString.Length: > 0 } season
            || player.ShipIfAny is not { ShipDesign.ShipLevel: >= Constant.MinShipLevelForSeason }) return;
        // Their page is turned at the latest here.
        int page = player.Change(static _ => { }).UserSeason!.UserSeasonId;
        if (player.All<SeasonGift>().Exists(gift => gift.UserSeasonId == page)) return;
        player.Save(new SeasonGift { UserSeasonId = page });
        Inbox.Deliver(player, $"{season.SeasonName}: a small thing to begin the season with. Everybody gets one.", season.RewardString);
    }

    /// <summary>The player's page of the season that runs.</summary>
    public static UserSeason Of(Player player) =>
        Running(player.World) is { } season && player.Today.UserSeason is { } page && page.SeasonDesignId == season.SeasonDesignId
            ? page : throw new Refusal(NoSeason, ErrorCode.Warning);

    public static OvUser GivePoints(Player player, int points) => player.Change(user => user.UserSeason?.Points += points);

    /// <summary>How many points are missing to the next reward of the track, whichever lane it is in.</summary>
    public static int ToNextTier(Player player)
    {
        UserSeason page = Of(player);
        return player.World.Tables.All<RewardDesign>().OnTrack(page.SeasonDesignId).Select(reward => reward.SeasonPoints - page.Points)
            .FirstOrDefault(static missing => missing > 0) is > 0 and int next
            ? next : throw new Refusal("You have reached the end of the track. There is a chair there.", ErrorCode.Warning);
    }

    private static IEnumerable<RewardDesign> LeftOf(World world, UserSeason page) =>
        world.Tables.All<RewardDesign>().OnTrack(page.SeasonDesignId)
            .Where(reward => reward.SeasonPoints <= page.Points && !page.UnlockedRewardDesignIdsList.Contains(reward.RewardDesignId)
                && (reward.RewardType != RewardType.BattlePassPremium || page.PurchaseVIPStatus == PurchaseVIPStatus.VIP));

    /// <summary>The pass counts from this very second on.</summary>
    public static void SellPass(Player player)
    {
        if (Of(player).IsVIP) throw new Refusal("You have this season's Premium Pass already.", ErrorCode.PurchaseOnceOnlyError);
        player.Change(user =>
        {
            user.UserSeason!.PurchaseVIPStatus = PurchaseVIPStatus.VIP;
            user.UserSeason.PurchaseVIPDate = player.Now.AddSeconds(-1);
        });
    }
}
