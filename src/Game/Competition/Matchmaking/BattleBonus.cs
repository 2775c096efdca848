using Orvane.Game.Adventure;
using Orvane.Game.Battle.Service;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>What the player takes along to win more, in words for whoever is about to fight.</summary>
public static class BattleBonus
{
    /// <summary>Empty when nothing is taken along.</summary>
    /// <param name="battle">Null as long as nobody knows what there is to win.</param>
    public static string Tell(OvBattle? battle)
    {
        if (BattleManager.Instance.selectedBattleItem is not { ItemDesign: { } item }) return "";
        IReadOnlyList<Situation> situations = SituationManager.Instance.Situations;
        if (situations.Raising(item.ItemSubType, My.Now) is { SituationDesign: { } running })
            return "{0} stays aboard while {1} lasts: only one of both counts.".Translate(item.ItemDesignName, running.SituationName);
        // Until then it brings something of each.
        battle ??= new() { BattleDate = My.Now, AttackerWinRewardsString = "mineral:1|gas:1|xp:1" };
        if (!battle.IsRaisedBy(My.User, My.Ship, item, situations, My.Now))
            return "{0} stays aboard: it would add nothing here.".Translate(item.ItemDesignName);
        return (item.ItemSubType switch
        {
            ItemSubType.IncreaseXPReward => "This battle has a {0}% bonus XP reward applied.",
            ItemSubType.IncreaseMineralReward => "This battle brings {0}% more minerals.",
            ItemSubType.IncreaseGasReward => "This battle brings {0}% more gas.",
            _ => "This battle brings {0}% more minerals and gas.",
        }).Translate(item.EnhancementValue);
    }
}
