using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Menus;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Store;
using Orvane.Game.Store.Ads;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Deeds;

/// <summary>The player calls a construction off, or can't wait for its end.</summary>
public sealed partial class RoomWorksite
{
    /// <summary>The player watches an advertisement that ends a construction. That is offered once in a visit.</summary>
    public bool adRushing { get; private set; }

    public void SelectionMenuRoomCancel()
    {
        if (EntityPicture.Of<RoomMainEntity>(Display.selectedObject) is not { Room: { } record } room) return;
        Display.Deselect();
        string question = RoomWorks.IsRefit(record) ? "Call this off? The room stays as it was."
            : My.Purse.IsOfFleet ? "Are you sure you want to cancel the construction of this room? Supplies are not refunded."
            : "Are you sure you want to cancel the construction of this room? Only half of the construction costs will be refunded.";
        AlertController.Ask(() => ShipTolls.CallOff(My.Ship, record, My.Purse.IsOfFleet), () => record.ConstructionTimeRemaining,
            "Cancel Construction".Translate(), question.Translate(), () => CancelRoomConstruction(room), countdown: Countdown);
    }

    /// <summary>Rushes with an advertisement, or else for ridudiv or from the boost gauge. The last minutes are free.</summary>
    public void SelectionMenuRush(bool withAd)
    {
        if (!FleetRights.Allow(HelmDeed.RushRooms)
            || EntityPicture.Of<RoomMainEntity>(Display.selectedObject) is not { Room: { Locked: false } record } room) return;
        if (withAd)
        {
            AdManager.Instance.AskForConsent(RushWithAd);
            return;
        }
        // As the clock over the room reads.
        double Left() => (int)record.ConstructionTimeRemaining;
        Display.Deselect();
        if (BoostGaugeUI.ReadyFor(Left()) is { } gauge)
            gauge.Offer("Rush Room Construction", "Speed up room construction by {0}?", Left, () => RushRoomBoostGaugeConstruction(room));
        else new RushOffer(Left, static price =>
            "Speed up room construction for [cost-sprite] {0} {1}?".Translate(price.quantity, price.GetRewardName())) { IsPriced = true }
            .Ask("Rush Room Construction".Translate(), price => RushRoomConstruction(room, price));
    }

    /// <summary>Half of the price is back at once, as far as the stores go.</summary>
    private void CancelRoomConstruction(RoomMainEntity room)
    {
        if (room.Room is not OvMainRoom { RoomStatus: RoomStatus.Building or RoomStatus.Upgrading } record) return;
        RoomManager.Instance.CancelRoomConstruction(record.RoomId, SimpleManager.ReloadAfter);
        NotificationController.Instance().CancelNotification(NotificationType.UpgradeRoom, record.RoomId);
        Display.selectionBlocker.Active = false;
        foreach (OvResourceGroup entry in RoomWorks.Refund(record, My.Purse.IsOfFleet))
            PaymentHelper.Instance.MakeADeposit(entry.resourceType, StoreRooms.Fitting(My.Ship, entry).quantity);
        if (record.RoomStatus == RoomStatus.Upgrading) room.ConstructionFinished(canceled: true);
        else
        {
            foreach (CharacterEntity member in room.friendlyCharactersInRoom.ToArray()) CrewQuarters.Instance?.LeaveRoom(member);
            RoomManager.Instance.TakeDownRoom(room, Home!.playerShipEntity!);
            My.Ship.RemoveRoom(record);
        }
    }

    private void RushWithAd(bool isAccepted)
    {
        // An advertisement that nobody can show ends nothing.
        adRushing |= isAccepted;
        Display.Deselect();
    }

    private void RushRoomConstruction(RoomMainEntity room, OvResourceGroup price)
    {
        if (!RidudivExchange.CanPay(price)) return;
        if (room.Room is not { RoomStatus: RoomStatus.Building or RoomStatus.Upgrading } record) return;
        RoomManager.Instance.RushRoomConstruction(record.RoomId, Lock(record, ended => RushRoomConstructionComplete(ended, room)));
    }

    private void RushRoomConstructionComplete(Outcome ended, RoomMainEntity room)
    {
        if (!EndRush(room, ended)) return;
        room.StopRoomConstructionTimer();
        room.ConstructionFinished(canceled: false);
        NotificationController.Instance().CancelNotification(NotificationType.UpgradeRoom, room.Id);
    }

    private void RushRoomBoostGaugeConstruction(RoomMainEntity room)
    {
        if (room.Room is not { RoomStatus: RoomStatus.Building or RoomStatus.Upgrading } record) return;
        RoomManager.Instance.RushRoomBoostGaugeConstruction(record.RoomId, Lock(record, ended =>
        {
            // When the gauge was enough, the countdown in the room ends by itself.
            if (EndRush(room, ended)) RemindOfRoom(record);
        }));
    }

    /// <summary>Until there is an answer, also for whoever has left home by then.</summary>
    private Action<Outcome> Lock(OvRoom room, Action<Outcome> answered)
    {
        room.Locked = true;
        answered = this.WhileHere(answered);
        return ended =>
        {
            room.Locked = false;
            answered(ended);
        };
    }

    private bool EndRush(RoomMainEntity room, Outcome ended)
    {
        Display.selectionBlocker.Active = false;
        if (!ended.Succeeded)
        {
            AlertController.ShowFailure(ended);
            return false;
        }
        SoundManager.Instance.PlaySound("SpeedUp.ogg");
        room.Figure?.CreateBuildSmokeParticles();
        return true;
    }

    /// <summary>The reminder moves with the end of the work. What is done already needs none.</summary>
    public static void RemindOfRoom(OvRoom room)
    {
        if (room.ConstructionTimeRemaining <= 0)
            NotificationController.Instance().CancelNotification(NotificationType.UpgradeRoom, room.RoomId);
        else Remind(NotificationType.UpgradeRoom, room.RoomId, "Room Construction Complete",
            "{0} construction is now complete.".Translate(room.RoomName), room.ConstructionTimeRemaining);
    }
}
