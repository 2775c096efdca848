using System.Collections.Frozen;
using System.Globalization;
using System.Text.Json.Serialization;
using Orvane.Model.Records.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Rewards;

/// <summary>
/// One entry of a reward, a cost or a content: so much of this. It travels as
/// a short text such as "gas:100", "item:57x3" or "item:57(Attack,12.5)x3".
/// </summary>
public sealed class OvResourceGroup
{
    /// <summary>The items that gas and minerals are.</summary>
    public const int GasItemDesignId = 2, MineralItemDesignId = 3;

    private static readonly FrozenDictionary<CurrencyType, string> keywords = new Dictionary<CurrencyType, string>
    {
        [CurrencyType.Gas] = "gas",
        [CurrencyType.Mineral] = "mineral",
        [CurrencyType.Ridudiv] = "ridudiv",
        [CurrencyType.Item] = "item",
        [CurrencyType.Supply] = "supply",
        [CurrencyType.Character] = "character",
        [CurrencyType.Room] = "room",
        [CurrencyType.Points] = "points",
        [CurrencyType.Score] = "score",
        [CurrencyType.Research] = "research",
        [CurrencyType.AI] = "ai",
        [CurrencyType.CharacterId] = "characterId",
        [CurrencyType.RoomId] = "roomId",
        [CurrencyType.XP] = "xp",
        [CurrencyType.PurchasePoints] = "purchasePoints",
        [CurrencyType.Situation] = "situation",
        [CurrencyType.PassPoints] = "passpoints",
        [CurrencyType.Skin] = "skin",
    }.ToFrozenDictionary();

    private static readonly FrozenDictionary<string, CurrencyType> types =
        keywords.ToFrozenDictionary(entry => entry.Value, entry => entry.Key);

    /// <summary>Keywords whose lone number is an id; all others' is an amount.</summary>
    private static readonly string[] named = ["skin", "room", "research", "roomId", "character", "item", "characterId"];

    public OvResourceGroup() { }

    public OvResourceGroup(OvResourceGroup other)
    {
        resourceType = other.resourceType;
        resourceId = other.resourceId;
        quantity = other.quantity;
        databaseId = other.databaseId;
        enhancementString = other.enhancementString;
        enhancementValue = other.enhancementValue;
        rewardString = other.rewardString;
        resourceTypeString = other.resourceTypeString;
        ovItem = other.ovItem;
    }

    /// <param name="resourceId">For what is more than an amount: the design of the thing, the room or the crew.</param>
    public OvResourceGroup(CurrencyType resourceType, int quantity, int resourceId = 0)
    {
        this.resourceType = resourceType;
        this.quantity = quantity;
        this.resourceId = resourceId;
    }

    public CurrencyType resourceType { get; set; }

    /// <summary>What it is: a design's id, or that of a crew member, a room, a skin set.</summary>
    public int resourceId { get; set; }

    public int quantity { get; set; }

    /// <summary>The very record that the entry stands for, when it was made from one.</summary>
    public int databaseId { get; set; }

    /// <summary>The name of an item's own enhancement; empty without one.</summary>
    public string enhancementString { get; set; } = "";

    public double enhancementValue { get; set; }

    /// <summary>The entry as it was read, and its keyword.</summary>
    public string rewardString { get; set; } = "";

    public string resourceTypeString { get; set; } = "";

    /// <summary>The item that the entry itself carries, which nobody needs to have yet.</summary>
    public OvItem? ovItem { get; set; }

    /// <summary>The same, or else the stack of the player's ship.</summary>
    [JsonIgnore] public OvItem? OvItem => ovItem ?? resourceType switch
    {
        CurrencyType.Mineral => Lookups.Current.PlayerShip?.MineralOvItem,
        CurrencyType.Gas => Lookups.Current.PlayerShip?.GasOvItem,
        _ => Lookups.Current.PlayerShip?.GetItemByItemDesignId(resourceId),
    };

    /// <summary>A keyword that nobody knows is an item's.</summary>
    public static CurrencyType RewardItemTypeStringToEnum(string itemType) => types.GetValueOrDefault(itemType, CurrencyType.Item);

    /// <summary>The entries of a list. Those of quantity 0 count only where places matter.</summary>
    public static OvResourceGroup[] ParseRewardStrings(string? text, bool includeZero = false, char separator = '|')
    {
        if (string.IsNullOrWhiteSpace(text)) return [];
        OvResourceGroup[] entries = Array.ConvertAll(text.Split(separator), Parsed);
        return includeZero ? entries : Array.FindAll(entries, static entry => entry.quantity != 0);
    }

    /// <summary>The same for a <see cref="Parsed{T}"/>.</summary>
    public static OvResourceGroup[] ParseAll(string text) => ParseRewardStrings(text);

    public static List<OvResourceGroup> ParseList(string text) => [.. ParseRewardStrings(text)];

    /// <summary>The list that <see cref="ParseRewardStrings"/> reads.</summary>
    public static string Write(IEnumerable<OvResourceGroup> entries) =>
        string.Join('|',
            entries.Select(static entry => entry.ConvertCurrencyTypeToStringFormat(returnTypeString: true, showQuantity: true)));

    /// <summary>One list of several, in which the same things stand once. People and rooms are given one by one.</summary>
    public static string Sum(IEnumerable<string> lists) =>
        Write(lists.SelectMany(ParseAll)
            .GroupBy(static entry => (entry.resourceType, entry.resourceId, entry.enhancementString, entry.enhancementValue,
                Single: entry.resourceType is CurrencyType.Character or CurrencyType.Room ? entry : null))
            .Select(static same => new OvResourceGroup(same.First()) { quantity = same.Sum(static entry => entry.quantity) }));

    /// <summary>Reads one entry. A number that can't be read is 0.</summary>
    public void ParseRewardString(string parsedRewardString)
    {
        string[] parts = parsedRewardString.Split(':');
        rewardString = parsedRewardString;
        resourceTypeString = parts[0];
        resourceType = RewardItemTypeStringToEnum(resourceTypeString);
        resourceId =
            resourceType switch { CurrencyType.Gas => GasItemDesignId, CurrencyType.Mineral => MineralItemDesignId, _ => resourceId };

        string value = parts[^1];
        if (value.Split('(', 2) is [var enhancedId, var rest])
        {
            string[] enhancement = rest.Split(')')[0].Split(',');
            enhancementString = enhancement[0];
            enhancementValue = double.TryParse(enhancement[^1], CultureInfo.InvariantCulture, out double number) ? number : 0;
            resourceId = enhancedId.ToNumber();
            quantity = value.Split('x')[^1].ToNumber();
        }
        else if (value.Split('x') is [var id, .., var times])
        {
            resourceId = id.ToNumber();
            quantity = times.ToNumber();
        }
        else if (named.Contains(resourceTypeString))
        {
            resourceId = value.ToNumber();
            quantity = 1;
        }
        else quantity = value.ToNumber();
    }

    /// <summary>The entry as a text that <see cref="ParseRewardString"/> reads; empty for a type that has no keyword.</summary>
    public string ConvertCurrencyTypeToStringFormat(bool returnTypeString, bool showQuantity)
    {
        string prefix = "";
        if (returnTypeString)
        {
            if (!keywords.TryGetValue(resourceType, out string? keyword)) return "";
            prefix = keyword + ":";
        }

        bool isEnhanced = !string.IsNullOrWhiteSpace(enhancementString);
        if (!isEnhanced && resourceId == 0) return prefix + quantity;

        string enhancement = isEnhanced ? string.Create(CultureInfo.InvariantCulture, $"({enhancementString},{enhancementValue})") : "";
        return prefix + resourceId + enhancement + (showQuantity ? "x" + quantity : "");
    }

    private static OvResourceGroup Parsed(string text)
    {
        OvResourceGroup entry = new();
        entry.ParseRewardString(text);
        return entry;
    }
}
