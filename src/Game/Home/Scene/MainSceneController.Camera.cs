using Orvane.Game.Cosmetics;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Home.Scene;

/// <summary>
/// How near the player looks at the ship, and what follows from it.
/// The camera stands before the ship; larger scales are farther away.
/// </summary>
public partial class MainSceneController
{
    /// <summary>The farthest that the camera goes from the ship, the nearest, and the farthest where it stands on arrival.</summary>
    public const float MaxFocusCameraZoomDistance = 3000, ShipViewportDefaultZ = 150, ShipViewportThresholdZ = 400;

    private const float ORBIT_MIN_SCALE = 0.95f, ORBIT_MAX_SCALE = 1.05f;
    private const float UsualDistance = 1.5f, TutorialScale = 1.4f;

    /// <summary>So far beyond where the camera usually stands the hull begins to close.</summary>
    private const float ClosingDistance = 0.1f;

    /// <summary>The camera's distance in distances at which the ship fills the screen.</summary>
    public float currentScale = 1;

    public float zoomDefault = 1.1f, zoomMin, zoomMax = 2.5f;

    /// <summary>Between these scales the hull closes over the rooms.</summary>
    public float zoomExteriorDisplayThresholdMin = 0.8f, zoomExteriorDisplayThresholdMax = 0.8f;

    /// <summary>A dark rim that comes as the player looks closely.</summary>
    public Image zoomEffect = null!;

    protected float shipCameraFitDistance = 1, screenRatio = 1;
    protected Vector2 defaultRes;

    private ScreenSize fittedScreen;

    /// <summary>Where the camera stands at the current scale, also while it is on its way there.</summary>
    public float CameraDepth => focusCamera.Box.Depth - focusCamera.Box.WorldDepth - CameraDistance;

    private float CameraDistance => Math.Clamp(currentScale * shipCameraFitDistance, ShipViewportDefaultZ, MaxFocusCameraZoomDistance);

    /// <summary>Fits the camera to the ship and the screen.</summary>
    public void SetupCameraDefaults()
    {
        zoomExteriorDisplayThresholdMin = 1.5f;
        zoomExteriorDisplayThresholdMax = 1.8f;
        fittedScreen = Stage.Screen;
        Vector2 screen = focusCamera.Port.Size;
        // The hull with its engines is larger than the cells in it. In a broad window its height decides.
        Vector2 hull = playerShipEntity!.Figure!.shipExterior!.Box.Size;
        float halfHeight = MathF.Tan(float.DegreesToRadians(focusCamera.FieldOfView) / 2);
        float halfWidth = halfHeight * screen.X / screen.Y;
        bool isTall = hull.X * screen.Y <= hull.Y * screen.X;
        screenRatio = isTall ? screen.Y / defaultRes.Y : screen.X / defaultRes.X;
        shipCameraFitDistance = isTall ? hull.Y / 2 / halfHeight : hull.X / 2 / halfWidth;
        zoomDefault = TutorialManager.TutorialCompleted
            ? EvenScale(Math.Min(Math.Max(shipCameraFitDistance, ShipViewportDefaultZ) * UsualDistance, ShipViewportThresholdZ)
                / shipCameraFitDistance)
            : TutorialScale;
        zoomMin = ShipViewportDefaultZ / shipCameraFitDistance;
        float closing = Math.Max(0, zoomDefault + ClosingDistance - zoomExteriorDisplayThresholdMin);
        zoomExteriorDisplayThresholdMin += closing;
        zoomExteriorDisplayThresholdMax += closing;
        zoomMax = Math.Max(zoomMax, zoomExteriorDisplayThresholdMax + ClosingDistance);
    }

    public void SetCurrentScale(float value)
    {
        currentScale = value;
        UpdateShipZoomEffect();
        UpdateZoomCameraPos();
        UpdateOrbit();
    }

    /// <summary>From afar the hull is closed. While something is chosen, it stays as it is.</summary>
    public void UpdateShipZoomEffect()
    {
        float closing = zoomExteriorDisplayThresholdMin, closed = zoomExteriorDisplayThresholdMax;
        if (uiManager.selectedObject == null && playerShipEntity is { } ship)
        {
            ship.Figure?.SetShipExteriorOpacity(Ratio.Of(currentScale - closing, closed - closing));
            SetHullTouchable(currentScale > Math.Min(closing * 1.1f, closed * 0.9f));
        }
        float rim = 1 - Ratio.Of(currentScale - zoomMin, closing - zoomMin);
        zoomEffect.Color = zoomEffect.Color with { A = rim };
        zoomEffect.Object.Active = rim > 0;
    }

    /// <summary>Whoever paints the ship opens and closes the hull by themselves.</summary>
    private void FollowScale()
    {
        if (ShipColorPickerPanel.Shown == null) UpdateShipZoomEffect();
        UpdateZoomCameraPos();
    }

    private void UpdateZoomCameraPos() => focusCamera.Box.Depth = CameraDepth;

    private void SetHullTouchable(bool state)
    {
        playerShipEntity?.Figure?.shipExterior?.Get<Image>()?.BlocksPointer = state;
    }

    /// <summary>
    /// The nearest scale at which the art has whole pixels and the rooms
    /// are open. Half ones do where the ship would not fit between what the display covers.
    /// </summary>
    private float EvenScale(float scale)
    {
        float filling = PixelsAt(1);
        float whole = Math.Max(1, MathF.Round(PixelsAt(scale)));
        if (filling / whole > zoomExteriorDisplayThresholdMin) whole++;
        while (whole > Math.Max(1, filling)) whole -= 0.5f;
        float free = whole;
        while (free > 1 && FreePlace(free) == null) free -= 0.5f;
        if (FreePlace(free) != null) whole = free;
        return filling / whole;
    }

    /// <summary>The pixels on the screen for one of the art.</summary>
    internal float PixelsAt(float scale, float behindShip = 0) =>
        focusCamera.Port.Height / 2 / MathF.Tan(float.DegreesToRadians(focusCamera.FieldOfView) / 2)
        / (scale * shipCameraFitDistance + behindShip);

    /// <summary>Fits the ship into a window of another shape.</summary>
    private void FollowScreen()
    {
        if (!gameReady || fittedScreen == Stage.Screen) return;
        bool isUsual = currentScale == zoomDefault;
        SetupCameraDefaults();
        currentScale = isUsual ? zoomDefault : Math.Clamp(currentScale, zoomMin, zoomMax);
        FollowScale();
        UpdateOrbit();
    }
}
