using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Battle.Service;

/// <summary>
/// Notes in a battle's report what its attacker has won and lost: tasks ask for it. The player's own records wait for the server,
/// which books the battle by the same rules; what it answers takes their place.
/// </summary>
public static class BattleResults
{
    public static void Log(BattleReport report, OvBattle battle, OvUser attacker)
    {
        if (battle.AttackingOvShip is not { } ship) return;
        bool isMember = BattleSpoils.IsForMember(attacker, battle);
        foreach (Spoil won in BattleSpoils.WonBy(attacker, battle, battle.OutcomeType))
            LogItem(report.LogWinItems, ship, won.Whole(isMember));
        foreach (OvResourceGroup lost in BattleSpoils.LostBy(ship, battle, battle.OutcomeType)) LogItem(report.LogLoseItems, ship, lost);
    }

    /// <summary>What is no item isn't noted.</summary>
    private static void LogItem(Action<int, int> log, OvShip ship, OvResourceGroup entry)
    {
        int id = entry.resourceType switch
        {
            CurrencyType.Mineral => ship.MineralOvItem?.ItemDesignId ?? 0,
            CurrencyType.Gas => ship.GasOvItem?.ItemDesignId ?? 0,
            CurrencyType.Item => entry.resourceId,
            _ => 0,
        };
        if (id != 0) log(id, entry.quantity);
    }
}
