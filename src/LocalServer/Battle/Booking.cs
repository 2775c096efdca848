using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Ends a battle, once: gives what was won, takes what was lost, and leaves the attacking ship as the battle left it.</summary>
internal static class Booking
{
    private static readonly TimeSpan quiet = TimeSpan.FromHours(4);

    public static void End(Player player, OvBattle battle, BattleVerdict verdict)
    {
        battle.OutcomeType = verdict.Outcome;
        battle.ServerOutcomeType = verdict.Outcome;
        battle.BattleEndFrame = verdict.EndFrame;
        battle.BattleEndDate = player.Now;
        player.Save(battle);
        if (battle.ChallengeDesignId != 0) ChallengeAnswers.Count(player, battle.ChallengeDesignId, verdict.Outcome);
        if (battle.IsLive) EndForDefender(player.World.Player(battle.DefendingUserId), battle, verdict);
        if (battle.BattleType >= BattleType.NewLeague) LeagueBooking.End(player, battle);
        if (battle.BattleType == BattleType.Friendly) TellDefender(player, battle);
        if (battle.CountsForTasks()) CountForTasks(player, battle, verdict);
        if (battle.IsForSport()) return;

        BattleWear.Book(player, verdict);
        if (battle.LeagueType == LeagueType.Legendary) EndLegendary(player, battle, verdict);
        else if (verdict.Outcome == OutcomeType.AttackerWon) Win(player, battle, verdict);
        else if (verdict.Outcome == OutcomeType.DefenderWon) Lose(player, battle);
        if (battle.BattleType == BattleType.PVE && MarkerOf(player, battle) is { } marker) Sky.Wear(player, marker, verdict);
        // A starbase that players have bought has a Starlog, too.
        if (battle.BattleType == BattleType.Raid) RaidLoot.Defend(player.World, battle);
        if (battle.BattleType is not (BattleType.PVP or BattleType.PVPRevenge)) return;
        if (battle.BattleType == BattleType.PVP) Matchmaking.Follow(player, verdict.Outcome);
        player.Change(user =>
        {
            switch (verdict.Outcome)
            {
                case OutcomeType.AttackerWon: user.PVPAttackWins++; break;
                case OutcomeType.DefenderWon: user.PVPAttackLosses++; break;
                case OutcomeType.Draw: user.PVPAttackDraws++; break;
            }
        });
        TellDefender(player, battle);
    }

    /// <summary>To the other captain it is a battle of their own.</summary>
    private static void EndForDefender(Player defender, OvBattle battle, BattleVerdict verdict)
    {
        if (defender.World.Find<OvUser>(defender.Id) == null) return;
        using Player.Scope rules = defender.Rules();
        OutcomeType own = verdict.Outcome.SeenByDefender();
        ChallengeAnswers.Count(defender, battle.ChallengeDesignId, own);
        CountForTasks(defender, battle, verdict with { Outcome = own, Report = verdict.Report?.SeenByDefender() });
        Defend(defender, battle, counts: false);
    }

    private static void CountForTasks(Player player, OvBattle battle, BattleVerdict verdict)
    {
        if (verdict.Report is { } report) TaskBook.CountReport(player, report);
        // A challenge is fought by rules of its own.
        if (battle.IsForSport() || battle.BattleType is not (BattleType.PVP or BattleType.PVPRevenge)) return;
        bool isWon = verdict.Outcome == OutcomeType.AttackerWon;
        TaskBook.CountBattle(player, isWon);
        if (isWon && battle.BattleType == BattleType.PVPRevenge) TaskBook.Count(player, ObjectiveType.RevengeBattleCount);
    }

    private static void Win(Player player, OvBattle battle, BattleVerdict verdict)
    {
        Collect(player, battle);
        OvUser user = player.WinStars(battle.AttackerWinScoreResult);
        ChangeTrophies(player, battle.WinTrophyResult);
        GiveExperience(player, user, battle, verdict);
        if (battle.BattleType == BattleType.PVE) ChallengeAnswers.CountOnMap(player);
        if (battle.BattleType == BattleType.Raid) RaidLoot.Book(player, battle);
        MissionProgress.Keep(player, battle);
        TeachCaptain(player);
        if (battle.BattleType == BattleType.Mission) TaskBook.Count(player, ObjectiveType.WinDailyMissions);
        if (battle.BattleType is BattleType.PVP or BattleType.PVPRevenge) SituationBook.CountLoot(player, battle);
    }

    private static void Lose(Player player, OvBattle battle)
    {
        foreach (OvResourceGroup loss in BattleSpoils.LostBy(player.Ship, battle, battle.OutcomeType)) player.Pay(loss);
        ChangeTrophies(player, -battle.LoseTrophyResult);
    }

    /// <summary>
    /// Each of these battles counts by what is left of the other hull, and a win brings a reward point for the next day.
    /// </summary>
    private static void EndLegendary(Player player, OvBattle battle, BattleVerdict verdict)
    {
        double whole = Battles.Whole(player.World, battle).DefendingOvShip?.MaxHp / 100 ?? 0;
        battle.InitializeLegendaryResult(whole > 0 ? verdict.DefendingHp / whole : 0);
        player.Save(battle);
        Collect(player, battle);
        ChangeTrophies(player, battle.WinTrophyResult);
        if (verdict.Outcome != OutcomeType.AttackerWon) return;
        LegendDay.Count(player);
        GiveExperience(player, player.Get<OvUser>(), battle, verdict);
    }

    /// <summary>
    /// Minerals and gas come as far as the stores go, things and people in any case. Supplies go to the fleet: see <see cref="RaidLoot"/>.
    /// The battle's record then tells what has come. What a mission brings once in a captain's life waits by letter.
    /// </summary>
    public static void Collect(Player player, OvBattle battle)
    {
        OvUser user = player.Get<OvUser>();
        bool isMember = BattleSpoils.IsForMember(user, battle);
        List<string> came =
            [.. battle.AttackerWinRewards.Where(static entry => !IsStored(entry.resourceType)).Select(static entry => entry.rewardString)];
        foreach (Spoil won in BattleSpoils.WonBy(user, battle, battle.OutcomeType))
        {
            if (won.Type is CurrencyType.XP or CurrencyType.Supply) continue;
            if (IsStored(won.Type)) came.Add(OvResourceGroup.Write([won.Aboard(player.Ship).Whole(isMember)]));
            OvResourceGroup missed = won.Missed(player.Ship, isMember);
            player.Receive(won.Whole(isMember), won.Type == CurrencyType.Item ? Rest.Comes : Rest.Lost);
            if (missed.quantity > 0 && player.World.Find<MissionDesign>(battle.MissionDesignId) is { IsSinglePlay: true } mission)
                Inbox.Pile(player, $"\"{mission.MissionTitle}\": your ship had no place for this.", [missed]);
        }
        battle.AttackerWinRewardsString = string.Join('|', came);
        player.Save(battle);
        player.ReceiveAll(battle.AttackerWinRewards.Where(static entry => entry.resourceType == CurrencyType.Character), Rest.Comes);
    }

    /// <summary>The stores limit it.</summary>
    private static bool IsStored(CurrencyType type) => type is CurrencyType.Mineral or CurrencyType.Gas;

    /// <summary>Nobody can lose more than they have. Tells what is gone.</summary>
    private static OvResourceGroup TakeLoot(Player player, CurrencyType type, int quantity)
    {
        int held = type == CurrencyType.Gas ? player.Ship.TotalGas : player.Ship.TotalMinerals;
        OvResourceGroup lost = new(type, Math.Min(held, quantity));
        if (lost.quantity > 0) player.Pay(lost);
        return lost;
    }

    /// <summary>It comes as far as the stores go. Tells what has come.</summary>
    private static OvResourceGroup GiveLoot(Player player, CurrencyType type, int quantity)
    {
        OvResourceGroup won = StoreRooms.Fitting(player.Ship, new(type, quantity));
        if (won.quantity > 0) player.Receive(won, Rest.Comes);
        return won;
    }

    /// <summary>Won or lost trophies can lead to another league. Friends see how many there are now.</summary>
    public static void ChangeTrophies(Player player, int change)
    {
        player.Change(user =>
        {
            user.Trophy = Math.Max(0, user.Trophy + change);
            user.HighestTrophy = Math.Max(user.HighestTrophy, user.Trophy);
            user.LeagueType = user.OvLeague?.LeagueId == OvLeague.Highest ? LeagueType.Legendary : LeagueType.Standard;
        });
        FriendAnswers.Refresh(player);
    }

    /// <summary>Everybody who was at a post has learned something.</summary>
    private static void GiveExperience(Player player, OvUser user, OvBattle battle, BattleVerdict verdict)
    {
        int experience = BattleSpoils.ExperienceFor(user, battle, verdict.Outcome);
        foreach (OvMainCharacter member in player.All<OvMainCharacter>())
        {
            if (member.RoomId == 0 || member.CharacterDesign?.HasFlag(CharacterDesignFlagType.IsCrew) != true) continue;
            member.Xp += BattleExperience.GainOf(member, experience, verdict.Fallen.Contains(member.CharacterId));
            player.Save(member);
        }
    }

    /// <summary>After the first mission the captain can rise, as the lessons want it, whether they stood through it or not.</summary>
    public static void TeachCaptain(Player player)
    {
        OvUser user = player.Get<OvUser>();
        if (user.CompletedMissionDesignIds.Count == 0 || user.UserHasStatus(UserStatus.SkippedTutorial)
            || player.All<OvMainCharacter>().Find(static member => member is { IsCaptain: true, Level: <= 1 }) is not { } captain
            || captain.Xp >= captain.MaxXP) return;
        captain.Xp = captain.MaxXP;
        player.Save(captain);
    }

    private static void TellDefender(Player player, OvBattle battle)
    {
        Player defender = player.World.Player(battle.DefendingUserId);
        // Neighbors don't count their trophies.
        if (player.World.Find<OvUser>(defender.Id) == null) return;
        (int minerals, int gas) = (defender.Ship.TotalMinerals, defender.Ship.TotalGas);
        Defend(defender, battle, counts: !battle.IsForSport());
        // Players who are away find it among the news when they come back.
        if (!player.World.Hub.ChannelsOf(defender.Id).Any()) return;
        string captain = player.Get<OvUser>().Name;
        Inbox.TellOfIncome(defender, battle switch
        {
            { BattleType: BattleType.Friendly, OutcomeType: OutcomeType.AttackerWon } => $"{captain} has fought your ship for sport, and won.",
            { BattleType: BattleType.Friendly } => $"{captain} has fought your ship for sport. It stood its ground.",
            { OutcomeType: OutcomeType.AttackerWon } => $"{captain} has attacked your ship and won. Your Starlog leads to them.",
            _ => $"{captain} has attacked your ship. It stood its ground.",
        }, new(CurrencyType.Mineral, defender.Ship.TotalMinerals - minerals), new(CurrencyType.Gas, defender.Ship.TotalGas - gas));
    }

    /// <summary>
    /// Whoever was attacked at home loses and wins as well, unless it was before their time. After a defeat they have some hours of quiet.
    /// The battle's record then tells what has come or gone: what was at stake, others may have taken first.
    /// </summary>
    public static void Defend(Player defender, OvBattle battle, bool counts)
    {
        defender.Save(new Defence { DefenceId = battle.BattleId });
        defender.World.Show(battle, defender);
        foreach (Defence old in defender.All<Defence>().SkipLast(BattleLog.Kept))
        {
            if (defender.World.Find<OvBattle>(old.DefenceId)?.IsToldByDay(defender.Now, defender.World.Setting) == true) continue;
            Raids.Forget(defender.World, old.DefenceId);
        }
        if (!counts) return;
        switch (battle.OutcomeType)
        {
            case OutcomeType.AttackerWon:
                battle.DefenderLoseRewardsString = OvResourceGroup.Write([
                    TakeLoot(defender, CurrencyType.Mineral, battle.DefenderLoseMineralsResult),
                    TakeLoot(defender, CurrencyType.Gas, battle.DefenderLoseGasResult)]);
                if (battle.DefendingOvUser is { } beaten)
                {
                    beaten.Trophy = defender.Today.Trophy;
                    battle.DefendingUserXml = Battles.Portray(beaten);
                }
                defender.Change(static user => user.PVPDefenceLosses++);
                ChangeTrophies(defender, -Stakes.LostByDefender(battle));
                OvShip ship = defender.Get<OvShip>();
                DateTime rested = battle.BattleEndDate + quiet;
                // Whoever has bought a longer rest keeps it.
                if (ship.ImmunityDate < rested) ship.ImmunityDate = rested;
                defender.Save(ship);
                break;
            case OutcomeType.DefenderWon:
                battle.DefenderWinRewardsString = OvResourceGroup.Write([
                    GiveLoot(defender, CurrencyType.Mineral, battle.DefenderWinMineralsResult),
                    GiveLoot(defender, CurrencyType.Gas, battle.DefenderWinGasResult)]);
                defender.Change(static user => user.PVPDefenceWins++);
                ChangeTrophies(defender, battle.LoseTrophyResult);
                break;
            case OutcomeType.AttackerRetreated: defender.Change(static user => user.PVPDefenceWins++); break;
            case OutcomeType.Draw: defender.Change(static user => user.PVPDefenceDraws++); break;
        }
        defender.World.Save(battle);
    }

    /// <summary>The player looks at that ship or fights it, which waits for the end.</summary>
    public static bool IsFoughtOver(Player player, OvSystemMarker marker) => player.All<OvBattle>().Exists(battle =>
        battle.BattleType == BattleType.PVE && !battle.HasEnded()
        && player.Find<Recording>(battle.BattleId)?.StarSystemMarkerId == marker.StarSystemMarkerId);

    /// <summary>Where the battle's defender was met; null for most.</summary>
    public static OvSystemMarker? MarkerOf(Player player, OvBattle battle) =>
        // As it is on the map: once the fight has ended, nothing else would keep the ship there.
        player.Find<Recording>(battle.BattleId) is { StarSystemMarkerId: not 0 and int id } ? player.World.Find<OvSystemMarker>(id) : null;
}
