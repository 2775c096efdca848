using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Missions;

/// <summary>Research runs faster in lucky times, as long as they last: what began before them, and what goes on after them.</summary>
public static class ResearchPace
{
    /// <summary>When so many seconds of work will be done.</summary>
    public static DateTime EndOf(DateTime start, double seconds, IReadOnlyList<Situation> situations)
    {
        DateTime at = start;
        while (Next(situations, at) is { } lucky)
        {
            double before = Math.Max(0, (lucky.FromDate - at).TotalSeconds);
            if (seconds <= before) break;
            if (before > 0) at = lucky.FromDate;
            seconds -= before;
            double pace = PaceOf(lucky), done = (lucky.EndDate - at).TotalSeconds * pace;
            if (seconds <= done) return GameDate.After(at, seconds / pace);
            seconds -= done;
            at = lucky.EndDate;
        }
        return GameDate.After(at, seconds);
    }

    /// <summary>It ends so many seconds earlier, as if it had begun earlier. How much earlier depends on which days were lucky.</summary>
    public static void Hurry(this OvResearch research, double seconds)
    {
        const int Steps = 12;
        DateTime goal = research.ResearchEndDate.AddSeconds(-seconds);
        for (int i = 0; i < Steps && research.ResearchEndDate != goal; i++) research.ResearchStartDate += goal - research.ResearchEndDate;
    }

    private static double PaceOf(Situation lucky) => 1 + lucky.SituationDesign!.ChangePercent / 100.0;

    /// <summary>The first that isn't over then. By index, as clocks ask all the time.</summary>
    private static Situation? Next(IReadOnlyList<Situation> situations, DateTime at)
    {
        Situation? next = null;
        for (int i = 0; i < situations.Count; i++)
        {
            Situation one = situations[i];
            if (one.EndDate > at && one.SituationDesign is { ChangeType: ChangeType.ResearchBoost }
                && (next == null || one.FromDate < next.FromDate)) next = one;
        }
        return next;
    }
}
