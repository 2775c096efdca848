namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>The choice of ammunition, for the kinds that use some.</summary>
public partial class RoomBattleEntity
{
    private AmmoChoice[]? ammoChoices;
    private List<OvItem>? slots;

    /// <summary>The kinds of ammunition that it could use, in their order from 1, whether there is some or not.</summary>
    public OvItem? ItemOfSlot(int slot)
    {
        slots ??= RoomDesign is { } design
            ? shipEntity?.OvShip?.GetItemsByTypeAndRank(design.ManufactureType, design.ItemRank, getAvailableOnly: false) ?? [] : [];
        return slot <= slots.Count ? slots[slot - 1] : null;
    }

    /// <summary>
    /// Walks the lines that choose ammunition. False when none of them decides; a decision for no item unloads what there is.
    /// </summary>
    protected bool TryChooseItem(ItemType type, out OvItem? item)
    {
        item = null;
        if (Room is not { } room) return false;
        List<BattleOrder> lines = room.setItemActionList;
        ammoChoices ??= ChoicesOf(lines, type);
        for (int i = 0; i < lines.Count; i++)
        {
            if (skipItemCommands >= 1)
            {
                skipItemCommands--;
                continue;
            }
            if (!Battle.Holds(lines[i].Condition, this)) continue;
            if (lines[i].Action.ActionTypeKey == "SkipSetItem")
            {
                skipItemCommands += lines[i].Action.ActionTypeParameterValue;
                continue;
            }
            item = ammoChoices[i].Item;
            if (item is { Quantity: <= 0 }) continue;
            return item?.ItemDesignId != AmmoItem?.ItemDesignId;
        }
        return false;
    }

    private AmmoChoice[] ChoicesOf(List<BattleOrder> lines, ItemType type) =>
        [.. lines.Select(line => new AmmoChoice(shipEntity!.OvShip!, RoomDesign!, line.Action, type))];

    /// <summary>The item that a player's command names.</summary>
    protected OvBattleItem? ItemOf(OvCommand command) =>
        command.ItemDesignId == 0 ? null : shipEntity?.OvShip?.GetItemByItemDesignId(command.ItemDesignId) as OvBattleItem;
}
