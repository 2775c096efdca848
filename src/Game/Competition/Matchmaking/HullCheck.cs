using Orvane.Game.Home.Rooms.Ships;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>
/// A damaged ship gives its captain something to think about before a fight; one that can't fight is brought to its repairs.
/// </summary>
public static class HullCheck
{
    public static void Then(Action fight)
    {
        OvMainShip ship = My.Ship;
        double points = ship.ShipCurrentHP;
        if (!HullRepair.CanFight(points))
            AlertController.ShowAlert("Ship Damaged".Translate(),
                "Your ship is in a critical state! Please repair your ship first before going into battle.".Translate(), isError: true,
                static () => ShipManager.Instance.RepairShipRequested(null));
        else if (points < ship.MaxHp / 100)
            AlertController.ShowOptionPanel("Ship Damaged".Translate(),
                "Your ship is under repair. Are you sure you want to engage in combat?".Translate(), fight);
        else fight();
    }
}
