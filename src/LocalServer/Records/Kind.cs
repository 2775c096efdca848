using System.Collections.Concurrent;
using System.Collections.Frozen;
using System.Globalization;
using System.Reflection;
using Orvane.Model.Designs;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.League;
using Orvane.Model.Records.League.Brawl;
using Orvane.Model.Records.League.Shop;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;

namespace Orvane.LocalServer;

/// <summary>How records of a class are filed: under the name of their element, each by its own id.</summary>
internal sealed class Kind
{
    private static readonly ConcurrentDictionary<Type, Kind> known = new();
    private static readonly FrozenSet<string> tables = DesignTableCatalog.Tables.Select(table => table.Table).ToFrozenSet();

    /// <summary>
    /// Tables that the server hands out to nobody. A new one stands here, so that it isn't looked for among what players own.
    /// </summary>
    private static readonly Type[] ownTables =
    [
        typeof(Arena), typeof(Captain), typeof(ChatLine), typeof(ChinaCharacterCompositeDesign), typeof(ChinaLeagueBrawlData),
        typeof(ChinaLeagueData), typeof(ChinaLeagueShopInfoDesign), typeof(Fleet), typeof(GiftRule), typeof(LeagueGrade),
        typeof(LeagueStage), typeof(LimitedOffer), typeof(LiveEvent), typeof(LiveOffer), typeof(OwnSetting), typeof(ReadyShip),
        typeof(Rebate), typeof(Setting), typeof(SphereLevel), typeof(StarElement), typeof(StarReward), typeof(StoreSale),
        typeof(SupplyDay), typeof(WheelPrize),
    ];

    /// <summary>These records have several forms. The server holds the one that a player's own ship is made of.</summary>
    private static readonly Type[] own = [typeof(OvMainRoom), typeof(OvMainCharacter), typeof(OvMainItem)];

    /// <summary>The ends of names of what can be counted or spent, and of which nobody can have less than nothing.</summary>
    private static readonly string[] amounts = ["Quantity", "Credits", "Points", "Price", "Amount", "Donation", "CapacityUsed"];

    /// <summary>
    /// Records that are looked up by a field, whoever owns them: a
    /// fleet's tasks by the fleet. There is one such field for a kind.
    /// </summary>
    private static readonly Dictionary<Type, string> marked = new()
    {
        [typeof(AllianceTask)] = nameof(AllianceTask.AllianceId),
        [typeof(ArenaStay)] = nameof(ArenaStay.Season),
        [typeof(Campaign)] = nameof(Campaign.Season),
        [typeof(ChannelAccount)] = nameof(ChannelAccount.TokenId),
        [typeof(OvAlliance)] = nameof(OvAlliance.AllianceShipUserId),
        [typeof(OvMessage)] = nameof(OvMessage.ChannelId),
    };

    private readonly (PropertyInfo Property, double Lowest)[] numbers;
    private readonly PropertyInfo? mark;
    private readonly PropertyInfo id;
    private readonly Func<string, OvObject?> read;
    private readonly Type held;

    private Kind(Type type)
    {
        held = own.FirstOrDefault(type.IsAssignableFrom) ?? type;
        Name = OvObject.ElementOf(held);
        IsTable = tables.Contains(Name + "s") || ownTables.Contains(held);
        IsAboard = held == typeof(OvShip) || held == typeof(Untaught) || own.Contains(held);
        id = held.GetProperties()
            .FirstOrDefault(property =>
                property.GetCustomAttribute<WireAttribute>() is { } mark && (mark.Name ?? property.Name) == Name + "Id")
            ?? held.GetProperty("Id")
            ?? throw new InvalidOperationException($"{held.Name} can't be kept: it needs a property {Name}Id with [Wire], as all that is kept or sent.");
        mark = marked.TryGetValue(held, out string? field) ? held.GetProperty(field) : null;
        object blank = Activator.CreateInstance(held)!;
        numbers = [.. held.GetProperties()
            .Where(property => property is { CanRead: true, CanWrite: true } && property.IsDefined(typeof(WireAttribute))
                && (property.PropertyType == typeof(float) || property.PropertyType == typeof(double)
                    || property.PropertyType == typeof(int) && amounts.Any(end => property.Name.EndsWith(end, StringComparison.Ordinal))))
            .Select(property => (property, LowestOf(property, blank)))];
        read = typeof(OvObject).GetMethod(nameof(OvObject.Deserialize))!.MakeGenericMethod(held).CreateDelegate<Func<string, OvObject?>>();
    }

    public string Name { get; }

    /// <summary>Records of this kind are rows of the game's tables, not what players own.</summary>
    public bool IsTable { get; }

    /// <summary>Records of this kind belong to a ship, of which a player may have several.</summary>
    public bool IsAboard { get; }

    /// <summary>Whatever lies in the model travels to its owner. What only the server remembers has its class here.</summary>
    public bool IsKnownToGames => held.Assembly == typeof(OvObject).Assembly;

    /// <summary>All whose records are marked.</summary>
    public static IEnumerable<Kind> Marked => marked.Keys.Select(Of);

    public string? MarkField => mark?.Name;

    public static Kind Of(Type type) => known.GetOrAdd(type, static type => new(type));

    /// <summary>The kind of a record that is to be kept; fails for a form that the server doesn't hold.</summary>
    public static Kind Of(OvObject record)
    {
        Kind kind = Of(record.GetType());
        return kind.held == record.GetType()
            ? kind : throw new InvalidOperationException($"{kind.Name} is kept as {kind.held.Name}, not as {record.GetType().Name}.");
    }

    /// <summary>What can't be kept of it: an amount below 0, or a number that is none. Null when all is well.</summary>
    public string? FaultOf(OvObject record)
    {
        foreach ((PropertyInfo number, double lowest) in numbers)
        {
            double value = Convert.ToDouble(number.GetValue(record), CultureInfo.InvariantCulture);
            if (!double.IsFinite(value) || value < lowest) return $"Its {number.Name} is {value}.";
        }
        return null;
    }

    /// <summary>Some records begin with -1 for an amount that they don't tell.</summary>
    private static double LowestOf(PropertyInfo number, object blank) =>
        number.PropertyType == typeof(int) ? Math.Min(0, (int)number.GetValue(blank)!) : double.NegativeInfinity;

    /// <summary>Null when the text can't be read; then the fault tells why.</summary>
    public OvObject? TryRead(string text, out string fault)
    {
        fault = "";
        try
        {
            return read(text) ?? throw new WireException("It is empty.");
        }
        catch (WireException error)
        {
            fault = error.Message;
            return null;
        }
    }

    /// <summary>The value by which the record is looked up; null where nobody does that.</summary>
    public object? MarkOf(OvObject record) => mark?.GetValue(record);

    public long IdOf(OvObject record) => Convert.ToInt64(id.GetValue(record), CultureInfo.InvariantCulture);

    public void SetId(OvObject record, long value) =>
        id.SetValue(record, Convert.ChangeType(value, id.PropertyType, CultureInfo.InvariantCulture));
}
