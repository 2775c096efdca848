using Orvane.Game.Home.Items;
using Orvane.Model.Rules.Battle;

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
        bool isMember = BattleSpoils.IsForMember(My.User, battle);
        IEnumerable<Spoil> spoils = BattleSpoils.WonBy(My.User, battle, end.Outcome);
        // Missions pay in the order of their goods' kinds.
        if (battle.MissionEventId != 0) spoils = spoils.OrderBy(static spoil => spoil.Type != CurrencyType.Gas);
        int stars = end.Outcome == OutcomeType.AttackerWon ? battle.AttackerWinScoreResult : 0;
        return Some([
            .. spoils.Select(Show).Where(static gain => gain.Item == null || HasRoom(gain)),
            Trophies(battle.WinTrophyResult),
            Of(new OvResourceGroup(CurrencyType.Score, stars)) with { Bonus = Math.Min(My.User.TournamentBonusScore, stars) }]);

        BattleGain Show(Spoil spoil)
        {
            (int held, int capacity) = battle.AttackingOvShip is not { } ship ? default : spoil.Type switch
            {
                CurrencyType.Mineral => (ship.TotalMinerals, ship.MineralCapacity),
                CurrencyType.Gas => (ship.TotalGas, ship.GasCapacity),
                _ => default,
            };
            // Of so few, nobody counts twice.
            bool isOne = spoil.Type == CurrencyType.Ridudiv;
            return Of(isOne ? spoil.Whole(isMember) : spoil.Entry) with
            {
                Bonus = spoil.Bonus,
                BonusPicture = spoil.Bonus > 0 ? My.User.OvLeague?.LogoSprite : null,
                ForMembers = isOne ? 0 : spoil.ForMembers,
                Held = held,
                Capacity = capacity,
            };
        }
    }

    /// <summary>All that a brawl brings besides its points.</summary>
    public static IEnumerable<BattleGain> Items(OvBattle battle) =>
        battle.AttackerWinRewards.Where(static entry => entry.resourceType == CurrencyType.Item).Select(Of).Where(HasRoom);

    public static IEnumerable<BattleGain> Lost(BattleEnd end) => Some([
        .. BattleSpoils.LostBy((OvShip?)end.Battle.AttackingOvShip ?? My.Ship, end.Battle, end.Outcome).Select(Of),
        Trophies(Math.Min(end.Battle.AttackingOvUser?.Trophy ?? My.User.Trophy, end.Battle.LoseTrophyResult))]);

    /// <summary>What takes space doesn't come aboard a full ship.</summary>
    private static bool HasRoom(BattleGain gain) =>
        gain.Item is { } item && (item.ItemSpace < 1 || My.ShipIfAny is not { ItemSpaceRemaining: <= 0 });

    private static IEnumerable<BattleGain> Some(params BattleGain[] all) => all.Where(static gain => gain.Quantity + gain.Bonus > 0);
    private static BattleGain Trophies(int quantity) => new(SpriteManager.GetSpriteByKey("trophyIcon"), quantity);

    private static BattleGain Of(OvResourceGroup entry) => new(entry.GetSpriteForReward(), entry.quantity,
        entry.resourceType == CurrencyType.Item ? ItemManager.Instance.GetItemDesignByID(entry.resourceId) : null);
}
