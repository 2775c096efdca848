using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What players have done lately, day by day. Activities ask it how far somebody is, so that nothing is done too early for them.
/// </summary>
internal static class Diary
{
    /// <summary>Of how many days deeds are remembered. No activity is longer.</summary>
    private const int Memory = 31;

    /// <param name="end">When it was done, if nobody saw it. What was hurried has an end that hasn't come yet.</param>
    public static void NoteDeed(Player player, ObjectiveType deed, int amount, DateTime? end = null)
    {
        if (!player.World.IsRegional || player.League != 0 || amount == 0) return;
        DateTime date = (end < player.Now ? end.Value : player.Now).Date;
        List<DeedDay> days = player.All<DeedDay>();
        DeedDay own = days.Find(day => day.Date == date) ?? new() { Date = date };
        if (own.DeedDayId == 0)
            foreach (DeedDay old in days.OrderBy(static day => day.Date).SkipLast(Memory)) player.Delete(old);
        while (own.Counts.Count <= (int)deed) own.Counts.Add(0);
        // What is called off may have been counted on another day.
        own.Counts[(int)deed] = Math.Max(0, own.Counts[(int)deed] + amount);
        player.Save(own);
    }

    public static int Count(Player player, ObjectiveType deed, DateTime from, DateTime until) =>
        player.All<DeedDay>().Where(day => day.Date >= from.Date && day.Date < until).Sum(day => day.Counts.ElementAtOrDefault((int)deed));
}
