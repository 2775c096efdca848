using System.Text.Json.Serialization;
using Key = System.Text.Json.Serialization.JsonPropertyNameAttribute;

namespace Orvane.Model.Shared.BattleReports;

public sealed partial class BattleReport
{
    public sealed partial class ShipReport
    {
        public sealed class RoomReport : IRoomReport
        {
            [JsonIgnore] public string roomName { get; set; } = "";
            [Key("a")] public int roomId { get; set; }
            [Key("b")] public int roomDesignId { get; set; }

            /// <summary>The number of the room's type; the next is its category's.</summary>
            [Key("c")] public int roomType { get; set; }

            [Key("d")] public int roomCategory { get; set; }
            [Key("e")] public double damageHp { get; set; }
            [Key("f")] public double repairedHp { get; set; }

            /// <summary>The room was destroyed at least once.</summary>
            [Key("g")] public bool isDestroyed { get; set; }

            [Key("h")] public int empDuration { get; set; }
            [Key("i")] public int missilesUsed { get; set; }

            /// <summary>Crafts from this room that died, as with the androids.</summary>
            [Key("j")] public int craftsUsed { get; set; }

            [Key("k")] public int androidsUsed { get; set; }
            [Key("l")] public int activations { get; set; }

            /// <summary>Charges that weapons and hacking rooms spent.</summary>
            [Key("m")] public int chargesUsed { get; set; }

            [Key("n")] public int originalCharges { get; set; }

            /// <summary>Ammunition that is neither missile nor craft nor android.</summary>
            [Key("o")] public int shotsFired { get; set; }

            [Key("p")] public int missilesDeployed { get; set; }
            [Key("q")] public int craftsDeployed { get; set; }
            [Key("r")] public int androidsDeployed { get; set; }

            /// <summary>It lay in the ship's store and took no part.</summary>
            [JsonIgnore] public bool isStored { get; set; }

            /// <summary>How long it was being built or upgraded.</summary>
            [JsonIgnore] public int restingFrames { get; set; }

            /// <summary>How long it was broken.</summary>
            [JsonIgnore] public int brokenFrames { get; set; }

            /// <summary>How long it had nothing to shoot or to work with.</summary>
            [JsonIgnore] public int emptyFrames { get; set; }

            /// <summary>How long it was whole and had no power.</summary>
            [JsonIgnore] public int unpoweredFrames { get; set; }

            /// <summary>Modules that were whole at the start.</summary>
            [JsonIgnore] public int startingModules { get; set; }

            [JsonIgnore] public int remainingModules { get; set; }
        }
    }
}
