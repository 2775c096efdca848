using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What a player has completed by winning a battle of a mission.</summary>
internal static class MissionProgress
{
    /// <summary>The step that was fought and those that led to it, as far as they can be played only once.</summary>
    public static List<OvMissionEvent> Of(World world, OvBattle battle)
    {
        List<OvMissionEvent> completed = [];
        if (battle is not { BattleType: BattleType.Mission, OutcomeType: OutcomeType.AttackerWon }
            || world.Find<MissionDesign>(battle.MissionDesignId) is not { } mission) return completed;
        int id = battle.MissionEventId;
        while (mission.MissionEvents.Find(step => step.MissionEventId == id) is { IsSinglePlay: true } step && !completed.Contains(step))
        {
            completed.Add(step);
            id = step.ParentMissionEventId;
        }
        return completed;
    }

    public static void Keep(Player player, OvBattle battle)
    {
        List<OvMissionEvent> completed = Of(player.World, battle);
        if (completed.Count == 0) return;
        player.Change(user =>
        {
            user.CompletedMissionEventIds = [.. user.CompletedMissionEventIds.Union(completed.Select(step => step.MissionEventId))];
            if (player.World.Get<MissionDesign>(battle.MissionDesignId).IsSinglePlay)
                user.CompletedMissionDesignIds = [.. user.CompletedMissionDesignIds.Union([battle.MissionDesignId])];
        });
    }
}
