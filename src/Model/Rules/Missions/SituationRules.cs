using System.Collections.Frozen;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Missions;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Missions;

/// <summary>What lucky times are good for.</summary>
public static class SituationRules
{
    /// <summary>How long one lasts that comes out of a bottle.</summary>
    public static readonly TimeSpan Bottled = TimeSpan.FromDays(1);

    private static readonly FrozenDictionary<ChangeType, CurrencyType> raised = new Dictionary<ChangeType, CurrencyType>
    {
        [ChangeType.AddEXP] = CurrencyType.XP,
        [ChangeType.AddLootBonusGas] = CurrencyType.Gas,
        [ChangeType.AddLootBonusMineral] = CurrencyType.Mineral,
    }.ToFrozenDictionary();

    public static bool Holds(this Situation situation, DateTime date) =>
        situation.FromDate <= date && date < situation.EndDate && situation.RemainingCount > 0;

    /// <summary>Two that change the same thing don't add up. More of the player's own only lasts longer.</summary>
    public static Situation? InTheWayOf(this IEnumerable<Situation> situations, SituationDesign? wanted, DateTime date) =>
        situations.FirstOrDefault(running => running.Holds(date) && running.SituationDesign?.ChangeType == wanted?.ChangeType
            && (running.SituationDesignId != wanted?.SituationDesignId || running.SituationCategory == SituationCategory.Global));

    /// <summary>What raises some of the spoils already that an item would raise in a battle.</summary>
    public static Situation? Raising(this IEnumerable<Situation> situations, ItemSubType battleItem, DateTime date) =>
        situations.FirstOrDefault(running => running.Holds(date)
            && raised.TryGetValue(running.SituationDesign?.ChangeType ?? ChangeType.None, out CurrencyType spoils)
            && BattleSpoils.Raises(battleItem, spoils));

    /// <summary>How much more of something there is at that time, in percent.</summary>
    public static int PercentMore(this IEnumerable<Situation> situations, ChangeType change, DateTime date)
    {
        int sum = 0;
        foreach (Situation situation in situations)
            if (situation.SituationDesign is { } design && design.ChangeType == change && situation.Holds(date))
                sum += design.ChangePercent;
        return sum;
    }
}
