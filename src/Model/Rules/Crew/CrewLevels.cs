using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Crew;

/// <summary>How far a crew member can rise, and what it needs for that.</summary>
public static class CrewLevels
{
    public const int Highest = 40;

    /// <summary>A ship's level allows its crew so many more.</summary>
    public const int ForShipLevel = 4;

    /// <summary>Under this level nobody has a special ability.</summary>
    public const int FirstAbility = 10;

    /// <summary>The experience with which a member reaches a level. Legends learn slowly.</summary>
    public static int ExperienceFor(int level, Rarity rarity)
    {
        int points = LevelTables.ExperiencePoint[Math.Clamp(level - 1, 0, LevelTables.ExperiencePoint.Length - 1)];
        return rarity == Rarity.Legendary ? 3 * points : points;
    }

    /// <summary>What somebody can still learn: no more than leads to the highest level.</summary>
    public static int ExperienceLeft(OvCharacter member) =>
        Math.Max(0, ExperienceFor(Highest, member.CharacterDesign?.Rarity ?? Rarity.Common) - member.Xp);

    /// <summary>What a book teaches.</summary>
    public static int ExperienceIn(ItemDesign book) => Math.Max(1, book.ModuleArgument);

    /// <summary>The design, the experience and the ship's level must allow it.</summary>
    public static bool CanLevelUp(OvCharacter member, OvShip? ship) => HasLevelsLeft(member, ship) && member.Xp >= member.MaxXP;

    /// <summary>With more experience, the member could rise on this ship.</summary>
    public static bool HasLevelsLeft(OvCharacter member, OvShip? ship) =>
        member.CharacterDesign is { } design && ship?.ShipDesign is { } hull
        && member.Level < Math.Min(design.MaxCharacterLevel, hull.ShipLevel * ForShipLevel);
}
