using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;

namespace Orvane.Model.Records.Ship;

/// <summary>A ship inside a battle.</summary>
[Wire("Ship")]
public sealed partial class OvBattleShip : OvShip
{
    [WireList("Rooms", "Room")] public ShipCollection<OvBattleRoom> OvBattleRooms { get; } = new();
    [WireList("Characters", "Character")] public ShipCollection<OvBattleCharacter> OvBattleCharacters { get; } = new(OvCharacter.ByName);
    [WireList("Items", "Item")] public ShipCollection<OvBattleItem> OvBattleItems { get; } = new();

    public override OvRoom[] Rooms => OvBattleRooms.Array;
    public override OvCharacter[] Characters => OvBattleCharacters.Array;
    public override OvItem[] Items => OvBattleItems.Array;

    /// <summary>The power that the ship generates, as the battle counts it.</summary>
    public int totalPowerForShip { get; set; }
}
