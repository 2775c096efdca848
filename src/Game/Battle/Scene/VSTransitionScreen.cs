namespace Orvane.Game.Battle.Scene;

/// <summary>The usual versus screen. It shows ships with all that their captains have painted, stuck and built on them.</summary>
public sealed class VSTransitionScreen : VersusScreen
{
    protected override void ShowShip(VSTransitionShip place, OvShip? ship)
    {
        if (FeatureManager.enableTrueVSDisplay && ship?.ShipDesign != null) place.CreateShip(ship);
        else base.ShowShip(place, ship);
    }
}
