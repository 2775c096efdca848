using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// The reward points that a captain has won in the highest league today. They can be collected from the next day on: in the league,
/// and by letter for those whom it has lost meanwhile.
/// </summary>
public sealed class LegendDay : OvObject
{
    [Wire] public int LegendDayId { get; set; }
    [Wire] public DateTime Date { get; set; }
    [Wire] public int Points { get; set; }

    internal static void Count(Player player)
    {
        Settle(player);
        LegendDay today = Of(player) ?? new();
        today.Date = player.Now.Date;
        today.Points++;
        player.Save(today);
    }

    /// <summary>Hands out the points of days gone by.</summary>
    internal static void Settle(Player player)
    {
        OvUser user = player.Get<OvUser>();
        int points = 0;
        if (Of(player) is { Points: > 0 } last && last.Date < player.Now.Date)
        {
            points = last.Points;
            last.Points = 0;
            player.Save(last);
        }
        bool isIn = user.LeagueType == LeagueType.Legendary;
        if (isIn && points > 0) player.Change(user => user.RewardsCollectableAmount += points);
        int owed = points + user.RewardsCollectableAmount;
        if (isIn || owed < 1) return;
        player.Change(static user => user.RewardsCollectableAmount = 0);
        Inbox.Deliver(player, $"The League of Orvane still owes you reward points.", OvResourceGroup.Write([new(CurrencyType.Points, owed)]));
    }

    private static LegendDay? Of(Player player) => player.All<LegendDay>().FirstOrDefault();
}
