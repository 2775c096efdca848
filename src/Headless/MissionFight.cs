using System.Globalization;
using System.Text.RegularExpressions;
using Orvane.LocalServer;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>A fight that a mission leads to, and the ship level at which captains first meet it.</summary>
public sealed partial record MissionFight(MissionDesign Mission, OvMissionEvent Step, int Level)
{
    public string Title => $"{Mission.MissionTitle} ({Step.MissionEventId})";

    /// <summary>Crew against crew.</summary>
    public bool IsOnFoot => Step.MissionEventType == MissionEventType.Adventure;

    public static IEnumerable<MissionFight> All(DesignTables tables) =>
        from mission in tables.All<MissionDesign>()
        from step in mission.MissionEvents
        where step.MissionEventType is MissionEventType.Battle or MissionEventType.Adventure
        select new MissionFight(mission, step, Math.Max(mission.MinShipLevel, LevelFor(mission, step)));

    /// <summary>Some ways through a mission are only for larger ships.</summary>
    private static int LevelFor(MissionDesign mission, OvMissionEvent? step)
    {
        int level = 0;
        for (; step != null; step = mission.MissionEvents.Find(before => before.MissionEventId == step.ParentMissionEventId))
            if (ShipLevel().Match(step.RequirementString) is { Success: true } found)
                level = Math.Max(level, int.Parse(found.Groups[1].Value, CultureInfo.InvariantCulture));
        return level;
    }

    [GeneratedRegex("shiplevel>=([0-9]+)")]
    private static partial Regex ShipLevel();
}
