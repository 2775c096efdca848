/*
 * Puts sums of quantities and kinds of map markers into words for the player. A sum is cut at its
 * operators, each piece goes through ParseRequirementData in the other half of this class, and its
 * type and number choose the name. Names of designs and all translations come from
 * Lookups.Current, which is asked anew at each call, so no text is kept here in a player's
 * language.
 */
using System.Globalization;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Galaxy;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Research;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Shared.Enums;
using Kind = Orvane.Model.Shared.Enums.RequirementConditionType;

namespace Orvane.Model.Rules.Requirements;

public static partial class ExpressionHelper
{
    private static readonly char[] operations = ['+', '-', '/', '*'];

    /// <summary>
    /// The place in this row is the number of the MarkerType, so the order must follow that enum.
    /// The first entry also serves numbers outside 0 to 6.
    /// </summary>
    private static readonly string[] markers =
    [
        "Unknown Markers", "Mission Objective Markers", "Combat Objective Markers", "Mining Markers", "NPC Ship Markers", "Casino Markers",
        "Merchant Markers",
    ];

    /// <summary>What is counted together in "gas+mineral+ridudiv", in words for the player.</summary>
    public static string GetMixedConditionFromString(string argument)
    {
        // Only the names survive the split: "gas-mineral" reads the same as "gas+mineral". Split
        // gives at least one piece, so the switch below needs no case for zero names.
        string[] names = [.. argument.Split(operations).Select(part => NameOf(part.Trim('(', ')', ' ')))];
        string list = names.Length switch
        {
            1 => names[0],
            2 => Translate("{0} and {1}", names[0], names[1]),
            _ => Translate("{0}, and {1}", string.Join(", ", names[..^1]), names[^1]),
        };
        return Translate("Combined {0}", list);
    }

    public static string GetMarkerName(MarkerType type) => Translate(markers.ElementAtOrDefault((int)type) ?? markers[0]);

    private static string NameOf(string part)
    {
        (Kind type, string argument, _, _) = ParseRequirementData(part);
        // The argument is digits here: operators and outer brackets are gone, so no piece is of
        // type Mixed, whose argument would be a text. An unreadable piece brings "0".
        int id = int.Parse(argument, CultureInfo.InvariantCulture);
        // A design that isn't found gives null, either through "?." or by failing its "when" and
        // reaching the last case, and ends as "Unknown Requirement".
        return type switch
        {
            Kind.Capacity => Translate("{0} Capacity", Translate(((ItemType)id).ToString())),
            Kind.Item or Kind.AllItems => Find<ItemDesign>(id)?.ItemDesignName,
            Kind.Room or Kind.AllRooms => Find<RoomDesign>(id)?.RoomName,
            Kind.Character or Kind.AllCharacters => Find<CharacterDesign>(id)?.CharacterDesignName,
            Kind.CharactersOfLevel or Kind.AllCharactersOfLevel => Translate("Crews of Level"),
            Kind.Trophies => Translate("Trophies"),
            Kind.Membership => Translate("Membership Subscription"),
            Kind.Faction => Translate("Faction"),
            Kind.Ridudiv => Translate("Ridudiv"),
            Kind.ShipLevel => Translate("Ship Level"),
            Kind.Doves => Translate("Reward Points"),
            Kind.Mission when Find<MissionDesign>(id) is { } design => Translate("\"{0}\" Mission Completion", design.MissionTitle),
            Kind.Event => Translate("Mission Event Completion"),
            Kind.SystemExploration when Find<StarSystemDesign>(id) is { } design =>
                Translate("{0} Exploration", design.StarSystemTitle),
            Kind.Skin => Translate("Unlocked Skin"),
            Kind.Research when Find<ResearchDesign>(id) is { } design => Translate("{0} Research", design.ResearchName),
            Kind.Marker => GetMarkerName((MarkerType)id),
            _ => null,
        } ?? Translate("Unknown Requirement");
    }

    private static T? Find<T>(int id) where T : OvObject, new() => Lookups.Current.Find<T>(id);

    private static string Translate(string key) => Lookups.Current.Translate(key);
    private static string Translate(string key, params object?[] values) => Lookups.Current.Translate(key, values);
}
