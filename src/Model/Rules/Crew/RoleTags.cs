using System.Numerics;

namespace Orvane.Model.Rules.Crew;

/// <summary>The roles that players write on a crew member's card, a bit each.</summary>
public static class RoleTags
{
    public const int Count = 10;

    private const int Most = 4;

    public static bool CanBeWorn(int tagFlags) => tagFlags >> Count == 0 && BitOperations.PopCount((uint)tagFlags) <= Most;
}
