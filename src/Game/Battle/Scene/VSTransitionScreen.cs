namespace Orvane.Game.Battle.Scene;

/// <summary>The usual one. Captains are judged by what they have painted, stuck and built on their ships.</summary>
public sealed class VSTransitionScreen : VersusScreen
{
    protected override void ShowShip(VSTransitionShip place, OvShip? ship)
    {
        if (FeatureManager.enableTrueVSDisplay && ship?.ShipDesign != null) place.CreateShip(ship);
        else base.ShowShip(place, ship);
    }
}
