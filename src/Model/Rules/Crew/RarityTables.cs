using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Crew;

/// <summary>Game numbers by rarity, from <see cref="Rarity.None"/> on: the row is the rarity + 1.</summary>
public static class RarityTables
{
    public static readonly int[] CrewSacrificePoints =
    [
        0, 5, 20, 60, 200, 800, 2500, 6000,
    ];

    public static readonly int[] ItemRequiredPoints =
    [
        0, 10, 40, 120, 400, 1600, 5000, 12000,
    ];
}
