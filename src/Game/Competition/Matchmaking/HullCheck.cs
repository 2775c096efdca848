using Orvane.Game.Home.Rooms.Ships;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>
/// A damaged ship gives its captain something to think about before a fight; one that can't fight is brought to its repairs, and one
/// that isn't here stays where it is.
/// </summary>
public static class HullCheck
{
    public static void Then(Action fight, bool isRaid = false)
    {
        if (My.Place.Battles.Absence is { } reason) AlertController.ShowError(reason.Translate());
        else if (!HullRepair.CanFight(My.Ship.ShipCurrentHP, isRaid))
            AlertController.ShowAlert("Ship Damaged".Translate(),
                "Your ship is in a critical state! Please repair your ship first before going into battle.".Translate(), isError: true);
        else if (HullRepair.SecondsLeft(My.Ship) > 0)
            AlertController.ShowOptionPanel("Ship Damaged".Translate(),
                (isRaid ? "Your ship is under repair, are you sure you want to engage in combat?"
                    : "Your ship is under repair. Are you sure you want to engage in combat?").Translate(), fight);
        else fight();
    }
}
