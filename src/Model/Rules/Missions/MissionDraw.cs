namespace Orvane.Model.Rules.Missions;

/// <summary>Which of several ways a mission takes where nobody chooses. The same mission always comes to the same one.</summary>
public static class MissionDraw
{
    private const double Growth = 1.1;
    private const int FirstDraw = 123;

    /// <param name="weights">Of all ways, in their order; one of 0 is never taken.</param>
    /// <param name="number">That of the mission's battle.</param>
    /// <param name="attempts">All that the player had begun that day when they opened it.</param>
    /// <param name="drawsBefore">In this mission.</param>
    /// <returns>The place of the way; -1 when there is none.</returns>
    public static int Pick(IReadOnlyList<int> weights, int number, int attempts, int drawsBefore)
    {
        int total = 0;
        foreach (int weight in weights) total = unchecked(total + Math.Max(0, weight));
        int shift = unchecked((int)(long)(Math.Pow(attempts, Growth) * (drawsBefore + FirstDraw)));
        int drawn = total == 0 ? 0 : unchecked(number + shift) % total;
        int reached = 0;
        for (int i = 0; i < weights.Count; i++)
        {
            if (weights[i] <= 0) continue;
            reached = unchecked(reached + weights[i]);
            if (reached >= drawn) return i;
        }
        return -1;
    }
}
