using Orvane.Model.Rules.Battle;

namespace Orvane.LocalServer;

/// <summary>Lists of which games ask for a part.</summary>
internal static class Pages
{
    /// <summary>Never more than the longest list that a game needs, whatever it asks for.</summary>
    public static IEnumerable<T> Page<T>(this IEnumerable<T> all, int skip, int take) =>
        all.Skip(Math.Max(skip, 0)).Take(Math.Clamp(take, 0, BattleLog.Longest));
}
