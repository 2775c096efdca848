using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What players have done lately, day by day. Activities ask it how far somebody is, so that nothing is done too early for them.
/// </summary>
internal static class Diary
{
    /// <summary>Of how many days deeds are remembered. No activity is longer.</summary>
    private const int Memory = 31;

    public static void NoteDeed(Player player, ObjectiveType deed, int amount)
    {
        if (!player.World.IsRegional || player.League != 0 || amount == 0) return;
        List<DeedDay> days = player.All<DeedDay>();
        DeedDay today = days.Find(day => day.Date == player.Now.Date) ?? new() { Date = player.Now.Date };
        if (today.DeedDayId == 0)
            foreach (DeedDay old in days.OrderBy(static day => day.Date).SkipLast(Memory)) player.Delete(old);
        while (today.Counts.Count <= (int)deed) today.Counts.Add(0);
        // What is called off may have been counted on another day.
        today.Counts[(int)deed] = Math.Max(0, today.Counts[(int)deed] + amount);
        player.Save(today);
    }

    public static int Count(Player player, ObjectiveType deed, DateTime from, DateTime until) =>
        player.All<DeedDay>().Where(day => day.Date >= from.Date && day.Date < until).Sum(day => day.Counts.ElementAtOrDefault((int)deed));
}
