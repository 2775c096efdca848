/*
 * Holds what two ships did in one battle and offers it both as concrete reports and as the
 * interfaces that IShipReport hands out. ReportForContext chooses a ship by its role,
 * GetShipReport and ReportOf by its id, and the getters for rooms, characters and crafts go
 * through ReportOf to a dictionary. The one-letter keys are the JSON names and start again at "a"
 * in every nested class. A property can thus be renamed freely, but a changed letter makes
 * existing uploads unreadable for that value.
 */
using Key = System.Text.Json.Serialization.JsonPropertyNameAttribute;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared.BattleReports;

/// <summary>
/// The earlier form of a <see cref="BattleReport"/>: the same names
/// mean the same, but it counts less. Some uploads still carry it.
/// </summary>
public sealed class OldBattleReport : BattleStatistics
{
    /// <summary>
    /// Both reports start out empty with shipId 0, so lookups on a new object meet empty
    /// dictionaries instead of null.
    /// </summary>
    [Key("a")] public ShipReport attackingShipReport { get; set; } = new();
    [Key("b")] public ShipReport defendingShipReport { get; set; } = new();

    /// <summary>
    /// Any context other than AttackingShip gives the defender.
    /// </summary>
    public override ShipReport ReportForContext(ReportContext context) =>
        context == ReportContext.AttackingShip ? attackingShipReport : defendingShipReport;

    public sealed class ShipReport : IShipReport
    {
        /// <summary>
        /// Has no Key, so its JSON name follows from the property name and the serializer's
        /// options.
        /// </summary>
        public int shipId { get; set; }
        /// <summary>
        /// Keyed by room id; the room's own report doesn't repeat the id.
        /// </summary>
        [Key("a")] public Dictionary<int, RoomReport> roomReports { get; set; } = [];
        [Key("b")] public Dictionary<int, CharacterReport> characterReports { get; set; } = [];
        /// <summary>
        /// Keyed by text, unlike the int ids of the other three dictionaries.
        /// </summary>
        [Key("c")] public Dictionary<string, ModuleReport> moduleReports { get; set; } = [];
        [Key("d")] public Dictionary<int, CraftReport> craftReports { get; set; } = [];
        [Key("e")] public int cloakCount { get; set; }
        [Key("f")] public double shieldDamage { get; set; }
        [Key("g")] public double hullDamage { get; set; }
        [Key("h")] public double currentShipHp { get; set; }
        [Key("i")] public double maxShipHp { get; set; }
        [Key("j")] public int totalStartingCrews { get; set; }
        [Key("k")] public int missileDodges { get; set; }
        [Key("l")] public int manualCommandCount { get; set; }

        /// <summary>
        /// Explicit members show up through IShipReport alone, which keeps them out of the JSON.
        /// They hand out the values without their ids.
        /// </summary>
        IEnumerable<IRoomReport> IShipReport.Rooms => roomReports.Values;
        IEnumerable<ICharacterReport> IShipReport.Characters => characterReports.Values;
        IEnumerable<IModuleReport> IShipReport.Modules => moduleReports.Values;
        IEnumerable<ICraftReport> IShipReport.Crafts => craftReports.Values;

        public sealed class RoomReport : IRoomReport
        {
            [Key("a")] public int roomType { get; set; }
            [Key("b")] public int roomCategory { get; set; }
            [Key("c")] public double damageHp { get; set; }
            [Key("d")] public double repairedHp { get; set; }
            [Key("e")] public bool isDestroyed { get; set; }
            [Key("f")] public int empDuration { get; set; }
            [Key("g")] public int missilesUsed { get; set; }
            [Key("h")] public int craftsUsed { get; set; }
            [Key("i")] public int androidsUsed { get; set; }
            [Key("j")] public int activations { get; set; }
        }

        public sealed class CharacterReport : ICharacterReport
        {
            [Key("a")] public bool isDead { get; set; }
            [Key("b")] public int teleports { get; set; }
            [Key("c")] public double damageHp { get; set; }
            [Key("d")] public double healedHp { get; set; }
            [Key("e")] public int collectionDesignId { get; set; }
            [Key("f")] public bool isInActiveCollection { get; set; }
            [Key("g")] public SpecialAbilityType specialAbilityType { get; set; }
            [Key("h")] public bool abilityTriggered { get; set; }
            [Key("i")] public bool isAndroid { get; set; }
        }

        public sealed class ModuleReport : IModuleReport
        {
            [Key("a")] public bool isDestroyed { get; set; }
            [Key("b")] public double damageHp { get; set; }
        }

        public sealed class CraftReport : ICraftReport
        {
            [Key("a")] public double damageHp { get; set; }
            [Key("b")] public bool isDestroyed { get; set; }
            [Key("c")] public int attacks { get; set; }
        }
    }

    /// <summary>
    /// Null when neither ship has the id, which ReportOf can't tell. The attacker is tested first
    /// and wins when both ids are equal.
    /// </summary>
    public ShipReport? GetShipReport(int shipId) => attackingShipReport.shipId == shipId ? attackingShipReport
        : defendingShipReport.shipId == shipId ? defendingShipReport : null;

    /// <summary>
    /// Null means that the ship has no such room. With ships 5 and 8, id 8 leads to the defender's
    /// rooms.
    /// </summary>
    public ShipReport.RoomReport? GetRoomReport(int shipId, int roomId) => ReportOf(shipId).roomReports.GetValueOrDefault(roomId);
    public ShipReport.CharacterReport? GetCharacterReport(int shipId, int characterId) =>
        ReportOf(shipId).characterReports.GetValueOrDefault(characterId);
    public ShipReport.CraftReport? GetCraftReport(int shipId, int craftId) => ReportOf(shipId).craftReports.GetValueOrDefault(craftId);

    /// <summary>
    /// Never looks at the defender's id: whatever isn't the attacker counts as the defender. Pass
    /// the id of one of the two ships, or ask GetShipReport first.
    /// </summary>
    private ShipReport ReportOf(int shipId) => attackingShipReport.shipId == shipId ? attackingShipReport : defendingShipReport;
}
