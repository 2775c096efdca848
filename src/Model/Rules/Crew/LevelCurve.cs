using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Crew;

/// <summary>How a crew member grows from the design's first values to its final ones.</summary>
public static class LevelCurve
{
    /// <summary>The share of the final value at a level, from 0 to 1. Nobody is below the first level, whatever a record says.</summary>
    public static double FinalShare(ProgressionType type, int level, int maxLevel)
    {
        if (maxLevel < 2) return 1;
        double steps = Math.Max(level, 1) - 1;
        double all = maxLevel - 1;
        return type switch
        {
            ProgressionType.Linear => steps / all,
            ProgressionType.EaseIn => steps * steps / (all * all),
            ProgressionType.EaseOut => Math.Sqrt(steps) / Math.Sqrt(all),
            _ => 0,
        };
    }

    /// <summary>A value between two others, with so much percent on top.</summary>
    public static double Value(double share, double first, double final, double bonus) =>
        (bonus + 100) / 100 * (((1 - share) * first) + (share * final));
}
