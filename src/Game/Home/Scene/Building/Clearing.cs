using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Building;

/// <summary>Rooms that make way for another one.</summary>
public static class Clearing
{
    private static ShipMainEntity Ship => MainSceneController.Instance!.playerShipEntity!;

    /// <summary>Goes on when the place is free on the server, too.</summary>
    public static void Make(RoomPlan? plan, Action goOn)
    {
        if (plan is not { Moves: { Count: > 0 } moves })
        {
            goOn();
            return;
        }
        RoomManager.Instance.ArrangeRooms(moves, ended =>
        {
            if (!ended.Succeeded)
            {
                SimpleManager.ReloadAfter(ended);
                return;
            }
            foreach ((OvRoom room, CellBlock? place) in moves)
            {
                if (Ship.roomEntities.Find(entity => entity.Id == room.RoomId) is not RoomMainEntity moved) continue;
                if (place is { } goal)
                    RoomManager.Instance.MoveRoomToGrid(moved, Ship.gridMap!.grid[goal.Column, goal.Row], Ship, playSmokeAnim: true,
                        unassignGrids: true);
                else RoomStore.Instance?.BeginRemovingRoom(moved, animateRoomRemoval: true);
            }
            goOn();
        });
    }

    /// <summary>Why the game has no place to offer.</summary>
    public static string WhyNowhere(RoomDesign design) => (design.RoomType == RoomType.Lift ? "Your lift reaches every floor already."
        : "No good place is left for it. First store a room that you need less.").Translate();

    /// <summary>What it means for the others, in words for the player.</summary>
    public static string Describe(RoomPlan plan)
    {
        string[] stored = [.. plan.Moves.Where(static move => move.Place == null).Select(static move => move.Room.RoomName)];
        return plan.Moves.Count == 0 ? "" : stored.Length == 0 ? "Others move over for it.".Translate()
            : "Others move over. Into the store: {0}".Translate(string.Join(", ", stored));
    }
}
