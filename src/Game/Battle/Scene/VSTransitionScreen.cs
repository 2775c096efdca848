using Orvane.Game.Startup;

namespace Orvane.Game.Battle.Scene;

/// <summary>The usual one: it shows the ships themselves, with what their captains have built on them.</summary>
public sealed class VSTransitionScreen : VersusScreen
{
    protected override void ShowShip(VSTransitionShip place, OvShip? ship)
    {
        if (FeatureManager.enableTrueVSDisplay && ship?.ShipDesign != null) place.CreateShip(ship);
        else base.ShowShip(place, ship);
    }
}
