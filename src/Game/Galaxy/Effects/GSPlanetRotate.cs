/*
 * Moves a planet on the orbit of GSOrbit, holds it still while its mission is read, and flips the
 * mission panel when the planet changes to the other half of the circle.
 */
using Orvane.Game.Galaxy.Missions;

namespace Orvane.Game.Galaxy.Effects;

/// <summary>The orbit of a planet, whose mission always lies on its outer side.</summary>
public sealed class GSPlanetRotate : GSOrbit
{
    protected override bool IsStill => base.IsStill || Object.GetAbove<GSMissionControllerCanvas>() is { IsRead: true };

    protected override void Moved(float angle)
    {
        if (Object.Get<GSPlanetCanvas>() is not { MissionPanelComp: { } panel }) return;
        // At exactly 90 or 270 degrees neither side holds, so the panel stays as it is.
        bool isLeft = angle is > 90 and < 270;
        bool isRight = angle is < 90 or > 270;
        if (isLeft && panel.CurrentDirection == GSMissionLayerCanvas.GSMISSION_DIRECTION_LEFT
            || isRight && panel.CurrentDirection == GSMissionLayerCanvas.GSMISSION_DIRECTION_RIGHT)
            panel.Flip();
    }
}
