/*
 * Collects items of one chosen OvItem type under the wire name "Items".
 */
namespace Orvane.Model.Records.Items;

[Wire("Items")]
public sealed class ItemContainer<T> : RecordContainer<ItemContainer<T>, T> where T : OvItem, new()
{
    public List<T> items => Records;
}
