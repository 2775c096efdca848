using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Rules;

namespace Orvane.Data.Rules;

/// <summary>Whether the captains of a level could all win against each other, which only battles can tell.</summary>
public static class SpreadRules
{
    /// <summary>
    /// Eight battles for each ship. When somebody loses them all or wins nearly all, it may be chance, and more are fought.
    /// <c>tools/fight --spread 17</c> sees smaller faults, too.
    /// </summary>
    private const int Rounds = 2, RoundsInDoubt = 12;

    private const int LongestMedian = 110;

    public static void Check(GameData data, Report report)
    {
        Fights fights = new(DesignTables.Shipped);
        foreach ((int index, Spread spread)
            in ParallelEnumerable.Range(1, Fights.HighestLevel).AsOrdered().Select(level => Fight(fights, level)).ToArray().Index())
        {
            foreach (ReadyShip ship in spread.Uneven)
                report.Error(data.Find("Ships", ship.ShipId)!,
                    $"{ship.ShipName} wins {spread.Wins(ship):0%} of its battles against its equals");
            foreach (string weapon in spread.SilentWeapons) report.Error("Ships", 1, $"a weapon with power that never fires: {weapon}");
            if (spread.LongestWait >= Spread.LongWait)
                report.Error("Ships", 1, $"on level {index + 1} somebody waits {spread.LongestWait} seconds for a lift");
            if (spread.MedianFrames > LongestMedian * BattleMath.FramesPerSecond)
                report.Error("Ships", 1, $"battles on level {index + 1} last {spread.MedianFrames / BattleMath.FramesPerSecond} seconds");
        }
    }

    private static Spread Fight(Fights fights, int level)
    {
        Spread first = new(fights, level, Rounds);
        return IsInDoubt(first) ? new(fights, level, RoundsInDoubt) : first;
    }

    private static bool IsInDoubt(Spread spread) => spread.SilentWeapons.Any() || spread.Uneven.Any();
}
