namespace Orvane.Model.Records.Items;

/// <summary>A stack on a ship inside a battle.</summary>
[Wire("Item")]
public sealed partial class OvBattleItem : OvItem;
