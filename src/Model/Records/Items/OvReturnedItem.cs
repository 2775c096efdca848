namespace Orvane.Model.Records.Items;

/// <summary>A stack that has become better, because the research that was hurried is finished.</summary>
[Wire("returnedItem")]
public sealed class OvReturnedItem : OvItem;
