using System.Text.Json.Serialization;
using Key = System.Text.Json.Serialization.JsonPropertyNameAttribute;

namespace Orvane.Model.Shared.BattleReports;

public sealed partial class BattleReport
{
    /// <summary>One ship's side of the battle. The maps go by the id of what they count.</summary>
    public sealed partial class ShipReport : IShipReport
    {
        [Key("a")] public Dictionary<int, RoomReport> roomReports { get; set; } = [];

        /// <summary>Androids included.</summary>
        [Key("b")] public Dictionary<int, CharacterReport> characterReports { get; set; } = [];

        /// <summary>The reports of modules, by the room's id and the module's place in it: "12-0".</summary>
        [Key("c")] public Dictionary<string, ModuleReport> moduleReports { get; set; } = [];

        [Key("d")] public Dictionary<int, CraftReport> craftReports { get; set; } = [];
        [Key("e")] public Dictionary<int, ItemReport> itemReports { get; set; } = [];
        [JsonIgnore] public string shipName { get; set; } = "";
        [Key("f")] public int shipId { get; set; }
        [Key("g")] public int shipDesignId { get; set; }
        [Key("h")] public double shieldDamage { get; set; }
        [Key("i")] public double hullDamage { get; set; }
        [Key("j")] public double currentShipHp { get; set; }
        [Key("k")] public double maxShipHp { get; set; }
        [Key("l")] public int totalStartingCrews { get; set; }

        /// <summary>Missiles aimed at this ship that missed it.</summary>
        [Key("m")] public int missileDodges { get; set; }

        [Key("n")] public int manualCommandCount { get; set; }
        [Key("o")] public int cloakCount { get; set; }

        /// <summary>Missiles and shots that this ship fired.</summary>
        [Key("p")] public Dictionary<int, MissileReport> missileReports { get; set; } = [];

        /// <summary>What the station that supports this ship has done to the other's rooms and hull.</summary>
        [JsonIgnore] public double stationDealtHp { get; set; }

        /// <summary>What was left of the hull when its captain tried to flee in vain.</summary>
        [JsonIgnore] public double escapeHp { get; set; }

        /// <summary>Its captain has given a room power or taken some: from then on orders only wake rooms that have had none.</summary>
        [JsonIgnore] public bool hasMovedPower { get; set; }

        IEnumerable<IRoomReport> IShipReport.Rooms => roomReports.Values;
        IEnumerable<ICharacterReport> IShipReport.Characters => characterReports.Values;
        IEnumerable<IModuleReport> IShipReport.Modules => moduleReports.Values;
        IEnumerable<ICraftReport> IShipReport.Crafts => craftReports.Values;
    }
}
