namespace Orvane.Game.Entities.Ship.Figures;

/// <summary>A ship as menus draw it.</summary>
public sealed class ShipCanvasFigure : ShipFigure
{
    /// <summary>Changes at once: menus have movements of their own.</summary>
    public override void ShowShip(bool showExterior, bool animateScale, float scaleTime)
    {
        Object.Alpha = 1;
        SetShipExteriorOpacity(showExterior ? 1 : 0);
        ActivateAllCrews();
        ActivateAllModules();
    }
}
