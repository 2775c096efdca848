using System.Collections.Frozen;
using System.Globalization;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Expressions;
using Orvane.Model.Shared.Enums;
using Kind = Orvane.Model.Shared.Enums.RequirementConditionType;

namespace Orvane.Model.Rules.Requirements;

/// <summary>The words of requirements, and what each counts.</summary>
internal static class RequirementWords
{
    /// <summary>The types by their words, and what is counted where the type alone doesn't say it.</summary>
    private static readonly FrozenDictionary<string, (Kind Type, int? Argument)> words = new Dictionary<string, (Kind, int?)>
    {
        ["isvip"] = (Kind.Membership, null),
        ["originalraceid"] = (Kind.Faction, null),
        ["ridudiv"] = (Kind.Ridudiv, null),
        ["shiplevel"] = (Kind.ShipLevel, null),
        ["purchaserewardpoints"] = (Kind.Doves, null),
        ["trophy"] = (Kind.Trophies, null),
        ["gas"] = (Kind.Item, OvResourceGroup.GasItemDesignId),
        ["mineral"] = (Kind.Item, OvResourceGroup.MineralItemDesignId),
        ["mineralcapacity"] = (Kind.Capacity, (int)ItemType.Mineral),
        ["gascapacity"] = (Kind.Capacity, (int)ItemType.Gas),
        ["alliancequalifydivisiondesignid"] = (Kind.Division, null),
        ["usertype"] = (Kind.UserType, null),
        ["secondssincelastpurchase"] = (Kind.LastPurchase, null),
    }.ToFrozenDictionary();

    /// <summary>Words with a number, as in "item:48".</summary>
    private static readonly FrozenDictionary<string, Kind> terms = new Dictionary<string, Kind>
    {
        ["item"] = Kind.Item,
        ["room"] = Kind.Room,
        ["allrooms"] = Kind.AllRooms,
        ["allcharacters"] = Kind.AllCharacters,
        ["allitems"] = Kind.AllItems,
        ["mission"] = Kind.Mission,
        ["event"] = Kind.Event,
        ["system"] = Kind.SystemExploration,
        ["research"] = Kind.Research,
        ["marker"] = Kind.Marker,
        ["character"] = Kind.Character,
        ["promotion"] = Kind.Promotion,
        ["situation"] = Kind.Situation,
        ["charactersoflevel"] = Kind.CharactersOfLevel,
        ["allcharactersoflevel"] = Kind.AllCharactersOfLevel,
        ["charactersofrarity"] = Kind.CharactersOfRarity,
        ["allcharactersofrarity"] = Kind.AllCharactersOfRarity,
        ["skin"] = Kind.Skin,
        // Nobody has it so far.
        ["vipseasonpass"] = Kind.Unknown,
    }.ToFrozenDictionary();

    /// <summary>Null for a word that counts nothing.</summary>
    public static (Kind Type, int? Argument)? Find(string word)
    {
        if (words.TryGetValue(word, out (Kind Type, int? Argument) found)) return found;
        if (word.Split(':', 2) is not [var term, var number] || !terms.TryGetValue(term, out Kind type)) return null;
        return int.TryParse(number, CultureInfo.InvariantCulture, out int argument)
            ? (type, argument) : throw new ParseException($"\"{word}\" has no number.");
    }

    /// <summary>True for what one has or hasn't: "mission:7" asks for a mission that was completed.</summary>
    public static bool IsOwnedOrNot(Kind type) =>
        type is Kind.Mission or Kind.Event or Kind.Research or Kind.Promotion or Kind.Situation or Kind.Skin;
}
