using Orvane.Game.Places;

namespace Orvane.Game.Home.Items;

/// <summary>What the player asks of the server for their items.</summary>
public sealed partial class ItemManager
{
    /// <summary>Teaches a crew member, wakes them up, or whatever else the items do.</summary>
    public void ConsumeItem(int itemId, int characterId, int quantity, Action<Outcome<OvCharacter>>? endAction) =>
        Send(Request.Post("/ItemService/ConsumeItem2").With("itemId", itemId).With("quantity", quantity).With("characterId", characterId)
            .Signed("clientDateTime itemId quantity characterId key"), endAction, static reply => reply.Find<OvMainCharacter>());

    /// <summary>
    /// Makes something better. The ids are those of the pieces that the player gives up for it; without them any will do.
    /// </summary>
    public void CombineItem(string itemIds, int itemDesignId, int quantity, Action<Outcome<List<OvItem>>>? endAction) =>
        Send(Request.Post("/ItemService/CombineItem4").With("itemIds", itemIds, inForm: "itemId")
            .With("itemDesignId", itemDesignId).With("quantity", quantity).Signed("clientDateTime key"), endAction, ReadItems);

    public void ChinaCombineItem(int itemDesignId, int quantity, Action<Outcome<List<OvItem>>>? endAction) =>
        Send(Request.Post("/WebApi/CompositeService/ItemComposite").With("argument", itemDesignId).With("quantity", quantity)
            .Signed("clientDateTime key", knowsNewScheme: false), endAction, ReadItems, nameof(CombineItem));

    /// <summary>Throws items away. The remaining quantity is what stays of the stack.</summary>
    public void DeleteItem(int itemId, int remainingQuantity, Action<Outcome<List<OvItem>>>? endAction) =>
        Send(Request.Post("/ItemService/DeleteItem3").With("itemId", itemId).With("remainingQuantity", remainingQuantity).Authorized(),
            endAction, ReadItems);

    /// <summary>Throws out ammunition of a room, whose targets change with it.</summary>
    public void DeleteAmmo(int itemId, int remainingQuantity, int roomId, string targetItemDesignString,
        Action<Outcome<List<OvItem>>>? endAction) =>
        Send(Request.Post("/ItemService/DeleteAmmo").With("itemId", itemId)
            .With("remainingQuantity", remainingQuantity).With("roomId", roomId)
            .With("targetItemDesignString", targetItemDesignString)
            .Authorized().ForThisShip("/WebApi/ItemService/DeleteAmmo"), endAction, ReadItems);

    /// <summary>Gives one item to another player.</summary>
    public void GiftItem(int itemId, int userId, Action<Outcome>? endAction) =>
        Send(Request.Post("/ItemService/GiftItem").With("itemId", itemId).With("toUserId", userId).With("quantity", 1).Signed(),
            endAction);

    public void UseRenameItem(int itemId, int characterId, string newName, Action<Outcome>? endAction) =>
        Send(Request.Post("/ItemService/ActivateRenameItem").With("itemId", itemId).With("characterId", characterId)
            .With("newName", newName).Authorized(), endAction);

    /// <summary>Room 0 stands for items in no room.</summary>
    public void RepairItem(int roomId, int itemId, int quantity, Action<Outcome>? endAction) =>
        Send(Request.Post("/ItemService/RepairBrokenModules").With("roomId", roomId).With("itemid", itemId, inForm: "itemId")
            .With("quantity", quantity).Signed("clientDateTime roomId itemid quantity key", knowsNewScheme: false), endAction);

    /// <summary>The player has seen their new items.</summary>
    public void MarkItemsNotNew(Action<Outcome>? endAction) =>
        Send(Request.Post("/ItemService/MarkItemsNotNew").Signed("clientDateTime accessToken key"), endAction);

    /// <summary>Asks for the items of which the server has another quantity.</summary>
    public void FixUnsynchronizedItems(Action<Outcome<List<OvMainItem>>>? endAction)
    {
        Send(Request.Post("/ItemService/FixUnsynchronizedItems")
            .Authorized().ForThisShip("/WebApi/ItemService/FixUnsynchronizedItems"), endAction,
            static reply => reply.All<OvMainItem>());
    }

    private static List<OvItem> ReadItems(Reply reply) => reply.All<OvMainItem>().ConvertAll<OvItem>(static item => item);
}
