using Orvane.Game.Cosmetics;
using Orvane.Game.Entities;
using Orvane.Game.Regional.LiveOps.Entrances;

namespace Orvane.Game.Home.Scene;

/// <summary>The camera moves by itself; the player can't drag it meanwhile.</summary>
public partial class MainSceneController
{
    /// <summary>What the display covers along the upper edge, in its units.</summary>
    private const float TopHeight = 26;

    private const float SecondsToRise = 0.3f;

    /// <summary>What it covers in the corners, in its units: the captain's card and the timers below it, the news, the buttons.</summary>
    private static readonly (Vector2 Corner, Vector2 Size)[] corners =
    [
        (new(0, 1), new(184, 54)), (new(0, 1), new(112, 78)), (new(1, 1), new(100, 68)),
        (new(0, 0), new(106, 40)), (new(1, 0), new(100, 76)),
    ];

    /// <summary>What the column of events covers on most days.</summary>
    private static readonly (Vector2 Corner, Vector2 Size) events = (new(0, 1), new(96, 296));

    /// <summary>What the camera was led to last. The player can drag it only so far from there.</summary>
    protected SceneObject? focusTarget;

    private SceneObject? shipView;
    private float roomBelow;

    /// <summary>The league's home has no column for them.</summary>
    private static bool HasEvents => Edition.Current.HasEvents && My.Place.Offers.Advertises && ActivityButtonPanel.Instance != null;

    /// <summary>What the display's head covers above the ship, in the display's units.</summary>
    protected virtual float HeadHeight => 0;

    public void PanCameraToTarget(SceneObject obj) => SetFocusTarget(obj, animate: true, 0.5f, refocusOnShip: true);

    /// <summary>
    /// Centers the camera on an object. Afterwards the ship can be its target again, though the camera stays. A final move also goes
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
    /// Centers the camera on the ship and changes the scale over a time. Above a menu
    /// at the foot of the screen the ship has less room: so many pixels are covered.
    /// </summary>
    public void EnvelopCanvasOverShip(float scaleMod, float time, float covered = 0)
    {
        if (!SeeShip(scaleMod, time, covered)) return;
        Stage.Tweens.Value(Object, currentScale, scaleMod, time, SetCurrentScale);
    }

    /// <summary>
    /// A ship that a list at the foot of the screen would cover rises above it, and comes back when that is closed. Who has moved the
    /// camera has chosen what to see.
    /// </summary>
    /// <param name="height">In the display's units.</param>
    public void MakeRoomBelow(float height)
    {
        if (!gameReady || height == roomBelow) return;
        roomBelow = height;
        if (currentScale == zoomDefault && currentMainSceneState == MainSceneState.Default && ShipColorPickerPanel.Shown == null)
            EnvelopCanvasOverShip(zoomDefault, SecondsToRise);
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
        float more = (roomBelow > 0 ? roomBelow - TopHeight : 0) - HeadHeight;
        Vector2 way = covered > 0 ? new(0, covered / 2 / PixelsAt(scale))
            : FreePlace(PixelsAt(scale)) ?? new(0, more * uiCanvas.Scale / 2 / PixelsAt(scale));
        // An open list at the foot of the screen hides the events.
        if (covered == 0 && roomBelow == 0 && HasEvents) way = FreePlace(PixelsAt(scale), isBesideEvents: true, way) ?? way;
        shipView.Box.Position = ship.Box.Position - way;
        SetFocusTarget(shipView, animate: true, time, final: final);
        return true;
    }

    /// <summary>How far from the middle of the screen nothing lies over the ship, when it has so many pixels for each of the art.</summary>
    /// <param name="isBesideEvents">Only the rooms find a place there: horns and flames may be covered.</param>
    private Vector2? FreePlace(float pixels, bool isBesideEvents = false, Vector2 wanted = default)
    {
        if (playerShipEntity?.OvShip?.ShipDesign is not { } hull) return null;
        Vector2 screen = focusCamera.Port.Size / pixels;
        float unit = uiCanvas.Scale / pixels;
        Rect view = new(-screen.X / 2, -screen.Y / 2 + roomBelow * unit, screen.X, screen.Y - (TopHeight + HeadHeight + roomBelow) * unit);
        return FreeView.Place(view, [.. (isBesideEvents ? [.. corners, events] : corners).Select(covered =>
        {
            Vector2 size = covered.Size * unit;
            Vector2 low = (covered.Corner - new Vector2(0.5f)) * screen - covered.Corner * size;
            return new Rect(low.X, low.Y, size.X, size.Y);
        })], [.. FreeView.PartsOf(hull, isBare: isBesideEvents)], wanted);
    }

    private void ViewChangeDone(bool refocusOnShip)
    {
        if (focusTarget.Exists()) focusCamera.Box.Position = focusTarget.Box.Position;
        if (refocusOnShip && playerShipEntity?.Object is { } ship) focusTarget = ship;
        maxViewPortPos = focusCamera.Box.Position;
        FollowScale();
        mouseDragging = false;
    }
}
