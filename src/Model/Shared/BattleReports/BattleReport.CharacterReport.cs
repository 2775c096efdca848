using System.Text.Json.Serialization;
using Orvane.Model.Shared.Enums;
using Key = System.Text.Json.Serialization.JsonPropertyNameAttribute;

namespace Orvane.Model.Shared.BattleReports;

public sealed partial class BattleReport
{
    public sealed partial class ShipReport
    {
        public sealed class CharacterReport : ICharacterReport
        {
            [JsonIgnore] public string characterName { get; set; } = "";
            [Key("a")] public int characterId { get; set; }
            [Key("b")] public int characterDesignId { get; set; }
            [Key("c")] public bool isDead { get; set; }

            /// <summary>How often the member has teleported to the other ship.</summary>
            [Key("d")] public int teleports { get; set; }

            [Key("e")] public double damageHp { get; set; }
            [Key("f")] public double healedHp { get; set; }

            /// <summary>Hit points that the member took from crew and rooms of the other ship.</summary>
            [JsonIgnore] public double dealtHp { get; set; }

            /// <summary>Hit points that the member gave back to rooms.</summary>
            [JsonIgnore] public double repairedHp { get; set; }

            [Key("g")] public int collectionDesignId { get; set; }

            /// <summary>Enough members of the collection were on the ship at the start.</summary>
            [Key("h")] public bool isInActiveCollection { get; set; }

            [Key("i")] public bool isAndroid { get; set; }

            /// <summary>The member had no room and took no part.</summary>
            [JsonIgnore] public bool isInReserve { get; set; }

            /// <summary>The ability was used at least once.</summary>
            [Key("j")] public bool abilityTriggered { get; set; }

            [Key("k")] public SpecialAbilityType specialAbilityType { get; set; }

            /// <summary>Always 0; the server expects it.</summary>
            [Key("l")] public int originalRoomId { get; set; }
        }
    }
}
