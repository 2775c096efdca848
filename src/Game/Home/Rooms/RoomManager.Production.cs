/*
 * Sends the server what the player does with a room's stock, queue, targets and modules, and takes
 * some of the answers into the player's ship. Private builders make the requests, so that a plain
 * method and its league twin share path, fields and signature and differ by InLeague. The requests
 * then go three ways: Tell reports a refusal through ReloadAfter, Queue hands the rooms of the
 * reply to the caller, and Rebuild writes them into the ship's own records. Collecting and setting
 * targets call Send directly.
 */
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Regional.League;

namespace Orvane.Game.Home.Rooms;

/// <summary>Requests about what rooms produce, hold and shoot. Those without a callback tell the player of a failure themselves.</summary>
public sealed partial class RoomManager
{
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
        Send(Request.Post("/RoomService/CollectAllResources").With("itemType", itemType).With("collectDate", SharedManager.Instance.CurrentTime()).Authorised(), endAction,
            reply =>
            {
                // Only the credits and the update date are taken from the user in the reply, so
                // the local user object stays the same one and keeps its other values. This
                // happens in the function that reads the reply, not in the caller's callback.
                reply.Each<OvUser>(user => { User.Credits = user.Credits; User.TakeUpdateDate(user); });
                reply.Each<OvMainItem>(item => ShipManager.Instance.PlayerShip.AddItemToShip(item));
            });

    public void CollectSalvage(int roomId, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/CollectSalvageItems").With("roomId", roomId).Authorised(), endAction);

    public void RefillRoom(int roomId) => Tell(Refilling(roomId), nameof(RefillRoom));
    public void RefillRoomByChinaApi(int roomId) => Tell(Refilling(roomId).InLeague(League), nameof(RefillRoom));

    /// <summary>What the room shall always have ready.</summary>
    public void SetTargetManufactureString(int roomId, string targetItemDesignString, Action<Outcome>? endAction) =>
        Send(Targeting(roomId, targetItemDesignString), endAction);

    /// <summary>
    /// Goes under the name of the plain method, as the other league twins do, so both ways carry
    /// one name into Send.
    /// </summary>
    public void SetTargetManufactureStringByChinaApi(int roomId, string targetItemDesignString, Action<Outcome>? endAction) =>
        Send(Targeting(roomId, targetItemDesignString).InLeague(League), endAction, name: nameof(SetTargetManufactureString));

    /// <summary>Sends a room's new queue and targets. The rooms that come back are not applied.</summary>
    public void BuyMissile(int roomId, string itemDesignString, string targetItemDesignString, string manufactureStartDate,
        Action<Outcome<List<OvMainRoom>>>? endAction) =>
        Queue(Queueing(roomId, itemDesignString, targetItemDesignString, manufactureStartDate), endAction);

    public void BuyMissileByChinaApi(int roomId, string itemDesignString, string targetItemDesignString, string manufactureStartDate,
        Action<Outcome<List<OvMainRoom>>>? endAction) =>
        Queue(Queueing(roomId, itemDesignString, targetItemDesignString, manufactureStartDate).InLeague(League), endAction);

    public void RushMissileBuild(int roomId) => Tell(Rushing(roomId), nameof(RushMissileBuild));
    public void RushMissileBuildByChinaApi(int roomId) => Tell(Rushing(roomId).InLeague(League), nameof(RushMissileBuild));

    /// <summary>The modules of a room, by their ids with commas between them.</summary>
    public void UpdateItemsForRoom(int roomId, string itemIds) => Tell(Fitting(roomId, itemIds), nameof(UpdateItemsForRoom));

    public void UpdateItemsForRoomByChinaApi(int roomId, string itemIds) => Tell(Fitting(roomId, itemIds).InLeague(League), nameof(UpdateItemsForRoom));
    public void MoveItemToRoom(int roomId, int toRoomId, int itemId) => Tell(Carrying(roomId, toRoomId, itemId), nameof(MoveItemToRoom));

    public void MoveItemToRoomByChinaApi(int roomId, int toRoomId, int itemId) =>
        Tell(Carrying(roomId, toRoomId, itemId).InLeague(League), nameof(MoveItemToRoom));

    /// <summary>Fills up all rooms of a kind.</summary>
    public void RebuildAmmo(AmmoCategory ammoCategory, Action<Outcome>? endAction) => Rebuild(Rebuilding(ammoCategory), endAction);

    public void RebuildAmmoByChinaApi(AmmoCategory ammoCategory, Action<Outcome>? endAction) =>
        Rebuild(Rebuilding(ammoCategory).InLeague(League), endAction);

    /// <summary>
    /// The names given to Signed repeat the field set by With. A field renamed in one place has to
    /// be renamed in the other; the same holds for the other signed builders.
    /// </summary>
    private static Request Refilling(int roomId) => Request.Post("/RoomService/Refill2").With("roomId", roomId).Signed("roomId clientDateTime accessToken key");

    private static Request Targeting(int roomId, string targets) =>
        Request.Post("/RoomService/SetTargetManufactureString").With("roomId", roomId).With("targetItemDesignString", targets).Authorised();

    private static Request Queueing(int roomId, string queue, string targets, string startDate) => Request.Post("/RoomService/BuyMissile4").With("roomId", roomId)
        .With("itemDesignString", queue).With("targetItemDesignString", targets).With("manufactureStartDate", startDate).Authorised();

    private static Request Rushing(int roomId) => Request.Post("/RoomService/SpeedUpBuildingMissilesUsingCredits").With("roomId", roomId).Authorised();

    /// <summary>
    /// The layout index is read when the request is built, so the modules are reported for the
    /// layout in use at that moment. A request built before a change of layout keeps the old index.
    /// </summary>
    private static Request Fitting(int roomId, string itemIds) => Request.Post("/RoomService/UpdateItemIdsForRoom2").With("roomId", roomId).With("itemIds", itemIds)
        .With("SaveIndex", ChinaLeagueManager.Instance.GetCurUseShipLayoutIndex()).Signed("roomId itemIds clientDateTime accessToken key");

    private static Request Carrying(int roomId, int toRoomId, int itemId) => Request.Post("/RoomService/MoveItemIdToRoom2").With("roomId", roomId)
        .With("toRoomId", toRoomId).With("itemId", itemId).Signed("roomId toRoomId itemId clientDateTime accessToken key");

    private static Request Rebuilding(AmmoCategory category) =>
        Request.Post("/RoomService/RebuildAmmo3").With("ammoCategory", category).Signed("ammoCategory clientDateTime accessToken key");

    /// <summary>For what the ship shows already: only a refusal is heard of, and then the game starts anew.</summary>
    private void Tell(Request request, string name) => Send(request, ReloadAfter, name: name);

    /// <summary>
    /// Unlike Tell, this passes no ReloadAfter: a refusal is left to endAction, and a caller that
    /// has already changed the queue on its side has to deal with it there.
    /// </summary>
    private void Queue(Request request, Action<Outcome<List<OvMainRoom>>>? endAction) =>
        Send(request, endAction, static reply => reply.All<OvMainRoom>(), nameof(BuyMissile));

    /// <summary>Who asked hears of it before the ship has changed.</summary>
    private void Rebuild(Request request, Action<Outcome>? endAction) => Send(request, ended =>
    {
        // Runs on success and on refusal alike. If a room holds 3 here and the server says 10, a
        // callback that reads the ship's room still finds 3; the new value has to be taken from
        // the outcome.
        endAction?.Invoke(ended);
        // After a refusal nothing below runs, so items, modules and queues stay as they were, and
        // so does the rearming flag.
        if (!ended.Succeeded) return;
        Reply reply = ended.Value;
        // Fetched when the answer arrives and after the callback, so the changes go to the ship
        // that is the player's then, not to one held since the request.
        OvMainShip ship = ShipManager.Instance.PlayerShip;
        reply.Each<OvMainItem>(item => ship.AddItemToShip(item));
        List<OvMainRoom> told = reply.All<OvMainRoom>();
        // The modules are taken from the whole list at once, before the loop looks up single
        // rooms.
        ship.TakeModules(told);
        foreach (OvMainRoom rebuilt in told)
        {
            // The rooms of the reply are records of their own, used only as a source. The ship's
            // record is found by id and kept, since others may hold it; a room that isn't aboard
            // is skipped and the rest still get their values. With rooms 5 and 9 told and only 9
            // aboard, 9 is updated.
            if (ship.GetRoomByRoomId(rebuilt.RoomId) is not OvMainRoom room) continue;
            room.CapacityUsed = rebuilt.CapacityUsed;
            room.ManufactureString = rebuilt.ManufactureString;
            room.ManufactureBill = rebuilt.ManufactureBill;
            // Queue, bill and start date come over together: the server's queue with the old local
            // date would be reckoned from the wrong moment.
            room.ManufactureStartDate = rebuilt.ManufactureStartDate;
            // Cleared only for rooms that the reply names and the ship has; the flag of other
            // rooms isn't touched here.
            room.rearming = false;
        }
    }, static reply => reply, nameof(RebuildAmmo));
}
