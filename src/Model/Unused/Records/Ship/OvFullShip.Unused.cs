using Orvane.Model.Records.Items;

namespace Orvane.Model.Records.Ship;

public abstract partial class OvFullShip<TRoom, TCharacter, TItem>
{
    /// <summary>Puts an item in the place of the one that it was made of.</summary>
    public void ReplaceParentItem(OvItem item)
    {
        if (item is TItem own && ParentOf(item) is { } parent) ItemRecords[ItemRecords.IndexOf(parent)] = own;
    }
}
