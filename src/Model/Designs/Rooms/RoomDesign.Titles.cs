/*
 * Picks the captions for a room's kind and values from its RoomType, and in places from
 * RoomVariantType or ManufactureType. Each member chooses an English text or key in a switch and
 * hands it to the current translations, so a new caption needs an entry there too. Nothing is
 * stored, so a caption follows a change of language at the next read.
 */
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Rooms;

/// <summary>What a room's kind and values are called: most values mean something else in each kind of room.</summary>
public sealed partial class RoomDesign
{
    /// <summary>
    /// A type without an arm uses its enum member's name as the key, so renaming that member
    /// changes what is looked up.
    /// </summary>
    public string RoomTypeName => Lookups.Current.Translate(RoomType switch
    {
        RoomType.Bedroom => "Crew Quarters",
        RoomType.Mineral or RoomType.Gas or RoomType.Supply => "Collector",
        RoomType.Wall => "Armor",
        // In other languages a skill and a trap for people have other names than these rooms.
        RoomType.Engine => "engineRoom",
        RoomType.Trap => "gateRoom",
        RoomType.AntiCraft => "Anti-Craft",
        RoomType.Stealth => "Cloaking",
        RoomType.Corridor => "Passage",
        RoomType.StationMissile => "Support Missile",
        RoomType.SuperWeapon => "Superweapon",
        RoomType.AntiTeleport => "Anti-Teleport",
        _ => RoomType.ToString(),
    });

    /// <summary>
    /// Variant 2 of AntiTeleport comes first because its "(%)" is added after translation and isn't
    /// part of the key. For that type, variant 1 gives "Stun", 2 gives "Crew Damage(%)" and 3 falls
    /// through to "Capacity". A Trap differs: any variant but 1 is "Crew Dmg".
    /// </summary>
    public string GetCapacityTitleText() => (RoomType, RoomVariantType) switch
    {
        (RoomType.AntiTeleport, 2) => Lookups.Current.Translate("Crew Damage") + "(%)",
        var (type, variant) => Lookups.Current.Translate(type switch
        {
            RoomType.Bridge => "Escape",
            RoomType.Engine => "Max Evasion",
            RoomType.Lift => "Speed",
            RoomType.Shield => "Shield",
            RoomType.Mineral or RoomType.Gas => "Salvage",
            RoomType.Command => "Max AI",
            RoomType.Wall => "Defense",
            RoomType.Council => "Garrison",
            RoomType.Medical => "Healing",
            RoomType.Trap => variant == 1 ? "Stun" : "Crew Dmg",
            RoomType.Radar => "Detection",
            RoomType.Stealth => "Cloak",
            RoomType.Training => "Training Lvl",
            RoomType.Recycling => "DNA Capacity",
            RoomType.AntiTeleport when variant == 1 => "Stun",
            RoomType.Booster => "Reload Boost",
            RoomType.Debuffer => "Reduce Movement",
            _ => "Capacity",
        }),
    };

    public string GetRangeTitleText() => Lookups.Current.Translate(RoomType switch
    {
        RoomType.Shield => "Overcharge",
        RoomType.Teleport => "Max Load",
        RoomType.Carrier or RoomType.Android => "Deploy Limit",
        RoomType.AntiCraft => "Max Range",
        RoomType.Printer => "Max Production",
        _ => "Range",
    });

    /// <summary>
    /// Only Teleport and Printer have a special lower end to match GetRangeTitleText; a Carrier has
    /// "Deploy Limit" there but plain "Min Range" here.
    /// </summary>
    public string GetMinRangeTitleText() => Lookups.Current.Translate(RoomType switch
    {
        RoomType.Teleport => "Min Load",
        RoomType.Printer => "Min Production",
        _ => "Min Range",
    });

    public string GetEnhancementTypeTitleText() => Lookups.Current.Translate(RoomType == RoomType.Wall ? "Enhance Type" : "Support Stat");

    public string GetManCapacityTitleText() => Lookups.Current.Translate(RoomType switch
    {
        RoomType.Engine => "Evasion Regen",
        RoomType.Shield => "Restore",
        RoomType.Wall => "Enhance Value",
        RoomType.Council => "Max Donations",
        RoomType.Recycling => "Max Blend",
        _ => "Man. Capacity",
    });

    public string GetManRateTitleText() => Lookups.Current.Translate(RoomType == RoomType.Recycling ? "Harvest" : "Man. Rate");

    /// <summary>
    /// None gives a currency's name, not an empty text, so a caller that wants nothing shown must
    /// check ManufactureType itself.
    /// </summary>
    public string GetManufactureTypeText() => Lookups.Current.Translate(ManufactureType switch
    {
        ItemType.None => "Ridudiv",
        ItemType.Equipment => "Item",
        _ => ManufactureType.ToString(),
    });
}
