using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Series of battles with lives, a fee and a prize for each win. A player is in one at a time.</summary>
internal static class ChallengeAnswers
{
    /// <summary>In ship levels. Orders that nobody corrects win less than a captain who watches.</summary>
    private const int FirstStepDown = 1;

    /// <summary>The first time may be free. What a win is worth rises, and so does the fee.</summary>
    [Serves("/ChallengeService/JoinChallenge2")]
    private static Reply Join(Player player, int challengeDesignId)
    {
        ChallengeDesign challenge = Open(player, challengeDesignId);
        OvUser user = player.Today;
        if (!challenge.IsFor(player.Meets)) throw new Refusal("You aren't ready for this challenge yet.");
        if (user.HasCompleted(challenge)) throw new Refusal("You have completed this challenge!");
        if (user.ChallengeDesignId == challengeDesignId) throw new Refusal("You are in this challenge already.");
        if (user.ChallengeDesignId != 0) throw new Refusal("Please fetch the prizes of your last challenge first.");
        player.Pay(new(CurrencyType.Ridudiv, user.EntryFee(challenge)));
        Enter(player, challenge);
        return new(player.Get<OvUser>(), player.Get<OvShip>());
    }

    private static void Enter(Player player, ChallengeDesign challenge) => player.Change(joined =>
    {
        joined.ChallengeDesignId = challenge.ChallengeDesignId;
        joined.LastChallengeDesignId = challenge.ChallengeDesignId;
        joined.ChallengeWins = 0;
        joined.ChallengeLosses = 0;
    });

    [Serves("/ChallengeService/CreateChallengeBattle")]
    private static Reply Begin(Player player, int challengeDesignId)
    {
        ChallengeDesign challenge = Open(player, challengeDesignId);
        OvUser user = player.Get<OvUser>();
        if (user.ChallengeDesignId != challengeDesignId || user.IsThrough(challenge)) throw new Refusal("You aren't in this challenge.");
        // What a captain commands only their own game would know of.
        bool isLive = challenge is { ChallengeType: ChallengeType.AI, IsManualCommandEnabled: false };
        OvBattle? battle = isLive ? LiveMatches.Match(player, challenge) : null;
        if (battle == null && isLive && LiveMatches.KeepWaiting(player, challenge)) return new();
        return new(Battles.Whole(player.World, battle ?? Offer(player, challenge, Opponent(player, challenge, user))));
    }

    /// <param name="isLive">Both captains look on.</param>
    public static OvBattle Offer(Player player, ChallengeDesign challenge, Fighter other, bool isLive = false)
    {
        Fighter own = Fighter.Of(player);
        if (challenge.SpecialRuleType == SpecialRuleType.CrewLevel)
            foreach (OvMainCharacter member in own.Ship.OvMainCharacters.Concat(other.Ship.OvMainCharacters))
                member.Level = challenge.SpecialRuleArgument;
        return Battles.Offer(player, BattleType.PVP, own, other, battle =>
        {
            battle.ChallengeDesignId = challenge.ChallengeDesignId;
            battle.IsLive = isLive;
        });
    }

    [Serves("/ChallengeService/CancelChallengeBattle")]
    private static Reply Cancel(Player player, int challengeDesignId)
    {
        foreach (OvBattle battle in player.All<OvBattle>())
            if (battle.OutcomeType == OutcomeType.Waiting && battle.ChallengeDesignId == challengeDesignId)
                Battles.Withdraw(player, battle);
        LiveMatches.Leave(player);
        return new();
    }

    /// <summary>Both sides wait for each other. Without a percentage the player has given up waiting.</summary>
    [Serves("/ChallengeService/UpdateLoadingPercentage")]
    private static Reply Load(Player player, int battleId, int? loadingPercentage)
    {
        OvBattle? battle = Battles.FoughtBy(player, battleId);
        if (loadingPercentage is not { } percent)
        {
            if (battle?.OutcomeType == OutcomeType.Waiting) Battles.Withdraw(player.World.OwnerOf(battle), battle);
            return new();
        }
        if (battle == null) throw new Refusal(Battles.OpponentLeft, ErrorCode.Warning);
        if (battle.HasEnded()) return new();
        (int attacker, int defender) = LiveMatches.Note(player, battle, Math.Clamp(percent, 0, LiveMatches.Loaded));
        if (Math.Min(attacker, defender) == LiveMatches.Loaded) OfferAnswers.Begin(player.World.OwnerOf(battle), battle);
        player.World.Push(ChannelNames.OfBattle(battleId), new OvMessage
        {
            MessageType = MessageType.System,
            ActivityType = ActivityType.BattleLoadProgress,
            ActivityArgument = $"0:{attacker}|0:{defender}",
        });
        return new();
    }

    /// <summary>A prize for each win. Then the player is free for the next challenge, or the same one again.</summary>
    [Serves("/ChallengeService/CollectReward")]
    private static Reply Collect(Player player, int challengeDesignId)
    {
        OvUser user = player.Today;
        if (user.ChallengeDesignId != challengeDesignId) throw new Refusal("There is nothing to collect.");
        ChallengeDesign challenge = player.World.Get<ChallengeDesign>(challengeDesignId);
        if (!user.IsDoneWith(challenge, player.Now)) throw new Refusal("This challenge isn't over yet.");
        OvResourceGroup[] won = [.. challenge.Rewards.Take(user.ChallengeWins)];
        List<OvObject> received = player.ReceiveAll(won, Rest.Comes);
        OvUser collector = player.Change(free =>
        {
            free.ChallengeDesignId = 0;
            if (free.HasWon(challenge)) free.ServerDailyChallengeWinStreak++;
        });
        return Reply.Of(player, received).With("rewards", string.Join('|', won.Select(prize => prize.rewardString)))
            .With("dailyChallengeWinStreak", collector.ServerDailyChallengeWinStreak);
    }

    /// <summary>Counts a battle of a challenge, if the player is still in it. A draw is nothing.</summary>
    public static void Count(Player player, int challengeDesignId, OutcomeType outcome)
    {
        if (outcome is not (OutcomeType.AttackerWon or OutcomeType.DefenderWon)) return;
        OvUser user = player.Get<OvUser>();
        if (user.ChallengeDesignId != challengeDesignId || player.World.Find<ChallengeDesign>(challengeDesignId) is not { } challenge
            || user.IsThrough(challenge)) return;
        player.Change(fighter =>
        {
            if (outcome == OutcomeType.AttackerWon) fighter.ChallengeWins++;
            else fighter.ChallengeLosses++;
        });
    }

    /// <summary>Every stray ship that is beaten counts on the map. Taking part is free there, so the first one is the entry.</summary>
    public static void CountOnMap(Player player)
    {
        OvUser user = player.Today;
        ChallengeDesign? last = player.World.Find<ChallengeDesign>(user.ChallengeDesignId);
        if ((last == null || user.IsDoneWith(last, player.Now)) && player.World.Tables.All<ChallengeDesign>().FirstOrDefault(challenge =>
                challenge.ChallengeType == ChallengeType.GalaxyMap && challenge.IsOpen(player.Now) && challenge.IsFor(player.Meets)
                && !user.HasCompleted(challenge)) is { } open)
        {
            // Whoever fights here doesn't think of the button that still has the prizes of an older one.
            if (last != null && user.ChallengeWins > 0)
                Inbox.Deliver(player, $"\"{last.Name}\": it is still yours.", OvResourceGroup.Write(last.Rewards.Take(user.ChallengeWins)));
            Enter(player, open);
        }
        if (player.World.Find<ChallengeDesign>(player.Get<OvUser>().ChallengeDesignId) is { ChallengeType: ChallengeType.GalaxyMap } joined)
            Count(player, joined.ChallengeDesignId, OutcomeType.AttackerWon);
    }

    private static ChallengeDesign Open(Player player, int id) => player.World.Get<ChallengeDesign>(id) is { } challenge
        && challenge.IsOpen(player.Now) ? challenge : throw new Refusal("This challenge is over. Another one has taken its place.");

    /// <summary>
    /// Ships of the tables come in their order, each stronger than the last. Captains are the smaller the more the player has lost, and the
    /// larger the more they have won: so everybody wins about half.
    /// </summary>
    private static Fighter Opponent(Player player, ChallengeDesign challenge, OvUser user)
    {
        if (challenge.ChallengeType != ChallengeType.ShipChallenge)
            return Fighter.AtHome(player, Matchmaking.Find(player,
                player.Ship.ShipDesign!.ShipLevel - FirstStepDown + user.ChallengeWins - user.ChallengeLosses));
        List<int> ships = IdList.Parse(challenge.OpponentShipIds);
        return Fighter.Of(player.World, player.World.Tables.Find<ReadyShip>(ships[Math.Min(user.ChallengeWins, ships.Count - 1)])!);
    }
}
