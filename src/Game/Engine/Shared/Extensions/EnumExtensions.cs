/*
 * Turns enum values of the model into what the player sees: a color, a short label, an icon or a
 * readable name. Colors come from the presets of ColorHelper, while stats and abilities are looked
 * up in the two tables below, one by key and one by position. Some methods translate their result
 * and others return the English key, so a caller has to know which it gets before it translates.
 * The tables and the order of the presets must stay in step with the enums, because the lookups
 * rely on it.
 */
using System.Collections.Frozen;
using static Orvane.Game.Engine.Shared.Extensions.ColorHelper;

namespace Orvane.Game.Engine.Shared.Extensions;

/// <summary>How the game shows values of the model: their colors, names and icons.</summary>
public static class EnumExtensions
{
    /// <summary>
    /// The fallback for a rarity outside Common to Legendary, darker than the LightGray preset.
    /// </summary>
    private static readonly Color grey = new(0.3f, 0.3f, 0.3f);

    /// <summary>The labels of all stats. Every other kind is an ability.</summary>
    private static readonly FrozenDictionary<EnhancementType, (string Label, string Icon)> stats =
        new Dictionary<EnhancementType, (string, string)>
        {
            // The label is the text shown, and the icon is the middle of a sprite key. They can
            // differ, as with PLT and PILOT, so neither can be derived from the other. Each type
            // that IsStat accepts needs an entry, since the lookups index the table directly and a
            // missing key throws.
            [EnhancementType.Hp] = ("HP", "HP"), [EnhancementType.Attack] = ("ATK", "ATK"), [EnhancementType.Pilot] = ("PLT", "PILOT"),
            [EnhancementType.Repair] = ("RPR", "REPAIR"), [EnhancementType.Weapon] = ("WPN", "WEAPON"),
            [EnhancementType.Science] = ("SCI", "SCI"), [EnhancementType.Engine] = ("ENG", "ENGINE"),
            [EnhancementType.Stamina] = ("STA", "STA"), [EnhancementType.Ability] = ("ABL", "ABILITY"),
            [EnhancementType.FireResistance] = ("RST", "RST"),
        }.ToFrozenDictionary();

    /// <summary>The keys of the abilities' names, by their types.</summary>
    private static readonly string[] specialAbilityNames =
    [
        "None", "First Aid", "Healing Rain", "Rush Command", "System Hack", "Urgent Repair", "Ultra Dismantle", "Poison Gas",
        "Critical Attack", "Arson", "Teleport", "Cryo Blast", "Blaze Walk", "", "", "", "", "Phase Shift", "Stasis Shield",
        "Bloodlust", "Poison Gas", "Purification", "Kamikaze", "Gifted",
    ];

    /// <summary>
    /// Adds the rarity's number to the position of Common, which is 2: number 3 gives preset 5,
    /// Epic. The presets from Common to Legendary must therefore stay together and in the order of
    /// the rarities. The range check keeps other numbers from picking an unrelated preset.
    /// </summary>
    public static Color RarityColor(this Rarity rarity) =>
        rarity is >= Rarity.Common and <= Rarity.Legendary ? GetColor(ColorPresets.Common + (int)rarity) : grey;

    /// <summary>
    /// RankColor casts a plain ranking number to this enum, so values without a name arrive here
    /// too and end in white.
    /// </summary>
    public static Color MembershipColor(this AllianceMembership membership) => membership switch
    {
        AllianceMembership.Candidate => GetColor(ColorPresets.Common),
        AllianceMembership.Lieutenant => GetColor(ColorPresets.Unique),
        AllianceMembership.Major => GetColor(ColorPresets.Epic),
        AllianceMembership.Commander => GetColor(ColorPresets.Hero),
        AllianceMembership.ViceAdmiral => GetColor(ColorPresets.Special),
        AllianceMembership.FleetAdmiral => GetColor(ColorPresets.Legendary),
        _ => Color.White,
    };

    /// <summary>The value's name in three letters, translated.</summary>
    public static string ToShortString(this EnhancementType type) => (type.IsStat() ? stats[type].Label : "ABL").Translate();

    /// <summary>
    /// Pilot gives the key "Training_PILOT_icon"; what is no stat shares "Training_Unknown_icon".
    /// </summary>
    public static SpriteDesign? ToSpriteDesign(this EnhancementType type) =>
        SpriteManager.GetSpriteByKey($"Training_{(type.IsStat() ? stats[type].Icon : "Unknown")}_icon");

    /// <summary>
    /// The type's number is the position in the table, so 17 is "Phase Shift". Removing or
    /// inserting an entry would rename those after it, and a number beyond the last entry, 23,
    /// throws.
    /// </summary>
    public static string ToNameString(this SpecialAbilityType type) => specialAbilityNames[(int)type].Translate();

    /// <summary>The name of the kind of item, to be translated.</summary>
    public static string ToReadableString(this ItemSubType subType) => subType switch
    {
        ItemSubType.EquipmentHead => "Head Equipment",
        ItemSubType.EquipmentBody => "Chest Equipment",
        ItemSubType.EquipmentLeg => "Leg Equipment",
        ItemSubType.EquipmentWeapon => "Hand Equipment",
        ItemSubType.EquipmentAccessory => "Accessory",
        ItemSubType.EquipmentPet => "Pet",
        ItemSubType.Immunity => "Immunity",
        ItemSubType.Artifact => "Material",
        ItemSubType.Module => "Module",
        ItemSubType.Sticker => "Sticker",
        ItemSubType.ShipSkin => "Ship Wrap",
        ItemSubType.AIBook => "AI Chip",
        ItemSubType.BlueprintShip => "Ship Blueprint",
        ItemSubType.BlueprintRoom => "Room Blueprint",
        ItemSubType.Skin => "Skin",
        ItemSubType.GasPack or ItemSubType.MineralPack or ItemSubType.FillMineralStorage or ItemSubType.FillGasStorage
            or ItemSubType.BoostMineralPercentage or ItemSubType.BoostGasPercentage => "Resources",
        ItemSubType.Scratchy or ItemSubType.InstantPrize => "Prize",
        ItemSubType.None => "None",
        _ => Enum.IsDefined(subType) ? "Consumable" : "None",
    };

    /// <summary>The kind of what has no finer one, to be translated.</summary>
    public static string ToReadableString(this ItemType type) => type switch
    {
        ItemType.Missile or ItemType.Craft or ItemType.Android => $"{type}",
        ItemType.Mineral or ItemType.Gas => "Resources",
        ItemType.RewardCharacterFragments or ItemType.RewardItemFragments or ItemType.RewardOtherFragments => "Fragments",
        _ => "Token",
    };
}
