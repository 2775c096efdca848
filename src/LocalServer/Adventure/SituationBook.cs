using System.Globalization;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Lucky times: out of a bottle for one player, and for everybody what most have voted for, one day a week.</summary>
internal static class SituationBook
{
    /// <summary>
    /// Those that hold for the player or did, each with what is left of its
    /// day. What saves up minutes comes last: the game shows none after it.
    /// </summary>
    public static IEnumerable<Situation> Of(Player player)
    {
        Announce(player, player.Now.Date);
        // Whoever comes back after a year finds all drills full and all research done.
        foreach (Situation past in player.All<Situation>().FindAll(past => past.EndDate < player.Now.AddYears(-1))) player.Delete(past);
        List<Situation> all = player.All<Situation>();
        foreach (Situation situation in all.Where(situation => situation.ResetDate <= player.Now && player.Now < situation.EndDate))
        {
            situation.RemainingCount = Count(situation.SituationDesign);
            situation.ResetDate = player.Now.Date.AddDays(1);
            player.Save(situation);
        }
        return all.OrderBy(static situation => situation.SituationDesign?.ChangeType);
    }

    /// <summary>How often it can bring something on one day.</summary>
    public static int Count(SituationDesign? design) => Math.Max(1, design?.DailyOccurrenceLimit ?? 0);

    /// <summary>Adds to what a captain can win from another one.</summary>
    public static void Enrich(Player player, OvBattle battle)
    {
        List<Situation> all = [.. Of(player)];
        if (all.PercentMore(ChangeType.AddLootBonusGas, player.Now) is > 0 and int more)
            Stakes.RaiseSpoils(battle, ItemSubType.IncreaseGasReward, more);
        // The player sees it before the battle counts. So the next win has it or not, whoever it is against.
        int wins = player.Get<OvUser>().PVPAttackWins;
        foreach (Situation situation in all.Where(situation => situation.Holds(player.Now)))
            if (situation.SituationDesign is { ChangeType: ChangeType.AddLoot } design
                && Almanac.Draw(100, situation.SituationId, wins) < design.Chance)
                battle.AttackerWinRewardsString += $"|{design.ChangeArgumentString}";
    }

    public static void CountLoot(Player player, OvBattle won)
    {
        if (player.All<Situation>()
            .Find(situation => situation.Holds(player.Now) && situation.SituationDesign is { ChangeType: ChangeType.AddLoot } design
                && won.AttackerWinRewards.Any(entry => entry.rewardString == design.ChangeArgumentString)) is not { } lucky) return;
        lucky.RemainingCount--;
        player.Save(lucky);
    }

    /// <summary>Research goes on while nobody plays, and on lucky days it is faster, whether somebody has seen them or not.</summary>
    public static void LookBack(Player player)
    {
        if (player.All<OvResearch>().UnderWay() is not { } research) return;
        DateTime joined = player.Get<OvUser>().CreationDate.Date, begun = research.ResearchStartDate.Date;
        for (DateTime day = begun > joined ? begun : joined; day <= player.Now && day < research.ResearchEndDate; day = day.AddDays(1))
            Announce(player, day);
    }

    /// <summary>Makes the day a lucky one for the player, if the vote for it has decided so.</summary>
    public static void Announce(Player player, DateTime day)
    {
        if (player.All<Situation>()
            .Exists(situation => situation.SituationCategory == SituationCategory.Global && situation.FromDate == day)) return;
        if (Ballots.DecidedFor(player, day)?.SituationDesign is not { } design) return;
        player.Save(new Situation
        {
            SituationDesignId = design.SituationDesignId,
            SituationCategory = SituationCategory.Global,
            UserId = player.Id,
            RemainingCount = Count(design),
            FromDate = day,
            EndDate = day.AddDays(1),
            ResetDate = day.AddDays(1),
        });
    }
}
