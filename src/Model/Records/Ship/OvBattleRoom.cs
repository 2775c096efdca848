using Orvane.Model.Records.Items;

namespace Orvane.Model.Records.Ship;

/// <summary>A room inside a battle.</summary>
[Wire("Room")]
public sealed partial class OvBattleRoom : OvRoom
{
    /// <summary>The ammunition that is loaded.</summary>
    public OvBattleItem? AmmoItem { get; set; }
}
