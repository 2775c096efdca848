
namespace Orvane.Game.Home.Items;

/// <summary>What an item has brought, as entries of a reward.</summary>
public static class ItemGains
{
    /// <summary>All that a reply brings; of stacks, by how much they grow. Call it before they have.</summary>
    public static List<OvResourceGroup> Of(Reply reply) =>
    [
        .. reply.All<OvMainItem>().Select(Of),
        .. reply.All<OvMainRoom>().Select(static room => new OvResourceGroup(CurrencyType.Room, 1, room.RoomDesignId)),
        .. reply.All<OvMainCharacter>().Select(static member =>
            new OvResourceGroup(CurrencyType.Character, 1) { databaseId = member.CharacterId, resourceId = member.CharacterDesignId }),
        .. reply.All<OvResearch>().Select(static research =>
            new OvResourceGroup(CurrencyType.Research, 1) { databaseId = research.ResearchId, resourceId = research.ResearchDesignId }),
    ];

    /// <summary>
    /// A record takes the place of the text that announced it, and of
    /// an older copy of itself. Two pieces of one design both stay.
    /// </summary>
    public static List<OvResourceGroup> Merge(IEnumerable<OvResourceGroup> told, IEnumerable<OvResourceGroup> received)
    {
        List<OvResourceGroup> all = [.. told];
        foreach (OvResourceGroup entry in received)
        {
            int older = all.FindIndex(other => other.resourceType == entry.resourceType && other.resourceId == entry.resourceId
                && (other.rewardString.Length > 0 || other.databaseId != 0 && other.databaseId == entry.databaseId));
            if (older >= 0) all.RemoveAt(older);
            all.Add(entry);
        }
        return all;
    }

    private static OvResourceGroup Of(OvMainItem item) =>
        new(CurrencyType.Item, item.Quantity - (My.Ship.GetItemByItemId(item.ItemId)?.Quantity ?? 0))
        {
            databaseId = item.ItemId,
            resourceId = item.ItemDesignId,
            enhancementString = item.BonusEnhancementType == EnhancementType.None ? "" : $"{item.BonusEnhancementType}",
            enhancementValue = item.BonusEnhancementValue,
            ovItem = item,
        };
}
