using Orvane.Game.Cosmetics;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Home.Scene;

/// <summary>The camera moves by itself; the player can't drag it meanwhile.</summary>
public partial class MainSceneController
{
    /// <summary>What the buttons in the corner at the lower right cover, in the display's units.</summary>
    private static readonly Vector2 corner = new(100, 76);

    /// <summary>What the camera was led to last. The player can drag it only so far from there.</summary>
    protected SceneObject? focusTarget;

    private SceneObject? shipView;

    /// <summary>What the display's head covers above the ship, in the display's units.</summary>
    protected virtual float HeadHeight => 0;

    public void PanCameraToTarget(SceneObject obj) => SetFocusTarget(obj, animate: true, 0.5f, refocusOnShip: true);

    /// <summary>
    /// Centres the camera on an object. Afterwards the ship can be its target again, though the camera stays. A final move also goes
    /// to the distance of the current scale.
    /// </summary>
    public void SetFocusTarget(SceneObject target, bool animate, float animTime = 0, float delay = 0, bool refocusOnShip = false,
        bool final = false)
    {
        focusTarget = target;
        mouseDragging = true;
        if (!animate)
        {
            ViewChangeDone(refocusOnShip);
            return;
        }
        Box camera = focusCamera.Box;
        Vector2 start = default;
        float startDepth = 0, endDepth = 0;
        bool hasBegun = false;
        Stage.Tweens.Change(focusCamera.Object, animTime, share =>
        {
            if (!hasBegun)
            {
                start = camera.WorldPosition;
                startDepth = camera.Depth;
                endDepth = camera.Depth - (final ? camera.WorldDepth + CameraDistance : 0);
                hasBegun = true;
            }
            if (target.Exists()) camera.WorldPosition = Vector2.Lerp(start, target.Box.WorldPosition, share);
            if (final) camera.Depth = float.Lerp(startDepth, endDepth, share);
        }).After(delay).With(Ease.InOut).Then(() => ViewChangeDone(refocusOnShip));
    }

    /// <summary>
    /// Centres the camera on the ship and changes the scale over a time. Above a menu
    /// at the foot of the screen the ship has less room: so many pixels are covered.
    /// </summary>
    public void EnvelopCanvasOverShip(float scaleMod, float time, float covered = 0)
    {
        if (!SeeShip(scaleMod, time, covered)) return;
        Stage.Tweens.Value(Object, currentScale, scaleMod, time, SetCurrentScale);
    }

    /// <summary>Arrives at the ship, without the sky.</summary>
    private void EnvelopCanvasOverShipSpecial(float scaleMod, float time, bool disableExterior)
    {
        if (!SeeShip(scaleMod, time, final: true)) return;
        // Steady steps would rush in the end: what is twice as near looks twice as large.
        Stage.Tweens.Value(Object, currentScale, scaleMod, time, scale =>
        {
            currentScale = scale;
            UpdateShipZoomEffect();
            UpdateZoomCameraPos();
        }).With(Ease.Out).Then(() =>
        {
            if (disableExterior) SetHullTouchable(false);
        });
    }

    /// <summary>Leads the camera to where the ship is in the middle of what the display leaves free at that scale.</summary>
    private bool SeeShip(float scale, float time, float covered = 0, bool final = false)
    {
        if (playerShipEntity?.Object is not { } ship) return false;
        if (!shipView.Exists()) shipView = ship.Parent!.AddPart("ShipView", default);
        shipView.Box.Size = ship.Box.Size;
        float up = (HeadHeight * uiCanvas.Scale - covered) / 2 / PixelsAt(scale);
        shipView.Box.Position = ship.Box.Position + new Vector2(covered > 0 ? 0 : CoveredWidth(scale, up), up);
        SetFocusTarget(shipView, animate: true, time, final: final);
        return true;
    }

    /// <summary>
    /// How much of the ship's rooms would lie under the buttons in the corner; 0 when others would leave the screen for them.
    /// </summary>
    private float CoveredWidth(float scale, float up)
    {
        float pixels = PixelsAt(scale);
        float covered = 0;
        float free = float.MaxValue;
        Vector2 screen = focusCamera.Port.Size / 2 / pixels;
        Vector2 buttons = corner * uiCanvas.Scale / pixels;
        foreach (RoomEntity room in playerShipEntity!.roomEntities)
        {
            Vector2 middle = room.LocalPosition.ConvertToVector2();
            Vector2 half = new Vector2((float)room.Width, (float)room.Height) / 2;
            if (middle.Y - half.Y - up < buttons.Y - screen.Y) covered = Math.Max(covered, middle.X + half.X - screen.X + buttons.X);
            free = Math.Min(free, middle.X - half.X + screen.X);
        }
        return covered <= free ? covered : 0;
    }

    private void ViewChangeDone(bool refocusOnShip)
    {
        if (focusTarget.Exists()) focusCamera.Box.Position = focusTarget.Box.Position;
        if (refocusOnShip && playerShipEntity?.Object is { } ship) focusTarget = ship;
        maxViewPortPos = focusCamera.Box.Position;
        if (ShipColorPickerPanel.Shown == null) UpdateShipZoomEffect();
        UpdateZoomCameraPos();
        mouseDragging = false;
    }
}
