using System.Globalization;

namespace Orvane.LocalServer;

/// <summary>A ship of the tables that could fly at once: a new captain's, an opponent's, one that waits in a mission.</summary>
[Wire("Ship")]
public sealed class ReadyShip : OvObject
{
    [Wire] public int ShipId { get; set; }
    [Wire] public string ShipUse { get; set; } = "";
    [Wire] public string ShipName { get; set; } = "";
    [Wire] public int ShipDesignId { get; set; }
    [Wire] public string CaptainName { get; set; } = "";
    [Wire] public int CaptainDesignId { get; set; }

    /// <summary>What the captain says before a fight.</summary>
    [Wire] public string Sentence { get; set; } = "";

    /// <summary>What is on board: pairs of item design and quantity. Gas and minerals are items too.</summary>
    [Wire] public string Items { get; set; } = "";

    [Wire] public int Ridudiv { get; set; }

    /// <summary>The hull of a station that stands behind this ship in a fight, and the long-range rooms that shoot from it.</summary>
    [Wire] public int StationShipDesignId { get; set; }

    [Wire] public List<int> StationRoomDesignIds { get; set; } = [];
    [WireList("Rooms", "Room")] public List<ReadyRoom> Rooms { get; } = [];

    /// <summary>What its texts list, such as "150:1,151:3".</summary>
    public static IEnumerable<(int, int)> Pairs(string text) =>
        text.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(pair => pair.Split(':'))
            .Select(pair => (int.Parse(pair[0], CultureInfo.InvariantCulture), int.Parse(pair[1], CultureInfo.InvariantCulture)));
}
