using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Missions;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Missions are told by the game. The server hands out the tree of events, and hears of the one that the player has reached: that one
/// is fought, or just ends.
/// </summary>
internal static class MissionAnswers
{
    private const string ByMission = "clientDateTime missionDesignId messageId accessToken key";

    [Serves("/MissionService/CreateMission2", Checksum = ByMission)]
    private static Reply Create(Player player, int missionDesignId, int messageId = 0)
    {
        MissionDesign mission = Begin(player, missionDesignId, messageId);
        OvBattle battle = Expeditions.Open(player, mission);
        return new Reply(Battles.Whole(player.World, battle))
            .With(mission.MissionEvents.Select(step => Ballots.Recall(player, mission, step)))
            .With([player.Get<OvUser>()]).With(Ballots.Of(player, mission));
    }

    /// <summary>Only the end of the way is told; the steps before it follow from it.</summary>
    [Serves("/MissionService/SelectEvent3", Checksum = "clientDateTime battleId missionEventId accessToken key")]
    private static Reply Select(Player player, int battleId, int missionEventId)
    {
        if (player.Find<OvBattle>(battleId) is not { } opened || !Expeditions.IsOpen(opened))
            throw new Refusal("This mission is over. Please start it again.");
        MissionDesign mission = player.World.Get<MissionDesign>(opened.MissionDesignId);
        OvMissionEvent step = MissionWay.Find(mission, missionEventId);
        MissionWay.ExpectLuck(player, mission, step, opened);
        MissionWay.Walk(player, mission, step);
        if (step.MissionEventType != MissionEventType.Votes)
            return new(Battles.Whole(player.World, Play(player, mission, step)), player.Get<OvUser>());
        Vote vote = Ballots.Cast(player, mission, step);
        return new(Battles.Whole(player.World, opened), player.Get<OvUser>(), vote);
    }

    /// <summary>A short mission, in which luck decides what comes of the choice.</summary>
    [Serves("/MissionService/SelectInstantMission3", Checksum = ByMission)]
    private static Reply SelectInstant(Player player, int missionDesignId, int missionEventId, int messageId = 0)
    {
        MissionDesign mission = player.World.Get<MissionDesign>(missionDesignId);
        if (mission.MissionType != MissionDesignType.Instant) throw new Refusal(World.Missing);
        OvMissionEvent step = MissionWay.Find(mission, missionEventId);
        Begin(player, missionDesignId, messageId);
        // Whoever left before the fight finds it again: luck hasn't changed its mind, and the choice is paid.
        if (player.All<OvBattle>().Find(battle => mission.MissionEvents.Exists(next => next.MissionEventId == battle.MissionEventId
                && next.ParentMissionEventId == missionEventId)
            && player.Find<Recording>(battle.BattleId) is { IsAttempt: true }) is { } waiting)
        {
            // Turning round has ended it.
            if (waiting.HasEnded()) waiting.OutcomeType = OutcomeType.Playing;
            waiting.BattleDate = player.Now;
            player.Save(waiting);
            // They may have left to get ready for it.
            string ship = Fighter.Of(player, !mission.RequireHPCheck).Ship.Serialize();
            player.Change<Recording>(waiting.BattleId, recording => recording.AttackingShipXml = ship);
            return Tell(waiting, MissionWay.Find(mission, waiting.MissionEventId));
        }
        MissionWay.Walk(player, mission, step);
        OvMissionEvent? outcome = MissionWay.Draw(player, mission, step);
        OvBattle battle = Play(player, mission, outcome ?? step);
        return Tell(battle, outcome);

        Reply Tell(OvBattle battle, OvMissionEvent? outcome)
        {
            Reply reply = new(Battles.Whole(player.World, battle), player.Get<OvUser>());
            return outcome == null ? reply : reply.With([outcome.For(player)]);
        }
    }

    /// <summary>One event of any mission, for those who make them.</summary>
    [Serves("/MissionService/TestMission")]
    private static Reply Test(Player player, int missionDesignId, int missionEventId)
    {
        OvUser user = player.Get<OvUser>();
        if (!user.IsStaff() && user.UserType != UserType.Mission)
            throw new Refusal("Only accounts that make missions can do that.");
        MissionDesign mission = player.World.Get<MissionDesign>(missionDesignId);
        OvMissionEvent step = MissionWay.Find(mission, missionEventId).Copy();
        step.ParentMissionEventId = 0;
        return new Reply(Battles.Whole(player.World, Start(player, mission, step)), player.Get<OvUser>()).With([step.For(player)]);
    }

    /// <summary>A fight has begun. Only the first of its requests counts.</summary>
    public static void BeginFight(Player player, OvBattle battle)
    {
        if (player.Find<Recording>(battle.BattleId) is not { IsAttempt: true } recording) return;
        recording.IsAttempt = false;
        player.Save(recording);
        CountAttempt(player, player.World.Get<MissionDesign>(battle.MissionDesignId));
    }

    /// <summary>
    /// The end of a story is an attempt. A fight is one when it begins: whoever sees the opponent can still turn round.
    /// </summary>
    private static OvBattle Play(Player player, MissionDesign mission, OvMissionEvent step)
    {
        if (step.MissionEventType is not (MissionEventType.Battle or MissionEventType.Adventure))
        {
            CountAttempt(player, mission);
            return Start(player, mission, step);
        }
        // Whoever left before the fight has paid for the look already.
        bool isScanned = player.All<OvBattle>().FindLast(last => last.MissionEventId == step.MissionEventId) is { } left
            && player.Find<Recording>(left.BattleId) is { IsAttempt: true, IsScanned: true };
        OvBattle battle = Start(player, mission, step);
        player.Change<Recording>(battle.BattleId, recording => (recording.IsAttempt, recording.IsScanned) = (true, isScanned));
        return battle;
    }

    private static OvBattle Start(Player player, MissionDesign mission, OvMissionEvent step) =>
        step.MissionEventType == MissionEventType.Battle ? Duel(player, mission, step) : Expeditions.Begin(player, mission, step);

    private static OvBattle Duel(Player player, MissionDesign mission, OvMissionEvent step)
    {
        ReadyShip enemy = player.World.Tables.Find<ReadyShip>(step.ShipId) ?? throw new Refusal("This ship has left.");
        return Battles.Offer(player, BattleType.Mission, Fighter.Of(player, !mission.RequireHPCheck), Fighter.Of(player.World, enemy),
            battle => Expeditions.Describe(battle, mission, step));
    }

    /// <summary>
    /// Whoever only looks into a mission can come again the same day. The attempt is the end that they choose, or the fight.
    /// </summary>
    private static void CountAttempt(Player player, MissionDesign mission)
    {
        Expeditions.Close(player, mission);
        if (mission.MissionType == MissionDesignType.Surprise) Surprises.End(player, mission);
        if (mission.IsSinglePlay) return;
        ExpectAttempt(player.Get<OvUser>(), mission);
        player.Change(user =>
            user.DailyMissionsAttemptedString = $"{user.DailyMissionsAttemptedString},{mission.MissionDesignId}".TrimStart(','));
    }

    /// <summary>It never was, unless that was on another day.</summary>
    public static void GiveBackAttempt(Player player, MissionDesign mission)
    {
        if (mission.MissionType == MissionDesignType.Surprise) Surprises.CallBack(player, mission);
        OvUser user = player.Today;
        List<int> attempts = IdList.Parse(user.DailyMissionsAttemptedString);
        attempts.Remove(mission.MissionDesignId);
        user.DailyMissionsAttemptedString = IdList.Format(attempts);
        player.Save(user);
    }

    private static void ExpectAttempt(OvUser user, MissionDesign mission)
    {
        if (!MissionOffers.HasAttempt(mission, user)) throw new Refusal("You have exceeded the daily limit for attempting this mission.");
    }

    /// <summary>The mission, if the player may begin it.</summary>
    private static MissionDesign Begin(Player player, int missionDesignId, int messageId)
    {
        MissionDesign mission = player.World.Find<MissionDesign>(missionDesignId)
            ?? throw new Refusal("This mission isn't there any more.");
        OvUser user = player.Get<OvUser>();
        bool isFirstOfAll = missionDesignId == MissionOffers.BootCamp && !user.CompletedMissionDesignIds.Contains(MissionOffers.BootCamp);
        if (mission.MissionType == MissionDesignType.Exploration || !isFirstOfAll && !MissionOffers.IsOpen(mission, user, player.Now))
            throw new Refusal("This mission isn't there any more.");
        if (mission.IsForMembers && !user.IsVIP) throw new Refusal("This mission is for members.");
        if (!isFirstOfAll && (!MissionOffers.Fits(mission, player.Ship.ShipDesign!.ShipLevel) || !player.Meets(mission.Condition)))
            throw new Refusal("Your ship isn't ready for this mission.");
        if (MissionOffers.IsBoundToStar(mission)) player.Reach(mission);
        if (!mission.IsSinglePlay) ExpectAttempt(user, mission);
        if (mission.MissionType == MissionDesignType.Surprise) Surprises.Expect(player, mission, messageId);
        return mission;
    }
}
