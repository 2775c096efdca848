using System.Runtime.CompilerServices;
using Orvane.Game.Places;
using Orvane.Game.Regional.League;

namespace Orvane.Game.Home.Rooms;

/// <summary>
/// What the player asks of the server for their rooms: to build, move and remove them, and to take out or put in what they make, hold
/// and shoot. Whoever sends one has changed the ship already; the reply only adds what the server alone knows. Those without a
/// callback tell the player of a failure themselves.
/// </summary>
public sealed partial class RoomManager
{
    /// <summary>Buys the room that already stands on the ship, under a number of its own until the server has told its.</summary>
    public void BuyRoom(int roomDesignId, int column, int row, string constructionStartDate, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/BuyRoom2").With("roomDesignId", roomDesignId).With("column", column).With("row", row)
            .With("constructionStartDate", constructionStartDate).Authorized(), endAction);

    public void UpgradeRoom(int roomId, int upgradeRoomDesignId, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/UpgradeRoom2").With("roomId", roomId).With("upgradeRoomDesignId", upgradeRoomDesignId).Authorized(),
            endAction);

    public void MoveRoom(OvRoom ovRoom, int row, int column, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/MoveRoom").With("roomId", ovRoom.RoomId).With("row", row).With("column", column)
            .Authorized().ForThisShip("/WebApi/RoomService/MoveRoom"), endAction);

    public void SwapRoom(OvRoom roomA, OvRoom roomB, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/SwapRoom").With("roomId", roomA.RoomId).With("newRoomId", roomB.RoomId)
            .Authorized().ForThisShip("/WebApi/RoomService/SwapRoom"), endAction);

    /// <summary>Puts a room into the store.</summary>
    public void RemoveRoom(int shipId, int roomId, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/RemoveRoom").With("shipId", shipId).With("roomId", roomId)
            .Authorized().ForThisShip("/WebApi/RoomService/RemoveRoom"), endAction);

    public void CancelRoomConstruction(int roomId, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/CancelRoomUpgrade").With("roomId", roomId).Authorized(), endAction);

    public void RushRoomConstruction(int roomId, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/SpeedUpRoomConstructionUsingCredits").With("roomId", roomId).Authorized(), endAction);

    public void RushRoomBoostGaugeConstruction(int roomId, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/SpeedUpRoomConstructionUsingBoostGauge").With("roomId", roomId).Timed().Authorized(), endAction);

    /// <summary>Reports what the player has taken out of a room; the date is the collection's.</summary>
    public void CollectResources(int roomId, int amount, string collectDate) =>
        Send(Request.Post("/RoomService/CollectResources3").With("roomId", roomId).With("amount", amount).With("collectDate", collectDate)
            .Sealed("collectDate roomId amount key"), ended =>
            {
                // What the server objects to, the next start puts right.
                if (ended.Value == null) ReloadAfter(ended);
            }, static reply => reply);

    /// <summary>Takes an item type by its name; "None" stands for all.</summary>
    public void CollectAllResources(string itemType, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/CollectAllResources").With("itemType", itemType)
            .With("collectDate", My.Now).Authorized(), endAction);

    public void CollectSalvage(int roomId, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/CollectSalvageItems").With("roomId", roomId).Authorized(), endAction, name: "CollectSalvageItems");

    public void RefillRoom(int roomId) =>
        SendOrReload(Request.Post("/RoomService/Refill2").With("roomId", roomId)
            .Signed("roomId clientDateTime accessToken key").ForThisShip("/WebApi/RoomService/Refill2"));

    /// <summary>What the room shall always have ready.</summary>
    public void SetTargetManufactureString(int roomId, string targetItemDesignString, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/SetTargetManufactureString").With("roomId", roomId)
            .With("targetItemDesignString", targetItemDesignString)
            .Authorized().ForThisShip("/WebApi/RoomService/SetTargetManufactureString"), endAction);

    /// <summary>Sends a room's new queue and targets. The rooms that come back are not applied.</summary>
    public void BuyMissile(int roomId, string itemDesignString, string targetItemDesignString, string manufactureStartDate,
        Action<Outcome<List<OvMainRoom>>>? endAction) =>
        Send(Request.Post("/RoomService/BuyMissile4").With("roomId", roomId).With("itemDesignString", itemDesignString)
            .With("targetItemDesignString", targetItemDesignString)
            .With("manufactureStartDate", manufactureStartDate).Authorized().ForThisShip("/WebApi/RoomService/BuyMissile4"), endAction,
            static reply => reply.All<OvMainRoom>());

    public void RushMissileBuild(int roomId) =>
        SendOrReload(Request.Post("/RoomService/SpeedUpBuildingMissilesUsingCredits").With("roomId", roomId)
            .Authorized().ForThisShip("/WebApi/RoomService/SpeedUpBuildingMissilesUsingCredits"));

    /// <summary>The modules of a room, by their ids with commas between them.</summary>
    public void UpdateItemsForRoom(int roomId, string itemIds) =>
        SendOrReload(Request.Post("/RoomService/UpdateItemIdsForRoom2").With("roomId", roomId).With("itemIds", itemIds)
            .With("SaveIndex", ChinaLeagueManager.Instance.GetCurUseShipLayoutIndex())
            .Signed("roomId itemIds clientDateTime accessToken key").ForThisShip("/WebApi/RoomService/UpdateItemIdsForRoom2"));

    public void MoveItemToRoom(int roomId, int toRoomId, int itemId) =>
        SendOrReload(Request.Post("/RoomService/MoveItemIdToRoom2").With("roomId", roomId)
            .With("toRoomId", toRoomId).With("itemId", itemId)
            .Signed("roomId toRoomId itemId clientDateTime accessToken key").ForThisShip("/WebApi/RoomService/MoveItemIdToRoom2"));

    /// <summary>Fills up all rooms of a kind.</summary>
    public void RebuildAmmo(AmmoCategory ammoCategory, Action<Outcome>? endAction) => Send(
        Request.Post("/RoomService/RebuildAmmo3").With("ammoCategory", ammoCategory)
            .Signed("ammoCategory clientDateTime accessToken key").ForThisShip("/WebApi/RoomService/RebuildAmmo3"), endAction);

    /// <summary>
    /// Tells the server of something that the ship shows already. Only a refusal is heard of, and then the game starts anew.
    /// </summary>
    private void SendOrReload(Request request, [CallerMemberName] string name = "") => Send(request, ReloadAfter, name: name);

    /// <summary>
    /// The room that waits, locked, until it is known under its own number: the one that the server tells of here, if it is there.
    /// </summary>
    internal static OvRoom? KnowByNumber(OvMainShip ship, OvMainRoom bought)
    {
        if (ship.GetRoomByRoomId(NumberAt(bought.Row, bought.Column)) is not { Locked: true } room) return null;
        room.RoomId = bought.RoomId;
        room.Locked = false;
        room.RoomActions = bought.RoomActions;
        ship.OvMainRooms.Replace(SortRoomsByID(ship.OvMainRooms));
        return room;
    }
}
