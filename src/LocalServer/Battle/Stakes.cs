using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What a battle between captains is about. Losing stings, and never ruins.</summary>
internal static class Stakes
{
    private const int Trophies = 25, LeastTrophies = 5, MostTrophies = 40, DifferenceForOne = 10, PercentLost = 90;
    private const int Stars = 10, StarsForLevel = 2;
    private const int Experience = 150, ExperienceForLevel = 50;

    public static void Set(World world, OvBattle battle, Fighter attacker, Fighter defender, int winsToday, int lossesToday = 0)
    {
        int loot = (int)(BattleSpoils.Loot(world.Tables.All<ShipDesign>(), defender.Level) * Wealth(world, defender.Captain.Id));
        string spoils = Entries((CurrencyType.Mineral, loot), (CurrencyType.Gas, loot),
            (CurrencyType.XP, Experience + ExperienceForLevel * defender.Level));
        int loss = BattleSpoils.Loss(world.Tables.All<ShipDesign>(), attacker.Level);
        battle.AttackerBaseWinRewardsString = spoils;
        battle.AttackerWinRewardsString = winsToday < BattleSpoils.PaidWins ? $"{spoils}|{Entries((CurrencyType.Ridudiv, 1))}" : spoils;
        battle.AttackerLoseRewardsString = lossesToday < BattleSpoils.CostlyDefeats ? Goods(loss, attacker.Ship) : "";
        battle.DefenderWinRewardsString = Goods(loss);
        battle.DefenderLoseRewardsString = Goods(loot / 2, defender.Ship);
        battle.WinTrophyResult = Won(attacker.Captain.Trophy, defender.Captain.Trophy);
        battle.LoseTrophyResult = Lost(Won(defender.Captain.Trophy, attacker.Captain.Trophy), attacker.Captain.Trophy);
    }

    /// <summary>Who comes while a captain is away is a match for the ship alone, so the captains' fame doesn't count.</summary>
    public static void SetForRaid(World world, OvBattle battle, Fighter raider, Fighter defender)
    {
        Set(world, battle, raider, defender, int.MaxValue);
        battle.WinTrophyResult = Trophies;
        battle.LoseTrophyResult = Lost(Trophies, raider.Captain.Trophy);
    }

    /// <summary>In the finals the stronger ship brings more, whoever beats it: a fleet's best captains are its best.</summary>
    public static int StarsFor(int shipLevel) => Stars + StarsForLevel * shipLevel;

    /// <summary>Whoever loses keeps some of the trophies that the other one gets, and can't lose more than they have.</summary>
    private static int Lost(int trophies, int held) => Math.Min(held, trophies * PercentLost / 100);

    public static int LostByDefender(OvBattle battle) =>
        Lost(battle.WinTrophyResult, battle.DefendingOvUser?.Trophy ?? battle.WinTrophyResult);

    /// <summary>An item that was taken along makes some of the spoils larger.</summary>
    public static void RaiseSpoils(OvBattle battle, ItemSubType kind, double percent) =>
        battle.AttackerWinRewardsString = string.Join('|', battle.AttackerWinRewards.Select(entry =>
            BattleSpoils.Raises(kind, entry.resourceType)
                ? Entries((entry.resourceType, (int)(entry.quantity * (100 + percent) / 100))) : entry.rewardString));

    /// <summary>Regular guests of the bank learn more from whatever they fight.</summary>
    public static void RaiseExperience(Player player, OvBattle battle)
    {
        if (player.Membership is { XPBonusPercentage: > 0 and var more }) RaiseSpoils(battle, ItemSubType.IncreaseXPReward, more);
    }

    public static string Entries(params IEnumerable<(CurrencyType Type, int Quantity)> entries) =>
        OvResourceGroup.Write(entries.Select(static entry => new OvResourceGroup(entry.Type, entry.Quantity)));

    /// <summary>Made-up captains have good days and bad ones; it pays to look at more than one of them.</summary>
    private static double Wealth(World world, int captainId) => !People.IsNeighbor(world, captainId) ? 1
        : Almanac.Draw(20, captainId, (int)(world.CurrentTime - Turn.Origin).TotalDays) switch
        {
            < 5 => 0.5,
            < 14 => 1,
            < 18 => 2,
            _ => 4,
        };

    private static string Goods(int quantity) => Entries((CurrencyType.Mineral, quantity), (CurrencyType.Gas, quantity));

    /// <summary>The goods that a loser gives away: no more than they have.</summary>
    private static string Goods(int quantity, OvShip loser) => Entries((CurrencyType.Mineral, Math.Min(loser.TotalMinerals, quantity)),
        (CurrencyType.Gas, Math.Min(loser.TotalGas, quantity)));

    private static int Won(int own, int others) => Math.Clamp(Trophies + (others - own) / DifferenceForOne, LeastTrophies, MostTrophies);
}
