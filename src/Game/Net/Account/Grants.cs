using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Net.Account;

/// <summary>What a reply brings aboard the player's ship. Stacks come with their new total.</summary>
internal sealed class Grants
{
    private readonly List<OvResourceGroup> things = [];

    public OvMainCharacter? Member { get; private set; }
    public List<OvMainItem> Items { get; } = [];
    public bool HasCrew => Member != null;
    public bool HasItems => Items.Count > 0;
    public bool HasRooms { get; private set; }

    public void Take(Reply reply)
    {
        OvMainShip? ship = My.ShipIfAny;
        reply.Each("Character", xml =>
        {
            Member = CharacterManager.Instance.ParseCharacter<OvMainCharacter>(xml);
            things.Add(new(CurrencyType.Character, 1) { databaseId = Member.CharacterId, resourceId = Member.CharacterDesignId });
            CharacterManager.Instance.AddCharacter(Member);
            if (ShipManager.IsHere(Member.ShipId)) ship?.AddCharacterToShip(Member);
        });
        reply.Each<OvMainRoom>(room =>
        {
            HasRooms = true;
            things.Add(new(CurrencyType.Room, 1) { resourceId = room.RoomDesignId });
            if (ShipManager.IsHere(room.ShipId)) ship?.AddRoom(room);
        });
        reply.Each<OvMainItem>(item =>
        {
            Items.Add(item);
            things.Add(new(CurrencyType.Item, item.Quantity)
            {
                databaseId = item.ItemId,
                resourceId = item.ItemDesignId,
                enhancementString = $"{item.BonusEnhancementType}",
                enhancementValue = item.BonusEnhancementValue,
                OvItem = item,
            });
            if (ShipManager.IsHere(item)) ship?.AddItemToShip(item);
        });
        reply.Each<OvResearch>(research =>
        {
            things.Add(new(CurrencyType.Research, 1) { databaseId = research.ResearchId, resourceId = research.ResearchDesignId });
            ResearchManager.Instance.UpdateAffectedItems(research, restartIfNew: false);
        });
    }

    /// <summary>The entries of a reward, with the very things in place of those that only name a kind.</summary>
    public List<OvResourceGroup> Join(IEnumerable<OvResourceGroup> rewards)
    {
        List<OvResourceGroup> all = [.. rewards];
        foreach (OvResourceGroup thing in things)
        {
            if (all.Find(entry => entry.resourceId == thing.resourceId && entry.resourceType == thing.resourceType) is { } named)
                all.Remove(named);
            all.Add(thing);
        }
        return all;
    }
}
