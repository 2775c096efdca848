namespace Orvane.Game.Entities.Ship;

/// <summary>A ship in a menu.</summary>
public sealed class ShipCanvasEntity : ShipEntity
{
    /// <summary>At once: menus have movements of their own.</summary>
    public override void ShowShip(bool showExterior, bool animateScale = false, float scaleTime = 0)
    {
        if (Object is { } picture) picture.Alpha = 1;
        SetShipExteriorOpacity(showExterior ? 1 : 0);
        ActivateAllCrews();
        ActivateAllModules();
    }
}
