using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Store.Payments;

public static partial class RewardHelper
{
    /// <summary>Gas and minerals come as the new total.</summary>
    /// <param name="realAdd">Equipment comes on top of the stack that the ship has, instead of as its new state.</param>
    public static void ProcessRewards(IEnumerable<OvItem> items, bool realAdd = false)
    {
        foreach (OvMainItem item in items.Select(Own<OvMainItem>).Where(ShipManager.IsHere))
            if (realAdd && item.ItemDesign?.ItemType == ItemType.Equipment) My.Ship.AddRewardedItemToShip(item);
            else My.Ship.AddItemToShip(item);
    }

    public static void ProcessRewards(IEnumerable<OvRoom> rooms)
    {
        foreach (OvMainRoom room in rooms.Select(Own<OvMainRoom>).Where(static room => ShipManager.IsHere(room.ShipId)))
            My.Ship.AddRoom(room);
    }

    public static void ProcessRewards(IEnumerable<OvCharacter> characters)
    {
        foreach (OvMainCharacter member in characters.Select(Own<OvMainCharacter>)
            .Where(static member => ShipManager.IsHere(member.ShipId)))
        {
            member.InitializeCharacter();
            CharacterManager.Instance.AddCharacter(member);
        }
    }

    /// <summary>The ship at home takes things only in its own form.</summary>
    private static T Own<T>(OvObject record) where T : OvObject, new()
    {
        if (record is T own) return own;
        T copy = new();
        copy.CopyFrom(record);
        return copy;
    }
}
