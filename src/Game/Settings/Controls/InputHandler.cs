namespace Orvane.Game.Settings.Controls;

/// <summary>Moves a camera as the player drags, pinches, scrolls or holds a key. Its owner calls it in each frame.</summary>
public sealed class InputHandler(Camera inputCamera, bool enableZoom)
{
    private const float ZoomSpeedTouch = 0.05f, LargestStep = 1.25f, SmallestSize = 0.1f, KeyStep = 30; // a second

    /// <summary>For each notch. A touchpad turns by parts of one.</summary>
    private const float ZoomSpeedMouse = LargestStep;

    private const float mousePanThreshold = 3, touchPanThreshold = 10; // pixels

    // Speeds of the camera with the keys, in units each second.
    private static readonly Vector2 velocityHorizontal = new(-900, 0), velocityVertical = new(0, -900);

    private Vector2 initialInputPosition, lastInputPosition;
    private float lastSpread;
    private bool isDragging;

    /// <summary>Told after a drag has moved the camera, after a zoom, and when a drag ends.</summary>
    public Action? panDelegate, scrollDelegate, inputEndDelegate;

    /// <summary>The player's input is ignored.</summary>
    public bool locked;

    public Camera Camera { get; } = inputCamera;

    /// <summary>The least and the greatest place of the camera.</summary>
    public (float Min, float Max) XBoundaries { get; set; } = (-1200, 1200);

    public (float Min, float Max) YBoundaries { get; set; } = (-2000, 300);

    private bool ZoomEnabled { get; } = enableZoom;

    private static Pointer Pointer => GameRun.Current.Stage.Pointer;

    /// <summary>What lies over the world has the pointer for itself.</summary>
    private bool IsOverWorld => Pointer.Hovered is not { } item || Camera.Stage.FindView(item) == Camera;

    public void HandleInput()
    {
        if (locked) return;
        Vector2 step = default;
        if (OvsKeyBindings.GetButton("Pan Camera Left")) step += velocityHorizontal;
        else if (OvsKeyBindings.GetButton("Pan Camera Right")) step -= velocityHorizontal;
        if (OvsKeyBindings.GetButton("Pan Camera Up")) step -= velocityVertical;
        else if (OvsKeyBindings.GetButton("Pan Camera Down")) step += velocityVertical;
        if (step != default)
        {
            MoveDirection(step * Camera.Stage.Clock.RealDelta);
            return;
        }
        if (ZoomEnabled) Zoom(OvsKeyBindings.GetAxis("Camera Zoom") * KeyStep * Camera.Stage.Clock.RealDelta, LargestStep, 5);
        if (Pointer.Fingers > 0) HandleTouch();
        else if (Configuration.Instance.MouseInputEnabled) HandleMouse();
        if (Pointer.Fingers != 2) lastSpread = 0;
    }

    /// <summary>Moves the camera as far as it may go.</summary>
    public void MoveDirection(Vector2 velocityVector)
    {
        Vector2 place = Camera.Box.WorldPosition + velocityVector;
        Camera.Box.WorldPosition = Vector2.Clamp(place, new(XBoundaries.Min, YBoundaries.Min), new(XBoundaries.Max, YBoundaries.Max));
    }

    private void HandleMouse()
    {
        Drag(Pointer.Pixel, Pointer.WasPressed(), Pointer.IsDown(), mousePanThreshold);
        if (ZoomEnabled && IsOverWorld)
            Zoom(OvsKeyBindings.GetMWheel() * ZoomSpeedMouse, LargestStep, 5, Configuration.Instance.zoomSensitivity);
    }

    private void HandleTouch()
    {
        if (Pointer.Fingers == 1)
        {
            Drag(Pointer.Touch(0) ?? lastInputPosition, !isDragging, isDown: true, touchPanThreshold);
            return;
        }
        isDragging = false;
        if (Pointer.Fingers != 2 || !ZoomEnabled || Pointer.Touch(0) is not { } one || Pointer.Touch(1) is not { } other) return;
        float spread = Vector2.Distance(one, other);
        if (lastSpread > 0) Zoom((lastSpread - spread) * ZoomSpeedTouch, float.MaxValue, 15);
        lastSpread = spread;
    }

    /// <summary>Keeps the point that was pressed under the pointer.</summary>
    private void Drag(Vector2 pixel, bool begins, bool isDown, float threshold)
    {
        if (begins && IsOverWorld)
        {
            isDragging = true;
            initialInputPosition = pixel;
            lastInputPosition = pixel;
        }
        else if (isDragging && !isDown)
        {
            isDragging = false;
            inputEndDelegate?.Invoke();
        }
        else if (isDragging && pixel != lastInputPosition && Vector2.Distance(pixel, initialInputPosition) >= threshold)
        {
            MoveDirection(Camera.FromScreen(lastInputPosition) - Camera.FromScreen(pixel));
            lastInputPosition = pixel;
            panDelegate?.Invoke();
        }
    }

    /// <param name="sensitivity">It counts beyond the largest step, too: one notch of a wheel is more than that.</param>
    private void Zoom(float step, float largest, float nearest, float sensitivity = 1)
    {
        const float Widest = 60;
        if (step == 0) return;
        if (Camera.FieldOfView > 0)
            Camera.FieldOfView = Math.Clamp(Camera.FieldOfView + Math.Clamp(step, -largest, largest) * sensitivity, nearest, Widest);
        // Without a field of view, a larger size of what is seen is a smaller zoom.
        else Camera.Zoom = 1 / Math.Max(SmallestSize, 1 / Camera.Zoom + step * sensitivity);
        scrollDelegate?.Invoke();
    }
}
