using System.Collections;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Home.Scene;

/// <summary>The player moves the camera: wheel, two fingers or keys for the distance, a drag or keys for the place.</summary>
public partial class MainSceneController
{
    private const float zoomSpeed = 0.05f, pinchSensitivity = 1;

    /// <summary>How far a second with a key leads, in turns of the wheel.</summary>
    private const float KeyTurns = 6;

    /// <summary>How far beyond its target the view can be dragged, in percent of the target for each unit of scale.</summary>
    private const float maxDragDistanceX = 10, maxDragDistanceY = 10;

    /// <summary>Speeds of the camera with the keys, in units each second.</summary>
    private static readonly Vector2 velocityHorizontal = new(-600, 0), velocityVertical = new(0, -600);

    protected bool panningDisabled, zoomingDisabled;

    private bool mouseReleased, hadFinger, didMoveThisFrame;
    private Vector2 lastMousePos, initialMousePos, initialViewPortPos, maxViewPortPos;
    private float initialTouchDistance, initialTouchScale;

    /// <summary>Lets the player change the distance, and nothing else, while they carry something.</summary>
    public void DoScalingWhenMovingWithObject()
    {
        if (currentMainSceneState != MainSceneState.Default || zoomingDisabled) return;
        if (Stage.Pointer.Fingers == 2) Pinch();
        else TurnWheel();
        FollowScale();
    }

    /// <summary>The point of the ship's plane under a pixel.</summary>
    public Vector2 GetTouchPositionInMainscene(Vector2 touchPos) => focusCamera.FromScreen(touchPos);

    /// <summary>Where the pointer is now. The tracker comes there when the frame ends.</summary>
    public Vector2 PointedPlace => GetTouchPositionInMainscene(PointedPixel);

    private Vector2 PointedPixel =>
        Stage.Pointer.Touch(0) ?? Vector2.Clamp(Stage.Pointer.Pixel, default, new(Stage.Screen.Width, Stage.Screen.Height));

    /// <summary>Moves on with a key, or at the edge of the screen while something is carried.</summary>
    /// <param name="velocity">For a second.</param>
    public void MoveDirection(Vector2 velocity)
    {
        if (!focusTarget.Exists()) return;
        (Vector2 low, Vector2 high) = DragBounds(focusTarget.Box);
        Vector2 step = velocity * Stage.Clock.RealDelta * Math.Min(currentScale * shipCameraFitDistance / ShipViewportDefaultZ, 1);
        focusCamera.Box.Position = maxViewPortPos = Vector2.Clamp(focusCamera.Box.Position + step, low, high);
    }

    private IEnumerator InputHandler()
    {
        while (true)
        {
            if (Configuration.Instance.HasFocus)
            {
                UpdateMouseTrackerPosition();
                if (IsCameraFree) MoveCamera();
            }
            yield return Yielders.EndOfFrame;
        }
    }

    private bool IsCameraFree => MenuPanelController.IsCameraPlayerInputAllowed && !AlertController.CoversScreen
        && !uiManager.mouseDragging && uiManager.hand.Load is null or { IsHeld: false }
        && gameReady && focusTarget.Exists() && !TutorialManager.Instance.ScreenLock && currentMainSceneState == MainSceneState.Default;

    /// <summary>What is pressed or turned there is for the display.</summary>
    private bool IsOverDisplay
    {
        get
        {
            for (SceneObject? item = Stage.Pointer.Hovered; item != null; item = item.Parent)
                if (item == uiCanvas.Object || item == foreCanvas.Object) return true;
            return false;
        }
    }

    /// <summary>A drag that began there belongs to the display, wherever it leads.</summary>
    private bool IsHeldByDisplay => Stage.Pointer.Holds(uiCanvas.Object) || Stage.Pointer.Holds(foreCanvas.Object);

    private void MoveCamera()
    {
        if (CheckScaling())
        {
            FollowScale();
            mouseDragging = false;
            ignorePanning = true;
        }
        else if (!panningDisabled)
        {
            InputUpdate();
            ignorePanning = false;
        }
        UpdateOrbit();
    }

    private void UpdateMouseTrackerPosition()
    {
        if (Stage.Pointer.Fingers > 1) return;
        Vector2 pixel = PointedPixel;
        didMoveThisFrame = pixel != lastMousePos;
        lastMousePos = pixel;
        mouseTracker.Box.WorldPosition = GetTouchPositionInMainscene(pixel);
    }

    /// <summary>True when the player has changed the distance, or holds what changes it.</summary>
    private bool CheckScaling()
    {
        if (zoomingDisabled) return false;
        bool isNearer = OvsKeyBindings.GetButton("Camera Zoom (In)");
        if (isNearer || OvsKeyBindings.GetButton("Camera Zoom (Out)"))
        {
            SetScaleWithin(currentScale + zoomSpeed * KeyTurns * Stage.Clock.RealDelta * screenRatio * (isNearer ? -1 : 1));
            return true;
        }
        if (Stage.Pointer.Fingers != 2) return !IsOverDisplay && TurnWheel();
        Pinch();
        return true;
    }

    private bool TurnWheel()
    {
        float wheel = Configuration.Instance.MouseInputEnabled ? OvsKeyBindings.GetMWheel() : 0;
        float before = currentScale;
        if (wheel == 0) return false;
        Vector2 pointed = GetTouchPositionInMainscene(Stage.Pointer.Pixel);
        SetScaleWithin(currentScale + wheel * zoomSpeed * Configuration.Instance.zoomSensitivity * screenRatio);
        if (currentScale == before) return false;
        UpdateZoomCameraPos();
        KeepUnderPointer(pointed);
        return true;
    }

    /// <summary>Keeps what the player looks at in its place on the screen.</summary>
    private void KeepUnderPointer(Vector2 pointed)
    {
        if (!focusTarget.Exists()) return;
        (Vector2 low, Vector2 high) = DragBounds(focusTarget.Box);
        Vector2 shift = pointed - GetTouchPositionInMainscene(Stage.Pointer.Pixel);
        focusCamera.Box.Position = maxViewPortPos = Vector2.Clamp(focusCamera.Box.Position + shift, low, high);
    }

    private void Pinch()
    {
        float distance = Vector2.Distance(Stage.Pointer.Touch(0) ?? default, Stage.Pointer.Touch(1) ?? default);
        if (initialTouchDistance == 0)
        {
            initialTouchDistance = distance;
            initialTouchScale = currentScale;
        }
        float screenDiagonalLength = new Vector2(Stage.Screen.Width, Stage.Screen.Height).Length();
        SetScaleWithin(initialTouchScale
            - (distance - initialTouchDistance) / screenDiagonalLength * pinchSensitivity * (zoomMax - zoomMin));
    }

    private void SetScaleWithin(float scale) => currentScale = Math.Clamp(scale, zoomMin, zoomMax);

    private void InputUpdate()
    {
        initialTouchDistance = 0;
        if (ignorePanning || PanWithKeys()) return;
        if (Stage.Pointer.IsDown() || Stage.Pointer.Fingers == 1 && didMoveThisFrame)
        {
            if (mouseDragging) Drag();
            else if (!IsOverDisplay && !IsHeldByDisplay)
            {
                mouseDragging = true;
                initialMousePos = mouseTracker.Box.Position;
                initialViewPortPos = focusCamera.Box.Position;
            }
        }
        if (!mouseReleased || !mouseDragging) return;
        mouseReleased = false;
        mouseDragging = false;
    }

    private bool PanWithKeys()
    {
        bool left = OvsKeyBindings.GetButton("Pan Camera Left");
        bool right = OvsKeyBindings.GetButton("Pan Camera Right");
        bool up = OvsKeyBindings.GetButton("Pan Camera Up");
        bool down = OvsKeyBindings.GetButton("Pan Camera Down");
        if (!left && !right && !up && !down) return false;
        MoveDirection((left ? velocityHorizontal : right ? -velocityHorizontal : default)
            + (up ? -velocityVertical : down ? velocityVertical : default));
        return true;
    }

    /// <summary>The ship follows the finger.</summary>
    private void Drag()
    {
        if (!didMoveThisFrame) return;
        Box camera = focusCamera.Box;
        Vector2 before = camera.Position;
        Vector2 wanted = initialViewPortPos + initialMousePos - mouseTracker.Box.Position;
        (Vector2 low, Vector2 high) = DragBounds(focusTarget!.Box);
        camera.Position = maxViewPortPos = Vector2.Clamp(wanted, low, high);
        ShiftOrbit(low, high);
        TryLockBackgroundCameraPosition(wanted, low, high);
        // The tracker is seen through the camera that has just moved.
        initialMousePos += camera.Position - before;
    }

    private (Vector2 Low, Vector2 High) DragBounds(Box target)
    {
        Vector2 reach = (new Vector2(50) + new Vector2(maxDragDistanceX, maxDragDistanceY) * currentScale) / 100 * target.Size;
        return (target.Position - reach, background.Box.Position + reach);
    }
}
