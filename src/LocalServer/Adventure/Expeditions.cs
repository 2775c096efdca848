using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Missions that no ships decide: while the player still chooses, when crew fight in turns, and when a story just ends. They are battles
/// without a defender.
/// </summary>
internal static class Expeditions
{
    private const int Experience = 100, ExperienceForLevel = 30;
    private const string Strangers = "Somebody was there who isn't in your crew.";

    /// <summary>The player reads, and can still leave without having tried.</summary>
    public static bool IsOpen(OvBattle battle) => battle.IsExpedition && battle.OutcomeType == OutcomeType.Waiting;

    /// <summary>Until it is an attempt, whoever looks again finds the same, and luck hasn't changed its mind either.</summary>
    public static OvBattle Open(Player player, MissionDesign mission) => Find(player, mission) ?? Save(player, new()
    {
        OutcomeType = OutcomeType.Waiting,
        MissionDesignId = mission.MissionDesignId,
        // Luck goes by the day's attempts. At midnight, game and server would count them anew one after the other.
        RandomSeed = player.Get<OvUser>().DailyMissionsAttempted.Values.Sum(),
    }, "");

    public static void Close(Player player, MissionDesign mission)
    {
        if (Find(player, mission) is { } opened) Battles.Withdraw(player, opened);
    }

    /// <summary>The player has come to an event that is decided without ships.</summary>
    public static OvBattle Begin(Player player, MissionDesign mission, OvMissionEvent step)
    {
        OvBattle battle = new() { OutcomeType = OutcomeType.Playing };
        Describe(battle, mission, step);
        Stakes.RaiseExperience(player, battle);
        if (step.MissionEventType != MissionEventType.Adventure) return Save(player, battle, "");
        battle.RandomSeed = Battles.DrawSeed(count =>
            Battles.Luck(player, count, step.MissionEventId, before => before.MissionEventId == step.MissionEventId));
        battle.AdventureXml = step.EventXmlString;
        return Save(player, battle, Fighter.Of(player).Ship.Serialize());
    }

    /// <summary>What a battle is about, and what it brings.</summary>
    public static void Describe(OvBattle battle, MissionDesign mission, OvMissionEvent step)
    {
        battle.MissionDesignId = mission.MissionDesignId;
        battle.MissionEventId = step.MissionEventId;
        if (step.BackgroundDesignId != 0) battle.BackgroundId = step.BackgroundDesignId;
        string experience = step.MissionEventType == MissionEventType.Story
            ? "" : Stakes.Entries((CurrencyType.XP, Experience + ExperienceForLevel * mission.MinShipLevel));
        battle.AttackerWinRewardsString = battle.AttackerBaseWinRewardsString = string.Join('|',
            new[] { step.RewardString, experience }.Where(static part => part.Length > 0));
    }

    /// <summary>Only crew who were aboard when it began can have been there, and no more than there are places.</summary>
    public static int[] FightersOf(Player player, OvBattle battle, string commands)
    {
        int[] fighters = BattleCommands.ChosenIn(Commands.Read(commands));
        OvCharacter[] aboard = Battles.Whole(player.World, battle).AttackingOvShip?.Characters ?? [];
        return fighters.Length <= GroundRules.Places && !fighters.Except(aboard.Select(static member => member.CharacterId)).Any()
            ? fighters : throw new Refusal(Strangers);
    }

    public static void End(Player player, OvBattle battle, OutcomeType outcome, int[] fighters, int[] standing)
    {
        if (outcome is not (OutcomeType.AttackerWon or OutcomeType.DefenderWon or OutcomeType.AttackerRetreated or OutcomeType.Draw))
            throw new Refusal("This mission hasn't ended yet.");
        if (standing.Except(fighters).Any()) throw new Refusal(Strangers);
        bool isFight = player.World.Get<MissionDesign>(battle.MissionDesignId).MissionEvents.Exists(step =>
            step.MissionEventId == battle.MissionEventId && step.MissionEventType == MissionEventType.Adventure);
        if (isFight && outcome == OutcomeType.AttackerWon && standing.Length == 0) throw new Refusal("Nobody is left who could have won.");
        // Without anybody who fought it was only looked at.
        if (fighters.Length > 0) MissionAnswers.BeginFight(player, battle);
        battle.OutcomeType = battle.ServerOutcomeType = outcome;
        battle.BattleEndDate = player.Now;
        player.Save(battle);
        if (outcome != OutcomeType.AttackerWon) return;
        Booking.Collect(player, battle);
        int gain = BattleSpoils.ExperienceFor(player.Get<OvUser>(), battle, outcome);
        // Guests from the fleet may have gone home meanwhile.
        foreach (OvMainCharacter member in player.All<OvMainCharacter>().FindAll(member => fighters.Contains(member.CharacterId)))
        {
            member.Xp += BattleExperience.GainOf(member, gain, !standing.Contains(member.CharacterId));
            player.Save(member);
        }
        MissionProgress.Keep(player, battle);
        TaskBook.Count(player, ObjectiveType.WinDailyMissions);
    }

    /// <summary>A story ends with the player's choice, also when their game was closed before it could say so.</summary>
    public static void EndTold(Player player)
    {
        foreach ((OvBattle battle, MissionDesign mission, OvMissionEvent end) in Open(player, MissionEventType.Story))
        {
            End(player, battle, end.RewardItems is [{ quantity: < 0 }, ..] ? OutcomeType.DefenderWon : OutcomeType.AttackerWon, [], []);
            Inbox.TellAtOnce(player, $"\"{mission.MissionTitle}\": it ended as you chose.",
                battle.AttackerWinRewards.Where(static won => won is { quantity: > 0, resourceType: not CurrencyType.XP }));
        }
    }

    /// <summary>
    /// Nobody can say how a fight of crew would have ended that broke off with the game. So it never was: the player has what it cost, and
    /// can begin it again. The next time that day it is a retreat, or whoever loses would just close the window.
    /// </summary>
    public static void GiveBackBroken(Player player)
    {
        foreach ((OvBattle battle, MissionDesign mission, OvMissionEvent step) in Open(player, MissionEventType.Adventure))
        {
            // The store may have set it aside, since it could not read it. Then nobody can go on with the fight either.
            Recording? recording = player.Find<Recording>(battle.BattleId);
            // Whoever has only looked at the opponent hasn't begun.
            if (recording is { IsAttempt: true }) continue;
            if (player.All<BrokenFight>().Exists(before =>
                before.MissionDesignId == mission.MissionDesignId && before.Date.Date == player.Now.Date))
            {
                End(player, battle, OutcomeType.AttackerRetreated, [], []);
                Inbox.TellAtOnce(player, $"\"{mission.MissionTitle}\": the fight broke off again today, so you have retreated.");
                continue;
            }
            foreach (BrokenFight old in player.All<BrokenFight>().Where(old => old.Date.Date != player.Now.Date)) player.Delete(old);
            player.Save(new BrokenFight { MissionDesignId = mission.MissionDesignId, Date = player.Now });
            OvResourceGroup[] price =
                [.. MissionWay.PriceOf(mission, step), .. OvResourceGroup.ParseRewardStrings(recording?.SearchPrice ?? "")];
            Battles.Withdraw(player, battle);
            player.ReceiveAll(price, Rest.Comes);
            MissionAnswers.GiveBackAttempt(player, mission);
            Inbox.TellAtOnce(player, $"\"{mission.MissionTitle}\": the fight broke off, so it doesn't count. You can begin it again.", price);
        }
    }

    private static (OvBattle Battle, MissionDesign Mission, OvMissionEvent Step)[] Open(Player player, MissionEventType type) =>
    [
        .. from battle in player.All<OvBattle>()
        where battle.IsExpedition && battle.OutcomeType == OutcomeType.Playing
        let mission = player.World.Find<MissionDesign>(battle.MissionDesignId)
        let step = mission?.MissionEvents.Find(step => step.MissionEventId == battle.MissionEventId)
        where step?.MissionEventType == type
        select (battle, mission, step),
    ];

    private static OvBattle? Find(Player player, MissionDesign mission) =>
        player.All<OvBattle>().Find(battle => IsOpen(battle) && battle.MissionDesignId == mission.MissionDesignId
            && player.Find<Recording>(battle.BattleId) != null);

    private static OvBattle Save(Player player, OvBattle battle, string ship)
    {
        Battles.LeaveOthers(player, player.Ship.ShipCurrentHP);
        battle.BattleType = BattleType.Mission;
        battle.BattleDate = player.Now;
        battle.AttackingUserId = player.Id;
        battle.AttackingShipId = player.Ship.ShipId;
        battle.AttackingShipName = player.Ship.ShipName;
        player.Save(battle);
        player.Save(new Recording
        {
            RecordingId = battle.BattleId,
            RulebookId = Rulebook.Of(player.World).RulebookId,
            AttackingShipXml = ship,
        });
        Battles.ForgetOld(player);
        return battle;
    }
}
