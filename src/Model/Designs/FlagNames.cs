/*
 * Replaces the flag names in a table's XML with the number that their bits make. ToNumbers walks
 * the rows, asks TypeOf which enumeration belongs to an attribute and writes the parsed value back
 * into the same tree. Attributes without an entry keep their text. A text that is already a number
 * parses too, so a second pass changes nothing.
 */
using System.Collections.Frozen;
using System.Xml.Linq;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs;

/// <summary>The tables name their flags, "AllowTrading, ChallengeReward"; what travels is the sum of the bits.</summary>
public static class FlagNames
{
    /// <summary>
    /// The element is part of the key because "Flags" means another enumeration in each element.
    /// Enumerations listed here must be based on int, or the unboxing cast in ToNumbers throws.
    /// </summary>
    private static readonly FrozenDictionary<(string Element, string Attribute), Type> types = new Dictionary<(string, string), Type>
    {
        [("ChallengeDesign", "Flags")] = typeof(ChallengeFlags),
        [("CharacterDesign", "EquipmentMask")] = typeof(ItemSubType),
        [("CharacterDesign", "Flags")] = typeof(CharacterDesignFlagType),
        [("CollectionDesign", "Flags")] = typeof(CollectionDesignFlag),
        [("ItemDesign", "Flags")] = typeof(ItemDesignFlagType),
        [("MissionDesign", "Flags")] = typeof(MissionDesignFlag),
        [("MissionEvent", "Flags")] = typeof(MissionEventFlag),
        [("PromotionDesign", "Flags")] = typeof(PromotionDesignFlag),
        [("ResearchDesign", "AvailabilityMask")] = typeof(AvailabilityUserType),
        [("RewardDesign", "Flags")] = typeof(UserStatus),
        [("RoomDesign", "Flags")] = typeof(RoomFlags),
        [("RoomDesignPurchase", "AvailabilityMask")] = typeof(AvailabilityUserType),
        [("RoomDesignSprite", "Flags")] = typeof(RoomDesignSpriteFlag),
        [("SituationDesign", "Flags")] = typeof(SituationDesignFlag),
        [("StarSystemMarkerGenerator", "MarkerFlags")] = typeof(MarkerFlag),
        [("TaskDesign", "Flags")] = typeof(TaskDesignFlagsType),
    }.ToFrozenDictionary();

    /// <summary>The enumeration whose members an attribute names; null where it names none.</summary>
    public static Type? TypeOf(string element, string attribute) => types.GetValueOrDefault((element, attribute));

    /// <exception cref="ArgumentException">A name isn't one of the enumeration's.</exception>
    public static void ToNumbers(XElement rows)
    {
        // The walk stays valid while the tree changes, since attributes only get new values and
        // none is added or removed.
        foreach (XElement row in rows.DescendantsAndSelf())
        {
            foreach (XAttribute attribute in row.Attributes())
            {
                string name = attribute.Name.LocalName;
                // An entry in the table isn't enough: its attribute must also end in Flags or
                // Mask. GenerationFlags passes the suffix test but has no entry, so it stays.
                // Enum.Parse joins comma-separated names, so bits 1 and 4 give "5"; it minds case
                // and throws on empty text.
                if ((name.EndsWith("Flags", StringComparison.Ordinal) || name.EndsWith("Mask", StringComparison.Ordinal))
                    && TypeOf(row.Name.LocalName, name) is { } type)
                    attribute.Value = $"{(int)Enum.Parse(type, attribute.Value)}";
            }
        }
    }
}
