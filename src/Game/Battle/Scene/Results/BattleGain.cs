using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Items;
using Orvane.Game.Net.Transport;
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

    /// <summary>Its icon leaps as the number rises. That of experience doesn't.</summary>
    public bool Leaps { get; init; } = true;

    /// <summary>What was won as well, but found no place aboard.</summary>
    public OvResourceGroup? Missed { get; init; }

    /// <summary>
    /// What the player has won, as the server books it: by the stores as they are now. The battle may have begun before the last start.
    /// </summary>
    public static IEnumerable<BattleGain> Won(OvBattle battle, OutcomeType outcome)
    {
        OvShip? ship = My.ShipIfAny;
        bool isMember = BattleSpoils.IsForMember(My.User, battle);
        IEnumerable<Spoil> spoils = BattleSpoils.WonBy(My.User, battle, outcome);
        // Missions pay in the order of their goods' kinds.
        if (battle.MissionEventId != 0) spoils = spoils.OrderBy(static spoil => spoil.Type != CurrencyType.Gas);
        int stars = outcome == OutcomeType.AttackerWon ? battle.AttackerWinScoreResult : 0;
        return Some([
            .. spoils.Select(Show),
            Trophies(battle.WinTrophyResult),
            Of(new OvResourceGroup(CurrencyType.Score, stars)) with { Bonus = Math.Min(BonusStars, stars) }]);

        BattleGain Show(Spoil won)
        {
            (int held, int capacity) = ship == null ? default : won.Type switch
            {
                CurrencyType.Mineral => (ship.TotalMinerals, ship.MineralCapacity),
                CurrencyType.Gas => (ship.TotalGas, ship.GasCapacity),
                _ => default,
            };
            Spoil spoil = ship == null ? won : won.Aboard(ship);
            // Battles bring few ridudiv, so what members get on top isn't counted up apart.
            bool isOne = spoil.Type == CurrencyType.Ridudiv;
            return Of(isOne ? spoil.Whole(isMember) : spoil.Entry) with
            {
                Bonus = spoil.Bonus,
                BonusPicture = spoil.Bonus > 0 ? My.User.OvLeague?.LogoSprite : null,
                ForMembers = isOne ? 0 : spoil.ForMembers,
                Held = held,
                Capacity = capacity,
                Missed = ship == null ? null : won.Missed(ship, isMember),
            };
        }
    }

    /// <summary>All that a brawl brings besides its points.</summary>
    public static IEnumerable<BattleGain> Items(OvBattle battle) =>
        battle.AttackerWinRewards.Where(static entry => entry.resourceType == CurrencyType.Item).Select(Of);

    /// <summary>Who was attacked sees it only when they watch the battle. An old one tells what it cost then.</summary>
    public static IEnumerable<BattleGain> Lost(OvBattle battle, OutcomeType outcome, bool isReplay) => battle.IsOwnDefence
        ? Some([Of(new(CurrencyType.Mineral, battle.DefenderLoseMineralsResult)),
            Of(new(CurrencyType.Gas, battle.DefenderLoseGasResult)), Trophies(battle.WinTrophyResult)])
        : Some([.. BattleSpoils.LostBy((isReplay ? battle.AttackingOvShip : null) ?? (OvShip)My.Ship, battle, outcome).Select(Of),
            Trophies(Math.Min((isReplay ? battle.AttackingOvUser : null)?.Trophy ?? My.User.Trophy, battle.LoseTrophyResult))]);

    /// <summary>How many of the stars are a bonus: none in tournaments where the same number counts the attempts.</summary>
    private static int BonusStars => SettingsManager.Instance.settings.IsFlagEnabled(SettingFlags.NewTournamentChanges)
        ? 0 : My.User.TournamentBonusScore;

    /// <summary>In the highest league, a defeat can bring something and cost trophies.</summary>
    private static IEnumerable<BattleGain> Some(params BattleGain[] all) =>
        all.Where(static gain => gain.Quantity + gain.Bonus + (gain.Missed?.quantity ?? 0) != 0);

    private static BattleGain Trophies(int quantity) => new(SpriteManager.GetSpriteByKey("trophyIcon"), quantity);

    private static BattleGain Of(OvResourceGroup entry) => new(entry.GetSpriteForReward(), entry.quantity,
        entry.resourceType == CurrencyType.Item ? ItemManager.Instance.GetItemDesignByID(entry.resourceId) : null)
    {
        Leaps = entry.resourceType != CurrencyType.XP,
    };
}
