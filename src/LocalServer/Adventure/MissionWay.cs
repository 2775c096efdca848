using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>How a player came to an event of a mission: each event before it must have been open to them, and is paid for.</summary>
internal static class MissionWay
{
    private const int Fineness = 10_000;

    public static OvMissionEvent Find(MissionDesign mission, int missionEventId) =>
        mission.MissionEvents.Find(step => step.MissionEventId == missionEventId)
        ?? throw new Refusal("The story has gone on without you. Please start the mission again.");

    /// <summary>The step as a player reads it.</summary>
    public static OvMissionEvent For(this OvMissionEvent step, Player reader)
    {
        OvMissionEvent told = step.Copy();
        told.Title = reader.Say(step.Title);
        told.StartDescription = reader.Say(step.StartDescription);
        told.EndDescription = reader.Say(step.EndDescription);
        return told;
    }

    /// <summary>The event that the battle belongs to, if any, as the player reads it.</summary>
    public static IEnumerable<OvMissionEvent> StepOf(Player player, OvBattle battle) =>
        (player.World.Find<MissionDesign>(battle.MissionDesignId)?.MissionEvents ?? [])
            .Where(step => step.MissionEventId == battle.MissionEventId).Select(step => step.For(player));

    /// <summary>What the player has paid on the way there.</summary>
    public static IEnumerable<OvResourceGroup> PriceOf(MissionDesign mission, OvMissionEvent end) =>
        WayTo(mission, end).SelectMany(static step => step.CostItems.Take(1));

    public static void Walk(Player player, MissionDesign mission, OvMissionEvent end)
    {
        // What comes of a choice there is drawn here.
        if (mission.MissionType == MissionDesignType.Instant && end.Title.Length == 0) throw Closed();
        List<OvMissionEvent> way = WayTo(mission, end);
        List<int> done = player.Get<OvUser>().CompletedMissionEventIds;
        // The first one that fits is the beginning, and nobody chooses it.
        if (way[^1] != mission.MissionEvents.Find(step => step.ParentMissionEventId == 0 && player.Meets(step.RequirementString)))
            throw Closed();
        foreach (OvMissionEvent step in way.SkipLast(1))
            if (!player.Meets(step.RequirementString) || step.IsSinglePlay && done.Contains(step.MissionEventId)
                || step is { Title: "", PercentWeight: < 1 }) throw Closed();
        foreach (OvResourceGroup price in PriceOf(mission, end)) player.Pay(price);
    }

    /// <summary>The game draws where nobody chooses, since it tells the story. Luck is the same here.</summary>
    public static void ExpectLuck(Player player, MissionDesign mission, OvMissionEvent end, OvBattle opened)
    {
        List<int> done = player.Get<OvUser>().CompletedMissionEventIds;
        int draws = 0;
        foreach (OvMissionEvent step in WayTo(mission, end).SkipLast(1).Reverse())
        {
            OvMissionEvent[] ways = [.. mission.MissionEvents.Where(way => way.ParentMissionEventId == step.ParentMissionEventId
                && (way.ShowIfRequirementNotMet || player.Meets(way.RequirementString))
                && !(way.IsSinglePlay && done.Contains(way.MissionEventId)))];
            if (ways is not [{ Title: "" }, ..]) continue;
            int place = MissionDraw.Pick([.. ways.Select(static way => way.PercentWeight)], opened.BattleId, opened.RandomSeed, draws++);
            if (place < 0 || ways[place] != step) throw Closed();
        }
    }

    /// <summary>What comes of an event where nobody chooses; null when nothing does.</summary>
    public static OvMissionEvent? Draw(Player player, MissionDesign mission, OvMissionEvent after)
    {
        List<int> done = player.Get<OvUser>().CompletedMissionEventIds;
        OvMissionEvent[] branches = [.. mission.MissionEvents.Where(step =>
            step.ParentMissionEventId == after.MissionEventId && step is { Title: "", PercentWeight: > 0 }
            && player.Meets(step.RequirementString) && !(step.IsSinglePlay && done.Contains(step.MissionEventId)))];
        // Another captain who has been there can't tell the player what will come.
        int luck = Almanac.Draw(Fineness, player.Id,
            Battles.Luck(player, Fineness, after.MissionEventId, before => before.MissionDesignId == mission.MissionDesignId));
        return branches.Length == 0 ? null : branches.Draw(static step => step.PercentWeight, luck / (double)Fineness);
    }

    private static List<OvMissionEvent> WayTo(MissionDesign mission, OvMissionEvent end)
    {
        List<OvMissionEvent> way = [end];
        while (way[^1].ParentMissionEventId is not 0 and int parent && way.Count <= mission.MissionEvents.Count)
            way.Add(Find(mission, parent));
        return way;
    }

    private static Refusal Closed() => new("You can't choose this now.");
}
