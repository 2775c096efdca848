namespace Orvane.Game.Home.Rooms;

/// <summary>Requests about what rooms produce, hold and shoot. Those without a callback tell the player of a failure themselves.</summary>
public sealed partial class RoomManager
{
    /// <summary>Reports what the player has taken out of a room; the date is the collection's.</summary>
    public void CollectResources(int roomId, int amount, string collectDate) =>
        Ask(Request.Post("/RoomService/CollectResources3").With("roomId", roomId).With("amount", amount).With("collectDate", collectDate)
                .Sealed("collectDate roomId amount key"), null,
            // What the server objects to, the next start puts right.
            (reply, error) => ReloadAfter(reply == null ? error : null));

    /// <summary>Takes an item type by its name; "None" stands for all.</summary>
    public void CollectAllResources(string itemType, Action<OvServerMessage?>? endAction) =>
        Send(Request.Post("/RoomService/CollectAllResources").With("itemType", itemType).With("collectDate", SharedManager.Instance.CurrentTime()).Authorised(),
            reply =>
            {
                reply.Each<OvUser>(user => (User.Credits, User.UpdateDate) = (user.Credits, user.UpdateDate));
                reply.Each<OvMainItem>(item => ShipManager.Instance.PlayerShip.AddItemToShip(item));
            }, endAction);

    public void CollectSalvage(int roomId, Action<OvServerMessage?>? endAction) =>
        Send(Request.Post("/RoomService/CollectSalvageItems").With("roomId", roomId).Authorised(), null, endAction);

    public void RefillRoom(int roomId) => Pending.Note();
    public void RefillRoomByChinaApi(int roomId) => Pending.Note();

    /// <summary>What the room shall always have ready.</summary>
    public void SetTargetManufactureString(int roomId, string targetItemDesignString, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    public void SetTargetManufactureStringByChinaApi(int roomId, string targetItemDesignString, Action<OvServerMessage?>? endAction) =>
        Pending.Fail(endAction);

    /// <summary>Sends a room's new queue and targets. The rooms that come back are not applied.</summary>
    public void BuyMissile(int roomId, string itemDesignString, string targetItemDesignString, string manufactureStartDate,
        Action<OvServerMessage?, List<OvMainRoom>?>? endAction) => Pending.Fail(endAction);

    public void BuyMissileByChinaApi(int roomId, string itemDesignString, string targetItemDesignString, string manufactureStartDate,
        Action<OvServerMessage?, List<OvMainRoom>?>? endAction) => Pending.Fail(endAction);

    public void RushMissileBuild(int roomId) => Pending.Note();
    public void RushMissileBuildByChinaApi(int roomId) => Pending.Note();

    /// <summary>The modules of a room, by their ids with commas between them.</summary>
    public void UpdateItemsForRoom(int roomId, string itemIds) => Pending.Note();

    public void UpdateItemsForRoomByChinaApi(int roomId, string itemIds) => Pending.Note();
    public void MoveItemToRoom(int roomId, int toRoomId, int itemId) => Pending.Note();
    public void MoveItemToRoomByChinaApi(int roomId, int toRoomId, int itemId) => Pending.Note();

    /// <summary>Fills up all rooms of a kind, then tells <see cref="rearmCompleteDelegate"/>.</summary>
    public void RebuildAmmo(AmmoCategory ammoCategory, OvsDownloadCompletionHandler? endAction) => Pending.Fail(endAction);

    public void RebuildAmmoByChinaApi(AmmoCategory ammoCategory, OvsDownloadCompletionHandler? endAction) => Pending.Fail(endAction);
}
