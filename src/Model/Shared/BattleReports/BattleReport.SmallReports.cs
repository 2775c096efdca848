/*
 * Holds the counters for modules, crafts, missiles and items that a ship's report keeps in its
 * maps. The one-letter names are unique only within a class, and a changed letter changes the
 * JSON. BattleStatistics reads modules and crafts through their interfaces, while missile and item
 * reports have none.
 */
using System.Text.Json.Serialization;
using Orvane.Model.Designs.Items;
using Orvane.Model.Shared.Enums;
using Key = System.Text.Json.Serialization.JsonPropertyNameAttribute;

namespace Orvane.Model.Shared.BattleReports;

public sealed partial class BattleReport
{
    public sealed partial class ShipReport
    {
        public sealed class ModuleReport : IModuleReport
        {
            /// <summary>
            /// Starts false and is what ModulesDestroyed counts.
            /// </summary>
            [Key("a")] public bool isDestroyed { get; set; }
            [Key("b")] public double damageHp { get; set; }
            [Key("c")] public int itemId { get; set; }
            [Key("d")] public int itemDesignId { get; set; }
            [Key("e")] public int roomId { get; set; }
        }

        public sealed class CraftReport : ICraftReport
        {
            /// <summary>
            /// Stays out of the JSON, so a report that is read back has an empty name here.
            /// </summary>
            [JsonIgnore] public string craftName { get; set; } = "";
            [Key("a")] public double damageHp { get; set; }
            [Key("b")] public bool isDestroyed { get; set; }
            [Key("c")] public int attacks { get; set; }

            /// <summary>The room that launched it.</summary>
            [Key("d")] public int originalRoomId { get; set; }
        }

        public sealed class MissileReport
        {
            /// <summary>The room that fired it; 0 when <see cref="originalCraftId"/> did.</summary>
            [Key("a")] public int originalRoomId { get; set; }

            [Key("b")] public int originalCraftId { get; set; }
            /// <summary>
            /// This flag and the next two begin false, so a shot with none of them set has no
            /// result noted yet.
            /// </summary>
            [Key("c")] public bool hitTarget { get; set; }
            [Key("d")] public bool hitShield { get; set; }
            [Key("e")] public bool missed { get; set; }

            /// <summary>Hit points that it took from shield, rooms and hull.</summary>
            [JsonIgnore] public double dealtHp { get; set; }
        }

        public sealed class ItemReport
        {
            /// <summary>
            /// Private, so the JSON serializer passes over it; only itemDesignId is written.
            /// </summary>
            private Link<ItemDesign> design;

            [Key("a")] public int itemId { get; set; }
            [Key("b")] public int itemDesignId { get; set; }
            [Key("c")] public int quantityUsed { get; set; }
            /// <summary>
            /// The quantity when the entry was made; the used and deployed counts are kept beside
            /// it and don't lower it.
            /// </summary>
            [Key("d")] public int originalQuantity { get; set; }
            [Key("e")] public int quantityDeployed { get; set; }
            [Key("f")] public ItemType itemType { get; set; }
            [Key("g")] public ItemSubType itemSubType { get; set; }
            /// <summary>
            /// Looked up from itemDesignId on reading, so it follows a change of that id. Callers
            /// have to expect null.
            /// </summary>
            [JsonIgnore] public ItemDesign? ItemDesign => design.Get(itemDesignId);
        }
    }
}
