using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Menus;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Store;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Building;

/// <summary>What the ship is ready for can be built, and only so many rooms at a time.</summary>
public static class Builders
{
    /// <summary>Whoever wants a room now is asked to pay for the end of another. Only its last minutes are free.</summary>
    public static bool CostRidudiv => InTheWay.Any(static site => RushPrice(site) > 0);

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
        : design.IsForMounts ? "It stands on striped cells only. Move what is there closer together, or store it."
        : "No place is left for it. Press a room, then drag it closer to others, or store one.").Translate();

    /// <summary>A room takes one work after the other. Nothing is paid for one that the server would refuse.</summary>
    public static bool AreDoneWith(OvRoom? room)
    {
        if (room is { RoomStatus: RoomStatus.Normal }) return true;
        AlertController.ShowError("This room is being worked on. It can be changed again when that is done.".Translate());
        return false;
    }

    /// <summary>
    /// Begins once the player has what the room costs, and a builder. With everybody at work they are first asked about the end of what is
    /// nearest to it, but pay for that last: nobody shall end a work for a room that they can't have.
    /// </summary>
    public static void WhenFree(Component asker, RoomPrice price, Action begin)
    {
        OvRoom[] ending = [.. InTheWay];
        if (ending.Length == 0)
        {
            price.Raise(asker, begin);
            return;
        }
        new RushOffer(() => ending[^1].ConstructionTimeRemaining, rush =>
            "You have reached the maximum number of concurrent constructions allowed. Do you wish to spend {0} {1} to complete the construction of {2}?"
                .Translate(rush.quantity, rush.GetRewardName(), string.Join(", ", ending.Select(static record => record.NameWhenReady)))
                + (ending is [var site] && IsFreeByGauge(site)
                    ? $"\n{"It can be ended for nothing: CLICK the room, then \"Rush\".".Translate()}" : ""))
        {
            OfAll = () => ending.Sum(RushPrice),
        }.Ask("Construction Limit Reached".Translate(), rush =>
        {
            if (FleetRights.Allow(HelmDeed.RushRooms)) (price + new RoomPrice(0, 0, 0, rush.quantity)).Raise(asker, Rush);
        });

        void Rush()
        {
            // The work has gone on while the player bought what was missing. At the starbase others may have begun something else.
            if (!RoomWorks.HasFreeBuilder(My.Ship) && Sites.FirstOrDefault(site => ending.Contains(site.Room)) is { Room: { } record } next)
                RoomManager.Instance.ConfirmNewBuildRushRoom(next, RushPrice(record).ToRidudivObject(), () =>
                {
                    RoomWorksite.RemindOfRoom(record);
                    Rush();
                });
            else WhenFree(asker, price, begin);
        }
    }

    /// <summary>The works that have to end first.</summary>
    private static IEnumerable<OvRoom> InTheWay => Sites.Take(RoomWorks.InTheWay(My.Ship)).Select(static site => site.Room!);

    private static IEnumerable<RoomMainEntity> Sites => MainSceneController.Instance?.playerShipEntity?.Sites ?? [];

    /// <summary>What the gauge leaves of the work may be its free last minutes.</summary>
    private static bool IsFreeByGauge(OvRoom site) => FleetRights.Has(HelmDeed.RushRooms)
        && BoostGaugeUI.Ready?.GetBoostGaugeAmount() >= site.ConstructionTimeRemaining - RidudivPrices.FreeSeconds;

    private static int RushPrice(OvRoom site) => Prices.GetSpeedUpCostWithConstructionTime(site.ConstructionTimeRemaining);
}
