/*
 * Takes the price, mends the ship's record and then asks the server through RushShipRepair.
 * RepairShip pays and goes on to RepairShipConfirmed, which can also be called alone when there is
 * nothing to pay. After a refusal the hit points are put back first, then the ridudiv, and the
 * caller's action runs last.
 */
using Orvane.Game.Home.Menus.Repairs;
using Orvane.Game.Store;

namespace Orvane.Game.Home.Rooms.Ships;

/// <summary>Mending the player's ship at once. It is whole before the server answers; when that refuses, everything is as it was.</summary>
public sealed partial class ShipManager
{
    /// <summary>Opens the repairs panel for a damaged ship.</summary>
    public void RepairShipRequested()
    {
        if (playerOvShip is { } ship && ship.ShipCurrentHP < Math.Truncate(ship.MaxHp / 100)) AlertController.ShowShipRepairsPanel();
    }

    public void RepairShip(OvResourceGroup ridudivCost, Action<Outcome>? endAction)
    {
        if (!RidudivExchange.CanPay(ridudivCost)) return;
        My.Purse.Ridudiv -= ridudivCost.quantity;
        SoundManager.Instance.PlaySound("SpeedUp.ogg");
        RepairShipConfirmed(ended =>
        {
            // Added back rather than reset, so that whatever else changed the purse meanwhile is
            // kept.
            if (!ended.Succeeded) My.Purse.Ridudiv += ridudivCost.quantity;
            endAction?.Invoke(ended);
        }, isPaid: true);
    }

    public void RepairShipConfirmed(Action<Outcome>? endAction, bool isPaid = false)
    {
        NotificationController.Instance().CancelNotification(NotificationType.HealShip, 0);
        OvMainShip ship = PlayerShip;
        (double Hp, double ConvertedHp, double InitialHP) before = (ship.Hp, ship.ConvertedHp, ship.InitialHP);
        double whole = ship.MaxHp;
        // Hp is in points, the other two in hundredths: a MaxHp of 12,000 makes Hp 120.
        ship.Hp = whole / 100;
        ship.ConvertedHp = whole;
        ship.InitialHP = whole;
        RushShipRepair(ended =>
        {
            if (!ended.Succeeded) (ship.Hp, ship.ConvertedHp, ship.InitialHP) = before;
            endAction?.Invoke(ended);
        }, isPaid);
    }
}
