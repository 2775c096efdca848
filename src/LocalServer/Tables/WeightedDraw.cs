namespace Orvane.LocalServer;

internal static class WeightedDraw
{
    /// <summary>One of the things, each as likely as its weight says.</summary>
    /// <param name="roll">From 0 to just below 1.</param>
    public static T Draw<T>(this IReadOnlyList<T> things, Func<T, double> weight, double roll)
    {
        double left = roll * things.Sum(weight);
        foreach (T thing in things)
        {
            left -= weight(thing);
            if (left < 0) return thing;
        }
        return things[^1];
    }
}
