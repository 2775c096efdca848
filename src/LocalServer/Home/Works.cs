using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Building sites and laboratories on ships. Their work ends by itself, whether anybody looks or not.</summary>
internal static class Works
{
    /// <summary>In seconds. A game sees the end of a work a little earlier than its request arrives.</summary>
    public const int Lead = 3;

    /// <summary>
    /// Ends what has ended since somebody last asked for the ship or its rooms, and tells how many things each room has made for battles,
    /// and when the last of them was ready.
    /// </summary>
    public static (int Count, DateTime End)[] CatchUp(Player player)
    {
        (OvMainRoom Room, int Queued)[] before =
            [.. player.All<OvMainRoom>().Select(static room => (room, AmmunitionAnswers.CountQueued(room)))];
        foreach (OvMainRoom room in player.All<OvMainRoom>())
        {
            if (Goal(room) is not { } goal || Remaining(player, room) > 0) continue;
            RoomWorks.Finish(room, goal, room.ConstructionStartDate.AddSeconds(goal.ConstructionTime));
            player.Save(room);
            // A drill digs from then on, and on a lucky day more, whether somebody has seen that day or not.
            if (goal.ManufactureType == ItemType.Mineral) SituationBook.Announce(player, room.ManufactureStartDate.Date);
        }
        // Research is the player's, not the ship's.
        if (player.League > 0) player.World.CatchUp(player.World.Player(player.Id), typeof(OvResearch));
        else FinishResearch(player);
        foreach (OvMainRoom room in player.All<OvMainRoom>()) AmmunitionAnswers.BookFinished(player, room);
        (int Count, DateTime End)[] made =
        [
            .. before.Select(static own => (Count: own.Queued - AmmunitionAnswers.CountQueued(own.Room), own.Room.ManufactureStartDate))
                .Where(static own => own.Count > 0),
        ];
        if (player.All<OvShip>() is not [var ship, ..]) return made;
        if (ship is { UpgradeShipDesign: not null } && Remaining(player, ship) <= 0 && !player.World.KeepsHull(player))
            NewHull.Finish(player, ship);
        // Ships of the first days have never been on a map.
        if (ship.DestinationStarSystemId == 0) Voyages.Arrive(player, ship);
        return made;
    }

    /// <summary>How long the work on a room still takes, in seconds; 0 when nothing is being built.</summary>
    public static double Remaining(Player player, OvRoom room) =>
        Goal(room) is { } goal ? Left(player, room.ConstructionStartDate, goal.ConstructionTime) : 0;

    public static double Remaining(Player player, OvShip ship) => ship is { ShipDesign: { } hull, UpgradeShipDesign: { } goal }
        ? Left(player, ship.UpgradeStartDate, HullWorks.Duration(player.Get<OvUser>(), hull, goal)) : 0;

    public static double Remaining(Player player, OvResearch research) =>
        Math.Max(0, (research.ResearchEndDate - player.Now).TotalSeconds - Lead);

    public static double Remaining(Player player, OvCharacter member) =>
        Math.Max(0, (member.TrainingEndDate - player.Now).TotalSeconds - Lead);

    /// <summary>So many points are left of the hull, which mends itself from now on.</summary>
    public static void SetHull(Player player, double points)
    {
        OvShip ship = player.Get<OvShip>();
        ship.Hp = points;
        ship.UpdateDate = player.Now;
        player.Save(ship);
    }

    /// <summary>Gives a room other looks; 0 is its own. That is a work, too.</summary>
    public static void Refit(Player player, OvMainRoom room, int skinId)
    {
        if (room.CurrentSkinId == skinId) return;
        Collecting.Empty(player, room);
        room.PreviousSkinId = room.CurrentSkinId;
        room.CurrentSkinId = skinId;
        RoomWorks.Begin(room, room.RoomDesign!, player.Now);
        player.Save(room);
    }

    /// <summary>The room is as it was before the work on it. False when it was a new one, which is gone then.</summary>
    public static bool CallOff(Player player, OvMainRoom room)
    {
        if (room.ServerRoomStatus == RoomStatus.Building)
        {
            SendCrewAway(player, room);
            player.Delete(room);
            return false;
        }
        // Whoever hurries the work moves its construction's start, but not this date.
        if (RoomWorks.IsUpgrade(room.RoomDesign!, room.UpgradeToRoomDesign!))
            TaskBook.Count(player, ObjectiveType.UpgradeRooms, -1, room.ManufactureStartDate);
        room.CurrentSkinId = room.PreviousSkinId;
        RoomWorks.Finish(room, room.RoomDesign!, player.Now);
        player.Save(room);
        return true;
    }

    /// <summary>Takes a room off the ship with all that is in it.</summary>
    public static void Store(Player player, OvMainRoom room)
    {
        SendCrewAway(player, room);
        room.ServerRoomStatus = RoomStatus.Inventory;
        room.Column = -1;
        room.Row = -1;
        room.ModuleItems = [];
        player.Save(room);
    }

    /// <summary>Everybody in the room goes to the lounge.</summary>
    public static void SendCrewAway(Player player, OvMainRoom room)
    {
        foreach (OvMainCharacter member in player.All<OvMainCharacter>().Where(member => member.RoomId == room.RoomId))
            CrewPlaceAnswers.Leave(player, member);
    }

    /// <summary>Not a moment early: by then the game may have finished another rocket of the old kind.</summary>
    private static void FinishResearch(Player player)
    {
        SituationBook.LookBack(player);
        if (player.All<OvResearch>().UnderWay() is not { } research || research.ResearchEndDate > player.Now) return;
        ResearchAnswers.Finish(player, research);
        // What most of it brings shows only when it is used.
        Inbox.TellAtOnce(player, $"Your laboratory has finished this: {research.ResearchDesign!.ResearchName}.", research.ResearchEndDate);
    }

    /// <summary>
    /// Nobody stays in a room that isn't there any more. Whoever has finished a training outside of a gym, where nobody asks them
    /// about it, has learned it all the same.
    /// </summary>
    public static void LookAfterCrew(Player player)
    {
        foreach (Untaught untaught in player.All<Untaught>())
        {
            player.Delete(untaught);
            if (player.Find<OvMainCharacter>(untaught.UntaughtId) is { CharacterActions: [] } member) Shipyard.Teach(player, member);
            if (player.Find<OvMainRoom>(untaught.UntaughtId) is { RoomActions: [] } site)
                Shipyard.Order(player, site, FirstOrders.Of(site.RoomDesign!));
        }
        Dictionary<int, OvMainRoom> rooms = player.All<OvMainRoom>().ToDictionary(static room => room.RoomId);
        foreach (OvMainCharacter member in player.All<OvMainCharacter>())
        {
            OvMainRoom? room = rooms.GetValueOrDefault(member.RoomId);
            bool isLost = member.RoomId != 0 && room == null;
            bool hasLearned = member.TrainingDesignId != 0 && member.TrainingEndDate <= player.Now && room?.RoomType != RoomType.Training;
            if (isLost) CrewPlaceAnswers.Leave(player, member);
            if (hasLearned) TrainingAnswers.Complete(player, member);
        }
    }

    private static RoomDesign? Goal(OvRoom room) =>
        room.ServerRoomStatus is RoomStatus.Building or RoomStatus.Upgrading ? room.UpgradeToRoomDesign : null;

    private static double Left(Player player, DateTime start, int duration) =>
        Math.Max(0, duration - Lead - (player.Now - start).TotalSeconds);
}
