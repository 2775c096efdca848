using Orvane.Game.Competition.Tasks;
using Orvane.Game.Entities.Ship.Home;
using Orvane.Game.Regional.League;

namespace Orvane.Game.Home.Rooms;

/// <summary>
/// Requests that build, move and remove rooms. Whoever sends one has changed the ship already; the reply only adds what the server
/// alone knows. The twins for the regional league change the league's ship.
/// </summary>
public sealed partial class RoomManager
{
    /// <summary>Buys the room that already stands on the ship under a number of its own. It takes over the server's.</summary>
    public void BuyRoom(int roomDesignId, int column, int row, string constructionStartDate, int roomId, ShipMainEntity shipEntity,
        Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/BuyRoom2").With("roomDesignId", roomDesignId).With("column", column).With("row", row)
            .With("constructionStartDate", constructionStartDate).Authorised(), endAction, reply =>
            {
                reply.Each<OvMainRoom>(bought => TakeOver(shipEntity, roomId, bought));
                reply.Each("Achievements", AchievementManager.Instance.ParseAchievements);
                if (shipEntity.OvMainShip is { } ship) ship.OvMainRooms.Replace(SortRoomsByID(ship.OvMainRooms));
            });

    public void UpgradeRoom(int roomId, int upgradeRoomDesignId, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/UpgradeRoom2").With("roomId", roomId).With("upgradeRoomDesignId", upgradeRoomDesignId).Authorised(),
            endAction, reply =>
            {
                reply.Each<OvMainRoom>(TakeWork);
                reply.Each("Achievements", AchievementManager.Instance.ParseAchievements);
            });

    public void SetRoomSkin(int roomId, int skinKey, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/SetRoomSkin").With("roomId", roomId).With("skinKey", skinKey).Authorised(), endAction,
            reply => reply.Each("Achievements", AchievementManager.Instance.ParseAchievements));

    public void MoveRoom(OvRoom ovRoom, int row, int column, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/MoveRoom").With("roomId", ovRoom.RoomId).With("row", row).With("column", column)
            .Authorised().ForThisShip(), endAction,
            reply => reply.Each<OvMainRoom>(moved =>
            {
                if (moved.RoomId == ovRoom.RoomId) ovRoom.ManufactureStartDate = moved.ManufactureStartDate;
            }));

    public void SwapRoom(OvRoom roomA, OvRoom roomB, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/SwapRoom").With("roomId", roomA.RoomId).With("newRoomId", roomB.RoomId).Authorised().ForThisShip(),
            endAction,
            reply => reply.Each<OvMainRoom>(swapped =>
            {
                if (swapped.RoomId == roomA.RoomId) roomA.MapFrom(swapped);
                else if (swapped.RoomId == roomB.RoomId) roomB.MapFrom(swapped);
            }));

    /// <summary>Puts a room into the store.</summary>
    public void RemoveRoom(int shipId, int roomId, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/RemoveRoom").With("shipId", shipId).With("roomId", roomId).Authorised().ForThisShip(), endAction);

    public void CancelRoomConstruction(int roomId, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/CancelRoomUpgrade").With("roomId", roomId).Authorised(), endAction);

    public void RushRoomConstruction(int roomId, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/SpeedUpRoomConstructionUsingCredits").With("roomId", roomId).Authorised(), endAction,
            static reply => reply.Each<OvMainRoom>(TakeWork));

    public void RushRoomBoostGaugeConstruction(int roomId, Action<Outcome>? endAction) =>
        Send(Request.Post("/RoomService/SpeedUpRoomConstructionUsingBoostGauge").With("roomId", roomId).Timed().Authorised(),
            endAction,
            reply =>
            {
                reply.Each<OvUser>(My.User.MapBoostDataFromUser);
                reply.Each<OvMainRoom>(TakeWork);
            });

    /// <summary>The work ends for both at the same second.</summary>
    private static void TakeWork(OvMainRoom told) =>
        My.Ship.GetRoomByRoomId(told.RoomId)?.ConstructionStartDate = told.ConstructionStartDate;

    /// <summary>The room waits, locked, until it is known under its own number.</summary>
    private static void TakeOver(ShipMainEntity shipEntity, int roomId, OvMainRoom bought)
    {
        if (shipEntity.roomEntities.Find(entity =>
            entity.Room is { Locked: true } waiting && waiting.RoomId == roomId)?.Room is not { } room) return;
        room.RoomId = bought.RoomId;
        room.Locked = false;
        room.RoomActions = bought.RoomActions;
    }
}
