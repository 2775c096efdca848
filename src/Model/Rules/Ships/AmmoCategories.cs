using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>The parts of a rearmament.</summary>
public static class AmmoCategories
{
    /// <summary>The part to which a room belongs that makes such items. One that makes none holds charges.</summary>
    public static AmmoCategory Of(ItemType made) => made switch
    {
        ItemType.Missile => AmmoCategory.Ammo,
        ItemType.Craft => AmmoCategory.Craft,
        ItemType.Android => AmmoCategory.Android,
        _ => AmmoCategory.Charge,
    };

    extension(AmmoCategory asked)
    {
        /// <summary>"None" stands for everything.</summary>
        public bool Includes(AmmoCategory category) => asked == AmmoCategory.None || asked == category;
    }
}
