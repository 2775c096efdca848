using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Records.Crew;

/// <summary>A crew member of the player's own ship.</summary>
[Wire("Character")]
public sealed partial class OvMainCharacter : OvCharacter
{
    [WireList("Items", "Item")] public ShipCollection<OvMainItem> OvMainItems { get; } = new();

    public override OvItem[] Items => OvMainItems.Array;
}
