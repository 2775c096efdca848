using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Records.Crew;

/// <summary>A crew member inside a battle.</summary>
[Wire("Character")]
public sealed partial class OvBattleCharacter : OvCharacter
{
    [WireList("Items", "Item")] public ShipCollection<OvBattleItem> OvBattleItems { get; } = new();

    public override OvItem[] Items => OvBattleItems.Array;

    public double speed { get; set; } = 1;

    /// <summary>The item that an android was made of.</summary>
    public OvBattleItem? AndroidItem { get; set; }

    public int _preventStatusCount { get; set; }
    public int _damageReduction { get; set; }
    public int _damageReductionTimeCount { get; set; }
    public int _walkBonus { get; set; }
    public int _runBonus { get; set; }
}
