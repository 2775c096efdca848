using System.Xml.Linq;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What all captains do together in a month. Those who are made up do their part by the
/// clock; what players do comes on top, and everybody who looks hears of it at once.
/// </summary>
internal static class GlobalTasks
{
    /// <summary>All captains together reach a goal some days before its month ends.</summary>
    private const double ShareOfMonth = 0.85;

    public static int ProgressOf(World world, TaskDesign design) => Math.Min(design.ObjectiveAmount,
        DoneAlone(design.ObjectiveAmount, design.AvailableFrom, design.AvailableTo, world.CurrentTime) + DeedsFor(world, design).Count);

    /// <summary>What is done at that moment without any player.</summary>
    public static int DoneAlone(int goal, DateTime begin, DateTime end, DateTime moment) =>
        (int)Math.Clamp(goal * ((moment - begin) / ((end - begin) * ShareOfMonth)), 0, goal);

    public static void Count(Player player, ObjectiveType deed, int amount)
    {
        World world = player.World;
        foreach (TaskDesign design in world.Tables.All<TaskDesign>().Where(design =>
            design.TaskCategory == TaskCategory.Global && design.ObjectiveType == deed && design.IsOpen(player.Now)))
        {
            GlobalDeeds deeds = DeedsFor(world, design);
            deeds.Count = Math.Max(0, deeds.Count + amount);
            world.Save(deeds);
            TaskDesign told = design.Copy();
            told.GlobalProgress = ProgressOf(world, design);
            world.PushTask(ChannelNames.Tasks, told);
        }
    }

    /// <summary>The table of tasks as it is now: it is held for a day, and captains don't wait for so long.</summary>
    public static string Renew(World world, string table)
    {
        XElement rows = XElement.Parse(table);
        foreach (XElement row in rows.Elements())
            if (world.Tables.Find<TaskDesign>((int)row.Attribute(nameof(TaskDesign.TaskDesignId))!) is
                { TaskCategory: TaskCategory.Global } design)
                row.SetAttributeValue(nameof(TaskDesign.GlobalProgress), ProgressOf(world, design));
        return rows.ToString(SaveOptions.DisableFormatting);
    }

    /// <summary>Each month begins anew.</summary>
    private static GlobalDeeds DeedsFor(World world, TaskDesign design) =>
        world.Find<GlobalDeeds>(design.TaskDesignId) is { } known && known.Begin == design.AvailableFrom
            ? known : new() { GlobalDeedsId = design.TaskDesignId, Begin = design.AvailableFrom };
}
