using Orvane.Game.Tutorial;

namespace Orvane.Game.Competition.Matchmaking.Inspection;

/// <summary>Looks at a ship that stands alone: it fills the view, can be dragged, and be seen from nearby and from afar.</summary>
public sealed class ShipCamera : Component
{
    private const float Nearest = 150, Farthest = 3000, FirstScale = 0.85f, UsualScale = 1.1f, LargestScale = 3, SecondsToFit = 0.5f;
    private const float FreeShare = 50, DragShare = 10, BlockingDrag = 10, WheelStep = 0.05f;

    private float shipCameraFitDistance = 1, currentScale = FirstScale, zoomMin = 0.2f, zoomMax = 4;

    /// <summary>Where the finger and the camera were when the player began to drag.</summary>
    private (Vector2 Finger, Vector2 Camera)? drag;

    /// <summary>How far two fingers were apart when they came down, and the scale then.</summary>
    private (float Apart, float Scale)? pinch;

    /// <summary>What the player moves. Null while the next one is built.</summary>
    public SceneObject? Ship { get; set; }

    /// <summary>Fingers that move apart by the whole screen lead from the farthest place to the nearest.</summary>
    /// <param name="spread">By so much they have moved apart, as a share of the screen's diagonal.</param>
    public static float Pinched(float from, float spread, float nearest, float farthest) =>
        Math.Clamp(from - spread * (farthest - nearest), nearest, Math.Max(nearest, farthest));

    /// <summary>Goes to where something of that size fills the view, and nothing of it is cut off.</summary>
    /// <param name="above">So much of the view's height is covered at its upper edge.</param>
    /// <param name="below">The same at the lower one.</param>
    public void MoveTo(Vector2 place, Vector2 size, float above, float below)
    {
        Camera camera = Object.Get<Camera>()!;
        float half = MathF.Tan(float.DegreesToRadians(camera.FieldOfView) / 2);
        float aspect = camera.Port.Width / camera.Port.Height;
        shipCameraFitDistance = Math.Max(1, Math.Max(size.X / aspect, size.Y / (1 - above - below)) / 2 / half);
        Box.Position = place + new Vector2(0, (above - below) * half * Math.Max(Nearest, UsualScale * shipCameraFitDistance));
        zoomMin = Nearest / shipCameraFitDistance;
        zoomMax = Math.Max(zoomMin, LargestScale);
        Stage.Tweens.Value(Object, currentScale, UsualScale, SecondsToFit, SetCurrentScale);
    }

    protected override void LateUpdate()
    {
        if (!Configuration.Instance.HasFocus || MenuPanelController.IsMenuPanelOpen || Ship is not { } ship || !ship.Exists()
            || TutorialManager.Instance.ScreenLock)
            return;
        // What lies over the ship has its own lists and sliders.
        if (drag != null || Stage.Pointer.Hovered?.GetAbove<InspectUI>() == null) InputHandler(ship);
    }

    protected override void OnDisable()
    {
        Ship = null;
        drag = null;
        currentScale = FirstScale;
    }

    private void InputHandler(SceneObject ship)
    {
        if (Stage.Pointer is { Fingers: 2 } fingers && fingers.Touch(0) is { } one && fingers.Touch(1) is { } other)
        {
            Pinch(Vector2.Distance(one, other));
            return;
        }
        pinch = null;
        float wheel = Configuration.Instance.MouseInputEnabled ? OvsKeyBindings.GetMWheel() : 0;
        if (wheel != 0)
        {
            SetCurrentScale(Math.Clamp(currentScale + wheel * WheelStep * Configuration.Instance.zoomSensitivity, zoomMin, zoomMax));
            drag = null;
        }
        else if (!Stage.Pointer.IsDown())
        {
            drag = null;
            ship.Interactable = true;
        }
        else if (drag is { } begun)
            Drag(ship, begun.Camera, (Stage.Pointer.Pixel - begun.Finger) / Math.Max(0.01f, Object.Get<Camera>()!.ZoomAt(0)));
        else drag = (Stage.Pointer.Pixel, Box.Position);
    }

    private void SetCurrentScale(float value)
    {
        currentScale = value;
        Box.Depth = -Math.Clamp(currentScale * shipCameraFitDistance, Nearest, Farthest);
    }

    private void Pinch(float apart)
    {
        pinch ??= (apart, currentScale);
        drag = null;
        SetCurrentScale(Pinched(pinch.Value.Scale,
            (apart - pinch.Value.Apart) / new Vector2(Stage.Screen.Width, Stage.Screen.Height).Length(), zoomMin, zoomMax));
    }

    /// <summary>
    /// The ship can be dragged until half of it and a little more is out of sight. Dragging it presses nothing that is on it.
    /// </summary>
    private void Drag(SceneObject ship, Vector2 start, Vector2 way)
    {
        Vector2 room = ship.Box.Size * (FreeShare + DragShare * currentScale) / 100;
        Vector2 middle = ship.Box.Position;
        Box.Position = Vector2.Clamp(start + new Vector2(-way.X, way.Y), middle - room, middle + room);
        if (Vector2.Distance(start, Box.Position) > BlockingDrag) ship.Interactable = false;
    }
}
