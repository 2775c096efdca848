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
        if (battle.IsForSport() || battle.AttackingOvShip is not { } ship) return;
        if (battle.OutcomeType == OutcomeType.AttackerWon || battle.LeagueType == LeagueType.Legendary)
            foreach (OvResourceGroup won in BattleSpoils.WonBy(attacker, battle))
                LogItem(report.LogWinItems, ship, won.resourceType, won.resourceId, won.quantity);
        else if (battle.OutcomeType == OutcomeType.DefenderWon)
        {
            LogItem(report.LogLoseItems, ship, CurrencyType.Mineral, 0, battle.AttackerLoseMineralsResult);
            LogItem(report.LogLoseItems, ship, CurrencyType.Gas, 0, battle.AttackerLoseGasResult);
        }
    }

    /// <summary>What is no item isn't noted.</summary>
    private static void LogItem(Action<int, int> log, OvShip ship, CurrencyType type, int itemDesignId, int quantity)
    {
        int id = type switch
        {
            CurrencyType.Mineral => ship.MineralOvItem?.ItemDesignId ?? 0,
            CurrencyType.Gas => ship.GasOvItem?.ItemDesignId ?? 0,
            CurrencyType.Item => itemDesignId,
            _ => 0,
        };
        if (id != 0 && quantity > 0) log(id, quantity);
    }
}
