using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>A player's past battles, and each of them to be watched again.</summary>
internal static class BattleLogAnswers
{
    [Serves("/BattleService/ListPvPAndLLPvPBattles")]
    private static Reply List(Player player, int take, int skip) => new(ListOf(player, isMission: false, take, skip));

    [Serves("/BattleService/ListMissionBattles")]
    private static Reply ListMissions(Player player, int take, int skip) => new(ListOf(player, isMission: true, take, skip));

    /// <summary>0 are all battles of the regional league.</summary>
    [Serves("/WebApi/BattleService/ListPvPBattles2")]
    private static Reply ListLeague(Player player, int take, int skip, int battleTypeInt) => new(Battles.LogOf(player).Where(battle =>
        battleTypeInt == 0 ? battle.BattleType >= BattleType.NewLeague : (int)battle.BattleType == battleTypeInt).Page(skip, take)
        .Select(battle => Told(player.World, LeagueBooking.Seen(player, battle))));

    /// <summary>Players share their battles with their friends and their fleet.</summary>
    [Serves("/BattleService/GetBattle2")]
    [Serves("/WebApi/BattleService/GetBattle")]
    private static Reply WatchBattle(Player player, int battleId)
    {
        World world = player.World;
        if (world.Find<OvBattle>(battleId) is not { } battle || !battle.HasEnded() || world.Find<Recording>(battleId) is not { } recording)
            throw new Refusal(World.Missing);
        if (!MayWatch(player, battle)) throw new Refusal("This battle is none of yours or your friends'.");
        if (recording.RulebookId != Rulebook.Of(world).RulebookId)
            throw new Refusal("This battle was fought by older rules. Nobody can show it any more.");
        return new(WithLoss(player, Battles.Whole(world, battle)));
    }

    /// <summary>The very fight that a challenge or a crash has left open.</summary>
    [Serves("/BattleService/GetLiveAIBattle", Root = "GetBattle")]
    private static Reply GetLive(Player player, int battleId)
    {
        OvBattle battle = Battles.FoughtBy(player, battleId) ?? throw new Refusal(Battles.OpponentLeft, ErrorCode.Warning);
        return !battle.HasEnded() ? new(Battles.Whole(player.World, battle)) : throw new Refusal("This battle is over.");
    }

    /// <summary>The player's past battles, the newest first. What it takes to watch one is asked for apart.</summary>
    public static IEnumerable<OvBattle> ListOf(Player player, bool isMission, int take, int skip) => Battles.LogOf(player)
        .Where(battle => battle.BattleType < BattleType.NewLeague && battle.IsAgainstCaptain != isMission)
        .Page(skip, take).Select(battle => Told(player.World, Seen(player, battle)));

    /// <summary>Games offer to show a battle only if it has a seed. By other rules than it was fought by, it would end otherwise.</summary>
    private static OvBattle Told(World world, OvBattle battle)
    {
        if (battle.BattleEndDate > Rulebook.Of(world).Since) return battle;
        OvBattle old = battle.Copy();
        old.RandomSeed = 0;
        return old;
    }

    /// <summary>
    /// What was sent to a fleet is for all who are in it now, whenever it was fought. A friend may also have sent a raid on their starbase.
    /// </summary>
    private static bool MayWatch(Player player, OvBattle battle)
    {
        OvUser user = player.Get<OvUser>();
        if (user.IsStaff()) return true;
        HashSet<int> known = [user.Id,
            .. player.All<OvFriend>().Where(friend => friend.FriendType == FriendType.Friend).Select(friend => friend.FriendUserId)];
        return known.Contains(battle.AttackingUserId) || known.Contains(battle.DefendingUserId)
            || player.All<OvMessage>().Exists(Shows) || user.IsMember() && FleetNews.Of(player.World, user.AllianceId).Exists(Shows);

        bool Shows(OvMessage line) => line.ActivityType == ActivityType.Replay && line.ActivityArgument == $"{battle.BattleId}";
    }

    /// <summary>
    /// Whoever began a battle for sport finds it as one that nobody can avenge, as in the game that has fought it. The other one's log
    /// leaves it out.
    /// </summary>
    private static OvBattle Seen(Player player, OvBattle battle)
    {
        OvBattle seen = battle.Copy();
        if (battle.BattleType == BattleType.Friendly && battle.AttackingUserId == player.Id) seen.BattleType = BattleType.PVPLocked;
        return WithLoss(player, seen);
    }

    /// <summary>A defender has lost fewer trophies than the attacker has won.</summary>
    private static OvBattle WithLoss(Player player, OvBattle seen)
    {
        if (seen.DefendingUserId == player.Id) seen.WinTrophyResult = Stakes.LostByDefender(seen);
        return seen;
    }
}
