using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>The choice of ammunition, for the kinds that use some.</summary>
public partial class RoomBattleEntity
{
    [NoSync] private Dictionary<ActionTypeDesign, AmmoChoice>? ammoChoices;
    [NoSync] private List<OvItem>? slots;

    /// <summary>The kinds of ammunition that it could use, in their order from 1, whether there is some or not.</summary>
    public OvItem? ItemOfSlot(int slot)
    {
        slots ??= shipEntity?.OvShip?.AmmunitionKinds(RoomDesign.ManufactureType, RoomDesign.ItemRank) ?? [];
        return slot <= slots.Count ? slots[slot - 1] : null;
    }

    /// <summary>
    /// Asks the orders about ammunition. False when it stays as it is. An order that finds nothing unloads the room; one for a certain kind
    /// that has run out leaves it to the next.
    /// </summary>
    protected bool TryChooseItem(ItemType type, out OvItem? item)
    {
        item = null;
        ammoChoices ??= ChoicesOf(Room.setItemActionList, type);
        foreach (BattleOrder order in new OrderWalk(Battle, Room.setItemActionList, this, ref skipItemCommands))
        {
            item = ammoChoices[order.Action].Item;
            if (item is not { Quantity: < 1 }) return item == null || item.ItemDesignId != AmmoItem?.ItemDesignId;
        }
        return false;
    }

    private Dictionary<ActionTypeDesign, AmmoChoice> ChoicesOf(List<BattleOrder> orders, ItemType type) =>
        orders.Select(static order => order.Action).Distinct()
            .ToDictionary(static action => action, action => new AmmoChoice(shipEntity!.OvShip!, RoomDesign, action, type));

    /// <summary>The item that a player's command names.</summary>
    protected OvBattleItem? ItemOf(OvCommand command) =>
        command.ItemDesignId == 0 ? null : shipEntity?.OvShip?.GetItemByItemDesignId(command.ItemDesignId) as OvBattleItem;
}
