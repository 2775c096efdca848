using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;

namespace Orvane.Model.Records.Ship;

/// <summary>The player's own ship, or one that is opened for a look in the same form.</summary>
[Wire("Ship")]
public sealed partial class OvMainShip : OvShip
{
    [WireList("Rooms", "Room")] public ShipCollection<OvMainRoom> OvMainRooms { get; } = new();
    [WireList("Characters", "Character")] public ShipCollection<OvMainCharacter> OvMainCharacters { get; } = new(OvCharacter.ByName);
    [WireList("Items", "Item")] public ShipCollection<OvMainItem> OvMainItems { get; } = new();

    public override OvRoom[] Rooms => OvMainRooms.Array;
    public override OvCharacter[] Characters => OvMainCharacters.Array;
    public override OvItem[] Items => OvMainItems.Array;
}
