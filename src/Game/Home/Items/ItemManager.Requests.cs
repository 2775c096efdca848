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
    public void UseItem(int itemId, int targetId, Action<Outcome<List<OvResourceGroup>>>? endAction,
        Action<Outcome<List<OvCharacterAction>>>? endCharacterAction = null,
        Action<Outcome<List<OvRoomAction>>>? endRoomAction = null)
    {
        Pending.Fail(endAction);
        Pending.Fail(endCharacterAction);
        Pending.Fail(endRoomAction);
    }

    /// <summary>Throws items away. The remaining quantity is what stays of the stack.</summary>
    public void DeleteItem(int itemId, int remainingQuantity, Action<Outcome<List<OvItem>>>? endAction) => Pending.Fail(endAction);

    /// <summary>The same for the ammunition of a room, whose targets change with it.</summary>
    public void DeleteAmmo(int itemId, int remainingQuantity, int roomId, string targetItemDesignString,
        Action<Outcome<List<OvItem>>>? endAction) => Pending.Fail(endAction);

    public void DeleteAmmoByChinaApi(int itemId, int remainingQuantity, int roomId, string targetItemDesignString,
        Action<Outcome<List<OvItem>>>? endAction) => Pending.Fail(endAction);

    /// <summary>Gives one item to another player.</summary>
    public void GiftItem(int itemId, int userId, Action<Outcome>? endAction) => Pending.Fail(endAction);

    /// <summary>Room 0 stands for items in no room.</summary>
    public void RepairItem(int roomId, int itemId, int quantity, Action<Outcome<(List<OvMainRoom> Rooms, List<OvItem> Items)>>? endAction) => Pending.Fail(endAction);

    /// <summary>The player has seen their new items.</summary>
    public void MarkItemsNotNew(Action<Outcome>? endAction) => Pending.Fail(endAction);

    /// <summary>Asks for the items of which the server has another quantity.</summary>
    public void FixUnsynchronizedItems(Action<Outcome<List<OvMainItem>>>? endAction) => Pending.Fail(endAction);
}
