namespace Orvane.Game.Home.Items;

/// <summary>
/// What the player asks of the server for their items. What comes back is handed to the callers, who put it on the ship.
/// </summary>
public sealed partial class ItemManager
{
    /// <summary>
    /// Uses an item, on a room or a crew member if need be (0: on nobody). The first action gets what it brought, the others
    /// the orders that a book has written.
    /// </summary>
    public void UseItem(int itemId, int targetId, Action<List<OvResourceGroup>?, OvServerMessage?>? endAction,
        Action<OvServerMessage?, List<OvCharacterAction>?>? endCharacterAction = null,
        Action<OvServerMessage?, List<OvRoomAction>?>? endRoomAction = null)
    {
        Pending.Note();
        endAction?.Invoke(null, new(Pending.Failure));
    }

    /// <summary>Throws items away. The remaining quantity is what stays of the stack.</summary>
    public void DeleteItem(int itemId, int remainingQuantity, Action<OvServerMessage?, List<OvItem>?>? endAction) => Pending.Fail(endAction);

    /// <summary>The same for the ammunition of a room, whose targets change with it.</summary>
    public void DeleteAmmo(int itemId, int remainingQuantity, int roomId, string targetItemDesignString,
        Action<OvServerMessage?, List<OvItem>?>? endAction) => Pending.Fail(endAction);

    public void DeleteAmmoByChinaApi(int itemId, int remainingQuantity, int roomId, string targetItemDesignString,
        Action<OvServerMessage?, List<OvItem>?>? endAction) => Pending.Fail(endAction);

    /// <summary>Gives one item to another player.</summary>
    public void GiftItem(int itemId, int userId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>Room 0 stands for items in no room.</summary>
    public void RepairItem(int roomId, int itemId, int quantity, Action<OvServerMessage?, List<OvMainRoom>?, List<OvItem>?>? endAction)
    {
        Pending.Note();
        endAction?.Invoke(new(Pending.Failure), null, null);
    }

    /// <summary>The player has seen their new items.</summary>
    public void MarkItemsNotNew(Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>Asks for the items of which the server has another quantity.</summary>
    public void FixUnsynchronizedItems(Action<OvServerMessage?, List<OvMainItem>?>? endAction) => Pending.Fail(endAction);
}
