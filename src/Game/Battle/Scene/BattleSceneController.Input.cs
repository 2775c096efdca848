using Orvane.Game.Tutorial;

namespace Orvane.Game.Battle.Scene;

/// <summary>
/// The player moves the view. Each press belongs to what it began on, so a drag that steers a weapon or somebody of the crew never comes
/// here; while they carry such a command, the view goes on where they point beyond the screen's edge.
/// </summary>
public sealed partial class BattleSceneController
{
    private const float zoomSpeed = 0.1f, KeyZoomSeconds = 1.5f, KeyPixels = 900, EdgePixels = 900, Edge = 12, SideSwitch = 10;

    private static readonly PointerMoment[] viewMoments = [PointerMoment.Drag, PointerMoment.Wheel, PointerMoment.Click];

    private bool MayMoveView => allowInput && !TutorialManager.Instance.ScreenLock;

    private void ListenToGround()
    {
        foreach (PointerMoment moment in viewMoments)
            ground.SetEventTrigger(moment, data => PointAtNothing(moment, data));
    }

    /// <summary>Hands what is no command to the camera.</summary>
    private void PointAtNothing(PointerMoment moment, PointerEvent data)
    {
        if (!MayMoveView) return;
        switch (moment)
        {
            case PointerMoment.Click: uiManager?.SpacePressed(); break;
            case PointerMoment.Drag: Pan(-data.Delta); break;
            case PointerMoment.Wheel when data.Wheel != 0: Zoom(1 - data.Wheel * zoomSpeed * Configuration.Instance.zoomSensitivity); break;
        }
    }

    private void MoveView()
    {
        FollowScreen();
        mouseTrackerNew.Box.WorldPosition = gameCamera.FromScreen(Stage.Pointer.Touch(0) ?? Stage.Pointer.Pixel);
        if (!MayMoveView) return;
        float seconds = Stage.Clock.RealDelta;
        Vector2 way = default;
        if (Stage.Keyboard.IsAnyDown)
        {
            way = new Vector2(Pressed("Pan Camera Right") - Pressed("Pan Camera Left"),
                Pressed("Pan Camera Down") - Pressed("Pan Camera Up")) * KeyPixels;
            float farther = Pressed("Camera Zoom (Out)") - Pressed("Camera Zoom (In)");
            if (farther != 0) Zoom(MathF.Exp(farther * seconds * KeyZoomSeconds));
        }
        if (uiManager is { mouseAttached: true } && Configuration.Instance.HasFocus && !Stage.Pointer.IsAway)
        {
            float x = Stage.Pointer.Pixel.X;
            way.X += x < Edge ? -EdgePixels : x > Stage.Screen.Width - Edge ? EdgePixels : 0;
        }
        if (way != default) Pan(way * seconds);

        static int Pressed(string action) => OvsKeyBindings.GetButton(action) ? 1 : 0;
    }

    private void Zoom(float factor)
    {
        Stage.Tweens.StopAll(gameCamera.Object);
        float before = currentScale;
        SetCurrentScale(currentScale * factor);
        KeepInView(before);
    }

    /// <summary>Moves the view by pixels, with y downward. The display belongs to the ship that is nearer then.</summary>
    private void Pan(Vector2 pixels)
    {
        Stage.Tweens.StopAll(gameCamera.Object);
        Vector2 place = gameCamera.Box.WorldPosition + new Vector2(pixels.X, -pixels.Y) / gameCamera.ZoomAt(0);
        gameCamera.Box.WorldPosition = Vector2.Clamp(place, default, new(Field.Width, Field.Height));
        float beyondMiddle = gameCamera.Box.WorldPosition.X - Field.Width / 2;
        if (uiManager != null && Math.Abs(beyondMiddle) > SideSwitch) uiManager.viewingPlayerShip = beyondMiddle < 0;
    }
}
