using Orvane.Model.Designs.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;

namespace Orvane.Model.Records.Crew;

/// <summary>A crew member of the player's own ship.</summary>
[Wire("Character")]
public sealed partial class OvMainCharacter : OvCharacter, CharacterInterface
{
    public OvMainCharacter() { }

    public OvMainCharacter(CharacterDesign design) : base(design) { }

    [WireList("Items", "Item")] public ShipCollection<OvMainItem> OvMainItems { get; } = new();

    public override OvItem[] Items => OvMainItems.Array;
    public OvShip? OvShip => Lookups.Current.Of(this).PlayerShip;
    public bool CanLevelUp => CrewLevels.CanLevelUp(this, OvShip);
}
