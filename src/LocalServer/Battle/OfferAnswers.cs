using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Battles that players ask for. An offer shows the opponent and costs nothing until it is accepted.</summary>
internal static class OfferAnswers
{
    private const string Time = "clientDateTime key", Battle = "accessToken battleId clientDateTime";

    /// <summary>The first ship that a new captain meets has just been through something itself: this is left of its hull.</summary>
    private const double TiredHull = 0.6;

    private static readonly TimeSpan believable = TimeSpan.FromSeconds(5);

    [Serves("/BattleService/CreateBattle8", Checksum = Time)]
    private static Reply Search(Player player)
    {
        OvResourceGroup? price = PayForSearch(player);
        return ReplyWithBattle(player, RecordPrice(player, price, Duel(player, BattleType.PVP, Matchmaking.Find(player))));
    }

    /// <summary>In the finals of the month, fleets win stars by their captains' battles, so many a day.</summary>
    [Serves("/BattleService/CreateStarBattle2", Checksum = Time)]
    private static Reply SearchForStars(Player player)
    {
        OvUser user = player.Today;
        int division = FleetBoards.DivisionOf(player.World, user.AllianceId);
        if (!MonthlyTournament.IsInFinals(player.Now, player.World.Setting.TournamentFinalDuration) || division == 0)
            throw new Refusal("Your fleet is in no division of the finals.");
        if (!MonthlyTournament.IsEligible(user, player.Now, player.World.Setting.TournamentFinalDuration))
            throw new Refusal(MonthlyTournament.RefuseNewcomer(user));
        if (user.TournamentBonusScore >= player.World.Setting.TournamentBonusScore)
            throw new Refusal("You have used all attempts of today.");
        OvResourceGroup? price = PayForSearch(player);
        int opponent = Matchmaking.Find(player, division: division);
        return ReplyWithBattle(player, RecordPrice(player, price, Duel(player, BattleType.PVP, opponent, battle =>
        {
            battle.IsStarBattle = true;
            string stars = Stakes.Entries((CurrencyType.Score, Stakes.StarsFor(Matchmaking.LevelOf(player.World, opponent))));
            battle.AttackerBaseWinRewardsString += $"|{stars}";
            battle.AttackerWinRewardsString += $"|{stars}";
        })));
    }

    [Serves("/BattleService/CreateFriendlyBattle5", Checksum = Time)]
    private static Reply Challenge(Player player, int friendUserId) =>
        ReplyWithBattle(player,
            Battles.Offer(player, BattleType.Friendly, Fighter.Of(player, isWhole: true), Fighter.AtHome(player, friendUserId)));

    /// <summary>Against another fleet's starbase, once a day.</summary>
    [Serves("/BattleService/CreateRaidBattle4", Checksum = Time)]
    private static Reply Raid(Player player, int allianceId)
    {
        OvUser user = player.Get<OvUser>();
        if (FleetAnswers.Find(player.World, allianceId).RefuseRaid(user, FleetAnswers.Of(player.World, user)) is { } reason)
            throw new Refusal(reason);
        Fighter starbase = StarbaseOf(player, allianceId);
        return ReplyWithBattle(player,
            Battles.Offer(player, BattleType.Raid, Fighter.Of(player), starbase, battle => RaidLoot.Set(player, battle, starbase)));
    }

    /// <summary>Offers a battle against a ship that wanders on the map.</summary>
    [Serves("/BattleService/CreateBattleFromMarker", Checksum = Time)]
    private static Reply Intercept(Player player, int starSystemMarkerId)
    {
        OvSystemMarker marker = player.Get<OvSystemMarker>(starSystemMarkerId);
        // The ships of a fleet come one after the other.
        int beaten = marker.CompletionValueType == CompletionValueType.Hp
            ? 0 : marker.CompletionOriginalValue - marker.CompletionValueRemaining;
        if (marker.ShipIds.Count == 0 || marker.IsExpired || marker.IsCompleted
            || player.World.Tables.Find<ReadyShip>(marker.ShipIds[beaten % marker.ShipIds.Count]) is not { } plan)
            throw new Refusal("This ship has left.");
        player.Meet(marker);
        if (!player.Meets(marker.RequirementString)) throw new Refusal("Your ship isn't ready for this.");
        Sky.Hold(player, marker);
        Fighter stray = Fighter.Of(player.World, plan);
        if (marker.CompletionValueType == CompletionValueType.Hp) stray.Ship.Hp = Math.Min(stray.Ship.Hp, marker.CompletionValueRemaining);
        OvBattle battle = Battles.Offer(player, BattleType.PVE, Fighter.Of(player), stray);
        player.Change<Recording>(battle.BattleId, recording => recording.StarSystemMarkerId = starSystemMarkerId);
        return ReplyWithBattle(player, battle);
    }

    /// <summary>Against somebody whom the player names. Only those who look after the game may choose just anybody.</summary>
    [Serves("/BattleService/RevengeBattleById", Root = "RevengeBattle")]
    private static Reply Force(Player player, int opponentUserId) => player.Get<OvUser>().IsStaff()
        ? ReplyWithBattle(player, Duel(player, BattleType.PVP, opponentUserId))
        : throw new Refusal("You can't choose this opponent.");

    /// <summary>Each defeat can be avenged once. Whoever turns this opponent down can still do it later.</summary>
    [Serves("/BattleService/RevengeBattle6")]
    private static Reply Avenge(Player player, int battleId)
    {
        OvBattle battle = Duel(player, BattleType.PVPRevenge, Unavenged(player, battleId).AttackingUserId);
        player.Change<Recording>(battle.BattleId, recording => recording.AvengedBattleId = battleId);
        return ReplyWithBattle(player, battle);
    }

    [Serves("/BattleService/AcceptBattle4", Checksum = Battle)]
    private static Reply Accept(Player player, int battleId, int itemDesignId = 0) =>
        new(Begin(player,
            player.Find<OvBattle>(battleId) ?? throw new Refusal(Battles.OpponentLeft, ErrorCode.Warning),
            itemDesignId));

    /// <summary>The legendary league finds an opponent and begins at once.</summary>
    [Serves("/BattleService/CreateAndAcceptBattle3", Root = "CreateBattle", Checksum = Time)]
    private static Reply BeginLegendary(Player player, int itemDesignId = 0)
    {
        OvUser user = player.Today;
        if (user.LeagueType != LeagueType.Legendary) throw new Refusal("You aren't in this league.");
        if (!user.DailyPVPAttacksAvailable) throw new Refusal("You have fought all legendary battles of today.");
        OvBattle battle = Duel(player, BattleType.PVP, Matchmaking.Find(player), static battle => battle.LeagueType = LeagueType.Legendary);
        return new(Begin(player, battle, itemDesignId), player.Change(attacker => attacker.ServerDailyPVPAttacks++));
    }

    /// <summary>
    /// One that isn't there any more is turned down as well. Whoever had left before the opponent came gets back what the search
    /// cost; later than that, nobody believes it. So does whoever comes too late for a fight: they search again, and pay again.
    /// </summary>
    [Serves("/BattleService/RejectBattle2", Checksum = Battle)]
    private static Reply Reject(Player player, int battleId, bool isUnseen = false)
    {
        // A mission that is read stays, and its luck with it.
        if (player.Find<OvBattle>(battleId) is not { OutcomeType: OutcomeType.Waiting } battle || battle.IsExpedition) return new();
        if (isUnseen && player.Now - battle.BattleDate < believable || Battles.HasLeft(player, battle))
            player.ReceiveAll(OvResourceGroup.ParseRewardStrings(player.Get<Recording>(battleId).SearchPrice), Rest.Comes);
        Battles.Withdraw(player, battle);
        return new();
    }

    private static Reply ReplyWithBattle(Player player, OvBattle battle) => new(Battles.Whole(player.World, battle), player.Get<OvUser>());

    /// <summary>The starbases of neighbors are in the tables, until players change them.</summary>
    private static Fighter StarbaseOf(Player player, int fleet)
    {
        World world = player.World;
        if (KeptFleets.Find(world, fleet) is { } kept) return Fighter.AtHome(player, kept.AllianceShipUserId);
        Fleet neighbors = world.Get<Fleet>(fleet);
        Fighter starbase = Fighter.Of(world, world.Get<ReadyShip>(neighbors.ShipId));
        // As whoever looks at it meets it.
        starbase.Captain.Id = starbase.Ship.UserId = neighbors.StarbaseId;
        starbase.Captain.UserType = UserType.UserTypeAlliance;
        starbase.Captain.AllianceId = fleet;
        starbase.Captain.AllianceName = neighbors.AllianceName;
        starbase.Captain.AllianceSpriteId = neighbors.AllianceSpriteId;
        return starbase;
    }

    private static OvBattle Duel(Player player, BattleType type, int userId, Action<OvBattle>? detail = null)
    {
        if (type == BattleType.PVP && Matchmaking.RestOf(player.World, userId) is var rest && rest > TimeSpan.Zero)
            throw new Refusal("This captain has just had a battle. They have another {0} of rest.", rest);
        Fighter own = Fighter.Of(player);
        Fighter other = Fighter.AtHome(player, userId).WithBatteries(player.World);
        if (People.IsNeighbor(player.World, userId)) other.Ship.Hp *= HullAgainst(player.Get<OvUser>());
        // Attacks on captains alone, and those that they or the player avenged, too. In a challenge nothing is won or lost.
        ILookup<OutcomeType, OvBattle> today = player.All<OvBattle>().Where(battle => battle.BattleEndDate.Date == player.Now.Date
                && battle.AttackingUserId == player.Id
                && battle.BattleType is BattleType.PVP or BattleType.PVPRevenge or BattleType.PVPLocked && !battle.IsForSport())
            .ToLookup(static battle => battle.OutcomeType);
        return Battles.Offer(player, type, own, other, battle =>
        {
            // Those of the highest league pay in reward points, never in ridudiv.
            int wins = today[OutcomeType.AttackerWon].Count(static battle => battle.LeagueType != LeagueType.Legendary);
            Stakes.Set(player.World, battle, own, other, wins, today[OutcomeType.DefenderWon].Count());
            detail?.Invoke(battle);
            if (battle.LeagueType != LeagueType.Legendary) SituationBook.Enrich(player, battle);
        });
    }

    private static double HullAgainst(OvUser captain) => captain.PVPAttackWins + captain.PVPAttackLosses > 0 ? 1 : TiredHull;

    /// <summary>The player accepts the battle: from now on it counts, also among those that they have in a day.</summary>
    public static OvBattle Begin(Player player, OvBattle battle, int itemDesignId = 0)
    {
        if (battle.OutcomeType == OutcomeType.Waiting)
        {
            OvUser user = player.Get<OvUser>();
            // Since they saw the starbase they may have lost their fleet, or joined its own.
            if (battle.BattleType == BattleType.Raid && (!user.IsMember() || user.AllianceId == battle.DefendingOvUser?.AllianceId))
                throw new Refusal("That has changed meanwhile.", ErrorCode.Warning);
            if (itemDesignId != 0) TakeAlong(player, battle, itemDesignId);
            if (battle.EndsImmunity()) EndImmunity(player);
            if (player.Find<Recording>(battle.BattleId) is { AvengedBattleId: not 0 and var lostId })
            {
                OvBattle lost = Unavenged(player, lostId);
                lost.BattleType = BattleType.PVPLocked;
                player.World.OwnerOf(lost).Save(lost);
            }
            MissionAnswers.BeginFight(player, battle);
            if (battle.BattleType == BattleType.Raid)
                player.Change(static user => user.ServerDailyRewardStatus |= (int)DailyRewardStatus.StarbaseRaid);
            if (battle.IsStarBattle) player.Change(static user => user.ServerTournamentBonusScore++);
        }
        return Battles.Whole(player.World, Battles.Accept(player, battle));
    }

    private static void EndImmunity(Player attacker)
    {
        OvShip ship = attacker.Get<OvShip>();
        if (ship.ImmunityDate <= attacker.Now) return;
        ship.ImmunityDate = attacker.Now;
        attacker.Save(ship);
    }

    private static OvBattle Unavenged(Player player, int battleId)
    {
        OvBattle lost = Battles.LogOf(player).FirstOrDefault(battle => battle.BattleId == battleId) ?? throw new Refusal(World.Missing);
        return lost.CanBeAvengedBy(player.Get<OvShip>().ShipId) ? lost
            : throw new Refusal("There is nothing to avenge.", ErrorCode.Warning);
    }

    private static void TakeAlong(Player player, OvBattle battle, int itemDesignId)
    {
        ItemDesign design = player.World.Get<ItemDesign>(itemDesignId);
        if (!design.IsBattleItem) throw new Refusal("This can't be taken into a battle.");
        if (!battle.IsRaisedBy(player.Get<OvUser>(), player.Ship, design, player.All<Situation>(), player.Now)) return;
        player.Pay(new(CurrencyType.Item, 1, itemDesignId));
        TaskBook.Count(player, ObjectiveType.UseItemCount);
        Stakes.RaiseSpoils(battle, design.ItemSubType, design.EnhancementValue);
    }

    /// <summary>The first ones of a day are free. The game tells of the price beforehand.</summary>
    private static OvResourceGroup? PayForSearch(Player player)
    {
        OvResourceGroup? price = player.Today.NextSearchPrice();
        player.Change(static user => user.ServerTotalBattleSearches++);
        if (price != null) player.Pay(price);
        return price;
    }

    private static OvBattle RecordPrice(Player player, OvResourceGroup? price, OvBattle battle)
    {
        if (price != null)
            player.Change<Recording>(battle.BattleId, recording => recording.SearchPrice = OvResourceGroup.Write([price]));
        return battle;
    }
}
