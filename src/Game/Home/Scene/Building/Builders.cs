using Orvane.Game.Home.Rooms;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Store;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Building;

/// <summary>What the ship is ready for can be built, and only so many rooms at a time.</summary>
public static class Builders
{
    /// <summary>Tells the player what the room still asks for.</summary>
    public static bool Allow(RoomDesign design)
    {
        if (design.RequirementsMet) return true;
        AlertController.ShowAlert(new("Requirements Not Met".Translate(),
            "You cannot place this room on your ship until the following requirements have been fulfilled:".Translate(),
            IsError: true, Requirements: design.RequirementSets));
        return false;
    }

    /// <summary>Why the game has no free place to offer.</summary>
    public static string WhyNowhere(RoomDesign design) => (design.RoomType == RoomType.Lift ? "Your lift can't go any further."
        : "No place is left for it. First store a room that you need less.").Translate();

    /// <summary>A room takes one work after the other. Nothing is paid for one that the server would refuse.</summary>
    public static bool AreDoneWith(OvRoom? room)
    {
        if (room is { RoomStatus: RoomStatus.Normal }) return true;
        AlertController.ShowError("This room is being worked on. It can be changed again when that is done.".Translate());
        return false;
    }

    /// <summary>Begins at once, or after the player has paid for the end of what is nearest to it.</summary>
    public static void WhenFree(Action begin)
    {
        if (RoomWorks.HasFreeBuilder(My.Ship)
            || MainSceneController.Instance?.playerShipEntity?.GetRoomWithShortestConstructionTime() is not { Room: { } record } next)
        {
            begin();
            return;
        }
        new RushOffer(() => record.ConstructionTimeRemaining, price =>
            "You have reached the maximum number of concurrent constructions allowed. Do you wish to spend {0} {1} to complete the construction of {2}?"
                .Translate(price.quantity, price.GetRewardName(), record.RoomName))
            .Ask("Construction Limit Reached".Translate(), price =>
            {
                if (FleetRights.Allow(HelmDeed.RushRooms)) RoomManager.Instance.ConfirmNewBuildRushRoom(next, price, begin);
            });
    }
}
