namespace Orvane.LocalServer;

/// <summary>Lists of which games ask for a part.</summary>
internal static class Pages
{
    private const int Longest = 100;

    /// <summary>Never more than that, whatever a game asks for.</summary>
    public static IEnumerable<T> Page<T>(this IEnumerable<T> all, int skip, int take) =>
        all.Skip(Math.Max(skip, 0)).Take(Math.Clamp(take, 0, Longest));
}
