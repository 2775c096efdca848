using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Crew;

/// <summary>What the merchant's two crew offers cost. The more crew somebody has, the more.</summary>
public static class CrewPrices
{
    private const int MostCounted = 24, HighestMineralPrice = 4_000_000, HighestRidudivBase = 500;

    /// <summary>The common offer, in minerals.</summary>
    public static int InMinerals(OvShip? ship, Rarity rarity) => Math.Min(HighestMineralPrice,
        Rounded((long)(Math.Pow(1.5, Count(ship, Rarity.Common, Rarity.Elite, Rarity.Unique)) * 100)
            * rarity switch { Rarity.Elite => 2, Rarity.Unique => 5, _ => 1 }));

    /// <summary>The price in ridudiv.</summary>
    public static int InRidudiv(OvShip? ship, Rarity rarity) =>
        Rounded(Math.Min(HighestRidudivBase, (long)(Math.Pow(1.1, Count(ship, Rarity.Epic, Rarity.Hero)) * 100))
            * rarity switch { Rarity.Epic => 2, Rarity.Hero => 5, _ => 1 });

    private static int Count(OvShip? ship, params ReadOnlySpan<Rarity> rarities)
    {
        int count = 0;
        foreach (OvCharacter member in ship?.Characters ?? [])
            if (member.OwnerShipId == ship!.ShipId && member.CharacterDesign is { } design && rarities.Contains(design.Rarity)) count++;
        return Math.Min(count, MostCounted);
    }

    /// <summary>Keeps only the two leading digits.</summary>
    public static int Rounded(long price)
    {
        long place = 1;
        while (price / place >= 100) place *= 10;
        return (int)(price / place * place);
    }
}
