namespace Orvane.Model.Rules;

/// <summary>Designs that lead to one another, such as the steps of an upgrade.</summary>
public static class Chains
{
    /// <summary>The design and all that follow. A table with a loop ends the chain where it closes.</summary>
    public static IEnumerable<T> From<T>(T first, Func<T, T?> next) where T : class
    {
        HashSet<T> seen = [];
        for (T? step = first; step != null && seen.Add(step); step = next(step)) yield return step;
    }
}
