using Orvane.Game.Home.Items;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>How much of something a battle has brought or cost.</summary>
public sealed record BattleGain(SpriteDesign? Picture, int Quantity, ItemDesign? Item = null)
{
    /// <summary>What members get on top, or would get.</summary>
    public int ForMembers { get; init; }

    /// <summary>What the player's league adds, or for points the tournament.</summary>
    public int Bonus { get; init; }

    /// <summary>The picture of whoever adds the bonus.</summary>
    public SpriteDesign? BonusPicture { get; init; }

    /// <summary>What the ship had of it before, and how much it can hold; 0 for what no store limits.</summary>
    public int Held { get; init; }

    public int Capacity { get; init; }

    /// <summary>What the player has won, as the server books it.</summary>
    public static IEnumerable<BattleGain> Won(BattleEnd end)
    {
        OvBattle battle = end.Battle;
        if (end.IsDefender)
            return Some(Of(CurrencyType.Mineral, battle.DefenderWinMineralsResult), Of(CurrencyType.Gas, battle.DefenderWinGasResult),
                Trophies(battle.LoseTrophyResult));

        OvUser user = My.User;
        OvShip? ship = battle.AttackingOvShip;
        OvLeague? league = battle.BattleType is BattleType.PVE or BattleType.Mission ? null : user.OvLeague;
        BattleGain minerals = Stored(CurrencyType.Mineral, battle.AttackerWinMineralsResult, league?.MineralReward,
            ship?.TotalMinerals, ship?.MineralCapacity);
        BattleGain gas = Stored(CurrencyType.Gas, battle.AttackerWinGasResult, league?.GasReward, ship?.TotalGas, ship?.GasCapacity);
        BattleGain ridudiv = Of(CurrencyType.Ridudiv, battle.AttackerWinRidudivResult);
        BattleGain experience = Of(CurrencyType.XP, battle.AttackerWinXPResult);
        return Some([
            // Missions pay in the order of their goods' kinds.
            .. battle.MissionEventId != 0 ? new[] { gas, minerals } : [minerals, gas],
            Of(CurrencyType.Supply, battle.AttackerWinSupplyResult),
            ridudiv with { Quantity = ridudiv.Quantity + (user.IsVIP ? ridudiv.Quantity / 2 : 0) },
            experience with { ForMembers = experience.Quantity / 2 },
            Trophies(battle.WinTrophyResult),
            Of(CurrencyType.Score,
                battle.AttackerWinScoreResult) with { Bonus = Math.Min(user.TournamentBonusScore, battle.AttackerWinScoreResult) },
            .. Items(battle).Select(static gain => gain with { ForMembers = gain.Quantity / 2 })]);

        BattleGain Stored(CurrencyType type, int won, int? bonus, int? held, int? capacity)
        {
            int extra = (int)(battle.LeagueBonusPercentage * (bonus ?? 0));
            return Of(type, won) with
            {
                Bonus = extra,
                BonusPicture = league?.LogoSprite,
                ForMembers = (won + extra) / 2,
                Held = held ?? 0,
                Capacity = capacity ?? 0,
            };
        }
    }

    /// <summary>All that a brawl brings besides its points.</summary>
    public static IEnumerable<BattleGain> Items(OvBattle battle) =>
        battle.AttackerWinRewards.Where(static entry => entry.resourceType == CurrencyType.Item).Select(Of).Where(HasRoom);

    public static IEnumerable<BattleGain> Lost(BattleEnd end)
    {
        OvBattle battle = end.Battle;
        return end.IsDefender
            ? Some(Of(CurrencyType.Mineral, battle.DefenderLoseMineralsResult), Of(CurrencyType.Gas, battle.DefenderLoseGasResult),
                Trophies(battle.WinTrophyResult))
            : Some(Of(CurrencyType.Mineral, battle.AttackerLoseMineralsResult), Of(CurrencyType.Gas, battle.AttackerLoseGasResult),
                Trophies(battle.LoseTrophyResult));
    }

    /// <summary>What takes space doesn't come aboard a full ship.</summary>
    private static bool HasRoom(BattleGain gain) =>
        gain.Item is { } item && (item.ItemSpace < 1 || My.ShipIfAny is not { ItemSpaceRemaining: <= 0 });

    private static IEnumerable<BattleGain> Some(params BattleGain[] all) => all.Where(static gain => gain.Quantity + gain.Bonus > 0);
    private static BattleGain Trophies(int quantity) => new(SpriteManager.GetSpriteByKey("trophyIcon"), quantity);
    private static BattleGain Of(CurrencyType type, int quantity) => Of(new OvResourceGroup(type, quantity));

    private static BattleGain Of(OvResourceGroup entry) => new(entry.GetSpriteForReward(), entry.quantity,
        entry.resourceType == CurrencyType.Item ? ItemManager.Instance.GetItemDesignByID(entry.resourceId) : null);
}
