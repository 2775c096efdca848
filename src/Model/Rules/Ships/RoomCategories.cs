using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>What a category of rooms stands for: in the shop, in orders, and in what battles are asked afterwards.</summary>
public static class RoomCategories
{
    /// <summary>Superweapons are among the weapons, too.</summary>
    public static bool Includes(this CategoryType category, CategoryType other) =>
        category == other || (category == CategoryType.Weapon && other == CategoryType.Superweapon);
}
