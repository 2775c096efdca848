using Orvane.LocalServer;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Data.Rules;

/// <summary>
/// Whether those aboard a ready ship have beds, ammunition that a room can launch, and orders that a room can follow. Captains of a fleet
/// need an Embassy, too.
/// </summary>
public static class AboardRules
{
    private static readonly (RoomFlags Flag, string Order)[] duties =
        [(RoomFlags.RequirePower, "SetPower"), (RoomFlags.RequireTarget, "Target"), (RoomFlags.RequireItem, "SetItem")];

    public static void Check(GameData data, Report report)
    {
        if (data["RoomDesigns"] is null || data["ShipDesigns"] is null) return;
        foreach (var ship in data.Rows("Ships")) CheckArms(data, ship, report);
        foreach (var captain in data.Rows("Captains").Where(captain => captain.Number("FleetId") != 0))
            if (data.Find("Ships", captain.Number("ShipId")) is { } flown && flown.Children.All(room =>
                data.Find("RoomDesigns", room.Number("RoomDesignId"))?["RoomType"] != "Council"))
                report.Error(captain, $"belongs to a fleet, and {flown["ShipName"]} has no Embassy");
        foreach (var ship in data.Rows("Ships").Where(ship => ship["ShipUse"] is "Starter" or "Opponent"))
        {
            var rooms = ship.Children.Select(room => (Row: room, Design: data.Find("RoomDesigns", room.Number("RoomDesignId"))))
                .Where(room => room.Design is not null).ToList();
            int level = data.Find("ShipDesigns", ship.Number("ShipDesignId"))?.Number("ShipLevel") ?? 0;
            CheckCrew(ship, [.. rooms.SelectMany(room => Pairs(room.Row["Crew"]))], Sum("Bedroom"), level, report);
            if (rooms.Any(room => room.Design!["RoomType"] == "Teleport")
                && !ship.Children.SelectMany(room => Pairs(room["Crew"])).Any(one => Boards(data, one.Item1)))
                report.Error(ship, "a teleporter, and nobody aboard who would board anything");
            CheckPower(ship, [.. rooms.Select(room => room.Design!)], report);
            CheckAmmunition(data, ship, [.. rooms.Select(room => room.Design!)], report);
            // A room has its first orders from the day on which it is built, whatever the ship can remember.
            int most = Math.Max(FirstOrders.Most, Sum("Command"));
            foreach (var (row, design) in rooms) CheckOrders(data, row, design!, most, report);

            int Sum(string type) => rooms.Where(room => room.Design!["RoomType"] == type).Sum(room => room.Design!.Number("Capacity"));
        }
    }

    /// <summary>A weapon that lacks one of its orders, or has nothing to launch, waits for the whole battle.</summary>
    private static void CheckArms(GameData data, Row ship, Report report)
    {
        foreach (var room in ship.Children)
        {
            if (data.Find("RoomDesigns", room.Number("RoomDesignId")) is not { } design) continue;
            RoomFlags flags = (RoomFlags)design.Number("Flags");
            if (!flags.HasFlag(RoomFlags.RequireTarget) && !flags.HasFlag(RoomFlags.RequireItem)) continue;
            bool hasAmmunition = Pairs(ship["Items"])
                .Any(item => data.Find("ItemDesigns", item.Item1)?["ItemType"] == design["ManufactureType"]);
            if (flags.HasFlag(RoomFlags.RequireItem) && design.Number("MissileDesignId") == 0 && !hasAmmunition)
                report.Error(room, $"a {design["RoomName"]} with nothing to launch");
            string?[] orders = [.. Pairs(room["AI"]).Select(line => data.Find("ActionTypes", line.Item2)?["ActionTypeCategory"])];
            foreach (var (flag, order) in duties)
                if (flags.HasFlag(flag) && !orders.Contains(order) && (flag != RoomFlags.RequireItem || hasAmmunition))
                    report.Error(room, $"a {design["RoomName"]} without an order of the kind {order}");
        }
    }

    private static void CheckCrew(Row ship, List<(int Design, int Level)> crew, int beds, int shipLevel, Report report)
    {
        // The captain sleeps too.
        if (crew.Count + 1 > beds) report.Error(ship, $"{crew.Count} people and a captain in {beds} beds");
        if (crew.Any(one => one.Level > shipLevel * CrewLevels.ForShipLevel)) report.Error(ship, $"crew above level {shipLevel * CrewLevels.ForShipLevel}");
        if (crew.DistinctBy(one => one.Design).Count() < crew.Count) report.Error(ship, "somebody is aboard twice");
    }

    private static bool Boards(GameData data, int person) => data.Rows("CharacterDesignActions").Any(line =>
        line.Number("CharacterDesignId") == person
        && data.Find("ActionTypes", line.Number("ActionTypeId"))?["ConditionTypeCategory"] == "EnemyShip");

    private static void CheckPower(Row ship, List<Row> rooms, Report report)
    {
        int made = rooms.Sum(room => room.Number("MaxPowerGenerated"));
        int weapons = rooms.Where(room => room["CategoryType"] == "Weapon").Sum(room => room.Number("MaxSystemPower"));
        if (weapons == 0) report.Error(ship, "no weapon");
        if (made < weapons) report.Error(ship, $"{made} power for weapons that take {weapons}");
    }

    private static void CheckAmmunition(GameData data, Row ship, List<Row> rooms, Report report)
    {
        foreach (var (id, quantity) in Pairs(ship["Items"]))
        {
            if (data.Find("ItemDesigns", id) is not { } item || item["ItemType"] is not ("Missile" or "Craft" or "Android")) continue;
            int places = rooms.Where(room => room["ManufactureType"] == item["ItemType"] && room.Number("ItemRank") == item.Number("Rank"))
                .Sum(room => room.Number("ManufactureCapacity"));
            if (quantity > places) report.Error(ship, $"{quantity} {item["ItemDesignName"]}, its rooms hold {places}");
        }
    }

    private static void CheckOrders(GameData data, Row room, Row design, int limit, Report report)
    {
        var lines = Pairs(room["AI"]).ToList();
        if (lines.Count > limit) report.Error(room, $"{lines.Count} orders, the ship allows {limit}");
        RoomFlags flags = (RoomFlags)design.Number("Flags");
        foreach (var (conditionId, actionId) in lines)
        {
            if (data.Find("ConditionTypes", conditionId) is not { } condition || data.Find("ActionTypes", actionId) is not { } action)
                continue;
            if (!((ConditionTypeAvailabilityMask)condition.Number("ConditionTypeAvailability"))
                .HasFlag(ConditionTypeAvailabilityMask.TargetRoom))
                report.Error(room, $"\"{condition["ConditionTypeName"]}\" is not for rooms");
            bool follows = action["ActionTypeCategory"] switch
            {
                "SetPower" => flags.HasFlag(RoomFlags.RequirePower),
                "Target" => flags.HasFlag(RoomFlags.RequireTarget) && action["ConditionTypeCategory"] != "YourShip",
                "SetItem" => flags.HasFlag(RoomFlags.RequireItem)
                    && (action["RoomType"] is "" or "None" || action["RoomType"] == design["RoomType"]),
                _ => false,
            };
            if (!follows) report.Error(room, $"a {design["RoomName"]} can't follow \"{action["ActionTypeName"]}\"");
        }
    }

    private static IEnumerable<(int, int)> Pairs(string text) => text.Split(',', StringSplitOptions.RemoveEmptyEntries)
        .Select(pair => pair.Split(':')).Where(pair => pair.Length == 2)
        .Select(pair => (int.TryParse(pair[0], out int first) ? first : 0, int.TryParse(pair[1], out int second) ? second : 0));
}
