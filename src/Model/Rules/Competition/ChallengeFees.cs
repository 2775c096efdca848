namespace Orvane.Model.Rules.Competition;

/// <summary>What it costs to take part in a challenge: a fifth more after each win of the day.</summary>
public static class ChallengeFees
{
    public static int After(int fee, int winStreak)
    {
        double grown = fee;
        for (int win = 0; win < winStreak; win++) grown *= 1.2;
        return (int)Math.Min(grown, int.MaxValue);
    }
}
