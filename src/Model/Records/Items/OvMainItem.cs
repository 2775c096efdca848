namespace Orvane.Model.Records.Items;

/// <summary>A stack on the player's own ship.</summary>
[Wire("Item")]
public sealed partial class OvMainItem : OvItem;
