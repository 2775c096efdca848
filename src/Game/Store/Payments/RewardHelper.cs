using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Startup.Files;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Store.Payments;

/// <summary>Puts what the player has received aboard their ship.</summary>
public static class RewardHelper
{
    /// <summary>Looks whether a reward finds room before the player takes it.</summary>
    /// <param name="acceptPartialLosses">Only what can't be taken at all is spoken of.</param>
    /// <param name="errorCount">How many entries have a full store.</param>
    /// <param name="requiredFileIds">The files whose pictures show the reward.</param>
    public static void ProcessResourceGroup(IEnumerable<OvResourceGroup> resourceGroups, bool acceptPartialLosses, out string errorString,
        out int errorCount, out HashSet<int> requiredFileIds)
    {
        // Two things for one full store are one warning.
        List<string> warnings = [];
        errorCount = 0;
        requiredFileIds = [];
        foreach (OvResourceGroup entry in resourceGroups)
        {
            AssetDownloadHelper.ExtractFileIds(requiredFileIds, entry);
            int space = entry.resourceType == CurrencyType.Item
                ? ItemManager.Instance.GetItemDesignByID(entry.resourceId)?.ItemSpace ?? 0 : 1;
            int held = GetPlayerResourceCount(entry.resourceType);
            int capacity = GetPlayerResourceCapacity(entry.resourceType);
            if (space < 1 || capacity < 0) continue;

            string store = CurrencyNames.GetNameForCurrencyTypeAndId(entry.resourceType);
            if (!StoreRooms.HasPlaceFor(My.Ship, entry))
            {
                warnings.Add($"{"Your {0} storage is full".Translate(store)}. "
                    + $"{"Please build or upgrade the required storage rooms to collect.".Translate()} ");
                errorCount++;
            }
            else if (!acceptPartialLosses && StoreRooms.Lost(held, capacity, entry.quantity, space) is > 0 and var lost)
                warnings.Add("Your {0} storage is almost full. You will lose {1} {2} if you continue.".Translate(entry.GetRewardName(),
                    lost, store) + " ");
        }
        errorString = string.Concat(warnings.Distinct());
    }

    /// <summary>-1 for what needs no store, as with <see cref="GetPlayerResourceCapacity"/>.</summary>
    public static int GetPlayerResourceCount(CurrencyType type) => type switch
    {
        CurrencyType.Gas => My.Ship.TotalGas,
        CurrencyType.Mineral => My.Ship.TotalMinerals,
        CurrencyType.Item => My.Ship.TotalItemSpaceUsed,
        _ => -1,
    };

    public static int GetPlayerResourceCapacity(CurrencyType type) => type switch
    {
        CurrencyType.Gas => My.Ship.GasCapacity,
        CurrencyType.Mineral => My.Ship.MineralCapacity,
        CurrencyType.Item => My.Ship.ItemCapacity,
        _ => -1,
    };

    /// <summary>Gas and minerals come as the new total.</summary>
    /// <param name="realAdd">Equipment comes on top of the stack that the ship has, instead of as its new state.</param>
    public static void ProcessRewards(IEnumerable<OvItem> items, bool realAdd = false)
    {
        foreach (OvMainItem item in items.Select(Own<OvMainItem>).Where(ShipManager.IsHere))
        {
            switch (item.ItemDesign?.ItemType)
            {
                case ItemType.Mineral: My.Ship.TotalMinerals = item.Quantity; break;
                case ItemType.Gas: My.Ship.TotalGas = item.Quantity; break;
                case ItemType.Equipment: AddEquipment(item, realAdd); break;
                case ItemType.RewardCharacterFragments or ItemType.RewardItemFragments: My.Ship.AddItemToShip(item); break;
            }
        }
    }

    public static void ProcessRewards(IEnumerable<OvRoom> rooms)
    {
        foreach (OvMainRoom room in rooms.Select(Own<OvMainRoom>).Where(static room => ShipManager.IsHere(room.ShipId)))
            My.Ship.AddRoom(room);
    }

    public static void ProcessRewards(IEnumerable<OvCharacter> characters)
    {
        IEnumerable<OvMainCharacter> members = characters.Select(Own<OvMainCharacter>)
            .Where(static member => ShipManager.IsHere(member.ShipId));
        foreach (OvMainCharacter member in members)
        {
            My.Ship.AddCharacterToShip(member);
            My.Ship.InitializeItemsForCharacter(member);
        }
    }

    /// <summary>All that a reply brings aboard.</summary>
    internal static void TakeFrom(Reply reply, bool realAdd = false)
    {
        ProcessRewards(reply.All<OvMainItem>(), realAdd);
        ProcessRewards(reply.All<OvMainRoom>());
        List<OvMainCharacter> crew = reply.All<OvMainCharacter>();
        foreach (OvMainCharacter member in crew) CharacterManager.Instance.AddCharacter(member);
        ProcessRewards(crew);
    }

    private static void AddEquipment(OvMainItem item, bool realAdd)
    {
        if (realAdd) My.Ship.AddRewardedItemToShip(item);
        else My.Ship.AddItemToShip(item);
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
