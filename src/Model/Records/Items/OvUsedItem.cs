namespace Orvane.Model.Records.Items;

/// <summary>What is left of a stack of which something was used.</summary>
[Wire("UseItem")]
public sealed class OvUsedItem : OvItem;
