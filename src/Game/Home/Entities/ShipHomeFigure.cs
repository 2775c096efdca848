using Orvane.Game.Entities.Ship.Figures;
using Orvane.Game.Galaxy;

namespace Orvane.Game.Home.Entities;

/// <summary>The player's own ship as it is seen at home.</summary>
public sealed class ShipHomeFigure : ShipFigure
{
    private const float FadeSeconds = 0.5f;

    /// <summary>The hull opens or closes a moment after the ship has come into view.</summary>
    public override void ShowShip(bool showExterior, bool animateScale, float scaleTime)
    {
        float opacity = showExterior ? 1 : 0;
        if (GalaxyTransitionController.Instance is { IsGalaxyMapVisible: true })
        {
            Object.Alpha = 1;
            SetShipExteriorOpacity(opacity);
        }
        else
        {
            Object.Fade(1, FadeSeconds);
            foreach (SceneObject? layer in (ReadOnlySpan<SceneObject?>)[shipExterior, exteriorWeaponsLayer])
                if (layer.Exists()) layer.Fade(opacity, FadeSeconds).After(FadeSeconds);
            if (animateScale) GrowIn(scaleTime);
        }
        ActivateAllCrews();
        ActivateAllModules();
    }

    /// <summary>Lets the rooms and the crew take touches, or lets touches pass.</summary>
    public void SetInnerLayerState(bool state)
    {
        if (!innerLayer.Exists()) return;
        innerLayer.Alpha = 1;
        innerLayer.Interactable = state;
        innerLayer.AcceptsPointer = state;
    }

    /// <summary>The player may found, join or leave a fleet while the ship is in view, or give it another badge.</summary>
    protected override void Start() => Follow(() => (Ship.OvShip?.AllianceId, Ship.OvShip?.AllianceSpriteId), _ => UpdateFleetFlagIcon());
}
