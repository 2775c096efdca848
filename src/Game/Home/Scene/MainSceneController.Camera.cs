namespace Orvane.Game.Home.Scene;

/// <summary>How the player looks at the ship.</summary>
public partial class MainSceneController
{
    /// <summary>The farthest that the camera goes from the ship.</summary>
    public const float MaxFocusCameraZoomDistance = 3000;

    /// <summary>Greater is nearer; at 1 the ship fills the screen.</summary>
    public float currentScale = 1;

    public float zoomMax = 2.5f;

    /// <summary>Up to here the hull fades out before the rooms.</summary>
    public float zoomExteriorDisplayThresholdMax = 0.8f;

    public void PanCameraToTarget(SceneObject obj) => SetFocusTarget(obj, true, 0.5f, refocusOnShip: true);

    /// <summary>Centres the camera on an object, and on the ship again afterwards if asked for.</summary>
    public void SetFocusTarget(SceneObject target, bool animate, float animTime = 0, float delay = 0, bool refocusOnShip = false,
        bool final = false) => Pending.Note();

    /// <summary>Centres the camera on the ship and changes the scale over a time.</summary>
    public void EnvelopCanvasOverShip(float scaleMod, float time) => Pending.Note();
}
