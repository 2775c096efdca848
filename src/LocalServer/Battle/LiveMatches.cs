using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Captains who look for an opponent in the same challenge at the same time fight each other. Their battle belongs to the one who came
/// second, and begins when both games have loaded it.
/// </summary>
internal static class LiveMatches
{
    public const int Loaded = 100;

    /// <summary>How long a captain waits for another one, and after how long one who doesn't ask any more has left.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(8), gone = TimeSpan.FromSeconds(10);

    /// <summary>Games are heard of once a minute.</summary>
    private static readonly TimeSpan here = TimeSpan.FromMinutes(2);

    /// <summary>The player's battle against another captain. Null while nobody else searches.</summary>
    public static OvBattle? Match(Player player, ChallengeDesign challenge)
    {
        World world = player.World;
        LiveSearch own = LiveSearch.Of(player);
        if (OfferOf(world, own) is { } open)
        {
            // Somebody has found the player, whose game hasn't heard of it.
            if (open.ChallengeDesignId == challenge.ChallengeDesignId && player.Now - open.BattleDate < gone) return open;
            // It would have asked again long ago: it was ended, and has left that battle.
            Leave(player);
            own = new();
        }
        LiveSearch? other = world.All<LiveSearch>().Find(search => search.LiveSearchId != own.LiveSearchId && search.BattleId == 0
            && search.ChallengeDesignId == challenge.ChallengeDesignId && player.Now - search.AskDate < gone);
        if (other == null) return null;
        Player rival = world.OwnerOf(other);
        OvBattle battle = ChallengeAnswers.Offer(player, challenge, Fighter.Of(rival), isLive: true);
        own.Percent = other.Percent = 0;
        own.BattleId = other.BattleId = battle.BattleId;
        player.Save(own);
        rival.Save(other);
        rival.Push(new()
        {
            MessageType = MessageType.System,
            ActivityType = ActivityType.BattleMatched,
            ActivityArgument = $"{battle.BattleId}",
        });
        return battle;
    }

    /// <summary>Whether the player goes on waiting for another captain. Where nobody else plays, nobody would come.</summary>
    public static bool KeepWaiting(Player player, ChallengeDesign challenge)
    {
        LiveSearch search = LiveSearch.Of(player);
        if (search.ChallengeDesignId != challenge.ChallengeDesignId || search.BattleId != 0 || player.Now - search.AskDate >= gone)
        {
            Battles.ExpectHull(player.Ship.ShipCurrentHP);
            search.ChallengeDesignId = challenge.ChallengeDesignId;
            search.BattleId = 0;
            search.BeginDate = player.Now;
        }
        search.AskDate = player.Now;
        player.Save(search);
        if (player.Now - search.BeginDate < patience && player.World.Options.PlayersMeet && People.Players(player.World)
            .Any(other => other.Id != player.Id && other.UserType != UserType.UserTypeAlliance
                && other.LastHeartBeatDate > player.Now - here)) return true;
        player.Delete(search);
        return false;
    }

    /// <summary>How much of the battle the attacker and the defender have loaded. A made-up opponent is always ready.</summary>
    public static (int Attacker, int Defender) Note(Player player, OvBattle battle, int percent)
    {
        if (!battle.IsLive) return (percent, Loaded);
        if (battle.OutcomeType != OutcomeType.Waiting) return (Loaded, Loaded);
        LiveSearch own = LiveSearch.Of(player);
        own.Percent = Math.Max(own.Percent, percent);
        player.Save(own);
        return (PercentOf(battle.AttackingUserId), PercentOf(battle.DefendingUserId));

        int PercentOf(int captain) => LiveSearch.Of(player.World.Player(captain)).Percent;
    }

    /// <summary>The player doesn't wait any longer. The captain who waits for them hears of it when their game next reports.</summary>
    public static void Leave(Player player)
    {
        LiveSearch search = LiveSearch.Of(player);
        if (OfferOf(player.World, search) is { } battle) Battles.Withdraw(player.World.OwnerOf(battle), battle);
        if (search.LiveSearchId != 0) player.Delete(search);
    }

    /// <summary>The last battle that another captain has begun against the player, while neither game has told how it ended.</summary>
    public static OvBattle? Unfinished(Player player) =>
        Battles.FoughtBy(player, LiveSearch.Of(player).BattleId) is { OutcomeType: OutcomeType.Playing } battle ? battle : null;

    private static OvBattle? OfferOf(World world, LiveSearch search) =>
        world.Find<OvBattle>(search.BattleId) is { OutcomeType: OutcomeType.Waiting } battle ? battle : null;
}
