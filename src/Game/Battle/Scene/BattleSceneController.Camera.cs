using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Ship.Figures;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Battle.Scene;

/// <summary>Where the player looks, and how near: at rooms and crew from nearby, at closed hulls from afar.</summary>
public sealed partial class BattleSceneController
{
    private const float FocusSeconds = 0.5f, Margin = 1.05f;

    /// <summary>The art is shown by whole and half pixels, and smaller only where a ship wouldn't fit otherwise.</summary>
    private const float PixelStep = 0.5f, LeastPixels = 1.5f;

    /// <summary>The nearest that the camera comes to a ship, and the farthest that it goes.</summary>
    private const float shipViewportDefaultZ = 150, maxZoomDistance = 5000;

    /// <summary>The camera's distance, in distances at which a ship just fills the screen.</summary>
    public float currentScale = 1;

    private float zoomDefault = 0.85f, zoomMin = 0.05f, zoomMax = 25, overview = 25, shipFitDistance = 1;
    private float zoomExteriorDisplayThresholdMin = 1.5f, zoomExteriorDisplayThresholdMax = 1.8f;
    private ScreenSize fittedScreen, lastScreen;
    private Tween? movement;

    /// <summary>As broad and as high as the larger ship with its hull.</summary>
    private Vector2 largestHull;

    /// <summary>The view is on its way to something.</summary>
    public bool IsViewMoving => movement is { IsDone: false };

    private BattleField Field => BattleField.Of(attackingShipEntity?.OvShip?.ShipDesign, defendingShipEntity?.OvShip?.ShipDesign);

    private float HalfHeight => MathF.Tan(float.DegreesToRadians(gameCamera.FieldOfView) / 2);

    public void SetCurrentScale(float value)
    {
        currentScale = Math.Clamp(value, zoomMin, zoomMax);
        float distance = Math.Clamp(currentScale * shipFitDistance, shipViewportDefaultZ, maxZoomDistance);
        gameCamera.Box.Depth -= gameCamera.Box.WorldDepth + distance;
        sky.UpdateBackgroundZoom((distance - shipViewportDefaultZ) / (maxZoomDistance - shipViewportDefaultZ));
        UpdateShipZoomEffect();
    }

    /// <summary>
    /// Moves the view to a ship or to something on it. From where hulls are
    /// closed it also comes nearer: who looks at a ship wants to see its rooms.
    /// </summary>
    public void SetFocusTargetNew(SceneObject? target, bool animate, float animTime, bool zeroY)
    {
        if (!target.Exists()) return;
        // A ship drifts: looked at where it is now, it would soon be half hidden by the controls.
        Vector2 place = EntityPicture.Of<ShipBattleEntity>(target) is { } ship ? MiddleOf(ship) : target.Box.WorldPosition;
        MoveCamera(zeroY ? place with { Y = 0 } : place, IsClosed(currentScale) ? zoomDefault : currentScale, animate ? animTime : 0);
    }

    /// <summary>Shows both ships at once.</summary>
    public void SetFocusOnField(float seconds) => MoveCamera(new(Field.Width / 2, Field.Height / 2), overview, seconds);

    private static Vector2 MiddleOf(ShipBattleEntity ship) => ship.MiddlePosition.ConvertToVector2();

    /// <summary>What the displays leave free of the screen, in pixels.</summary>
    private Rect Free => uiManager!.clearView.Box.Rect.Around(uiManager.clearView.Box.ToScreen);

    /// <summary>How far the camera stands beside what is seen in the middle of the free part.</summary>
    private Vector2 AsideAt(float scale)
    {
        Rect port = gameCamera.Port;
        Rect free = Free;
        return new Vector2(port.X + port.Width / 2 - free.X - free.Width / 2, free.Y + free.Height / 2 - port.Y - port.Height / 2)
            / PixelsAt(scale);
    }

    /// <summary>The pixels of the screen for one of the art, and back.</summary>
    private float PixelsAt(float scale) => gameCamera.Port.Height / 2 / HalfHeight / shipFitDistance / scale;

    private void MoveCamera(Vector2 place, float scale, float seconds)
    {
        place += AsideAt(scale);
        Stage.Tweens.StopAll(gameCamera.Object);
        Vector2 from = gameCamera.Box.WorldPosition;
        float near = currentScale;
        if (seconds > 0) movement = Stage.Tweens.Change(gameCamera.Object, seconds, Place).With(Ease.InOut);
        else Place(1);

        void Place(float share)
        {
            gameCamera.Box.WorldPosition = Vector2.Lerp(from, place, share);
            SetCurrentScale(float.Lerp(near, scale, share));
        }
    }

    protected override void Awake()
    {
        foreach (Canvas canvas in battleBackground.GetAllBelow<Canvas>()) canvas.Camera = gameCamera;
        gameCamera.Object.Get<CameraFXController>()!.lowHealthEffect = lowHealth;
        frameRate.Active = IsOnTestServer;
        InitializeBackgroundCamera();
        ListenToGround();
    }

    /// <summary>Fits the camera to the larger ship and to the screen.</summary>
    private void SetupCameraDefaults()
    {
        fittedScreen = Stage.Screen;
        Rect free = Free;
        largestHull = Vector2.Max(SizeOf(attackingShipEntity!), SizeOf(defendingShipEntity!));
        float aspect = gameCamera.Port.Width / gameCamera.Port.Height;
        shipFitDistance = (largestHull.X <= largestHull.Y ? largestHull.Y : largestHull.X / aspect) / 2 / HalfHeight;
        zoomMin = shipViewportDefaultZ / shipFitDistance;
        // The art begins as large as that of the display, or smaller until all rooms stand clear of it.
        float pixels = Math.Max(1, uiManager!.clearView.GetAbove<Canvas>()!.Scale);
        Vector2 rooms = Vector2.Max(CellsOf(attackingShipEntity!), CellsOf(defendingShipEntity!)) * ShipGeometry.CellSize;
        float fitting = PixelsToFit(rooms + new Vector2(0, (float)ShipBattleEntity.Drift * 2));
        while (pixels > LeastPixels && pixels > fitting) pixels -= PixelStep;
        zoomDefault = Math.Max(zoomMin, PixelsAt(Math.Min(pixels, fitting)));
        zoomExteriorDisplayThresholdMin = Math.Max(1.5f, zoomDefault * 1.2f);
        zoomExteriorDisplayThresholdMax = Math.Max(1.8f, zoomDefault * 1.5f);
        Vector2 both = new((float)(DefendersX - AttackersX) + largestHull.X, largestHull.Y);
        overview = Math.Min(PixelsAt(PixelsToFit(both * Margin)), maxZoomDistance / shipFitDistance);
        zoomMax = Math.Max(overview, zoomExteriorDisplayThresholdMax);

        float PixelsToFit(Vector2 size) => Math.Min(free.Width / size.X, free.Height / size.Y);
        static Vector2 CellsOf(ShipBattleEntity ship) =>
            ship.OvShip?.ShipDesign is { } hull ? new(hull.Columns, hull.Rows) : Vector2.One;
        static Vector2 SizeOf(ShipBattleEntity ship) => ship.Figure!.shipExterior!.Box.Size;
    }

    private double AttackersX => attackingShipEntity!.Position.x;
    private double DefendersX => defendingShipEntity!.Position.x;

    /// <summary>Fits the ships into a window of another shape.</summary>
    private void FollowScreen()
    {
        // The displays take their places only at the end of the frame in which the window changes.
        bool isSettled = lastScreen == Stage.Screen;
        lastScreen = Stage.Screen;
        if (!isSettled || fittedScreen == Stage.Screen) return;
        bool isUsual = currentScale == zoomDefault;
        SetupCameraDefaults();
        SetCurrentScale(isUsual ? zoomDefault : currentScale);
        if (isUsual) LookAt(uiManager!.viewingPlayerShip ? attackingShipEntity! : defendingShipEntity!, 0);
    }

    /// <summary>
    /// Whoever goes farther away sees the other ship come in from the side, while the one they look at stays clear of the displays: in
    /// the end both fit.
    /// </summary>
    private void KeepInView(float nearer)
    {
        if (currentScale <= nearer || nearer >= overview) return;
        Vector2 aside = AsideAt(currentScale);
        Vector2 middle = new(Field.Width / 2, Field.Height / 2);
        Vector2 place = Vector2.Lerp(gameCamera.Box.WorldPosition - AsideAt(nearer), middle,
            Math.Min(1, (currentScale - nearer) / (overview - nearer)));
        Vector2 room = (Free.Size / PixelsAt(currentScale) - largestHull) / 2;
        Vector2 ship = MiddleOf(uiManager!.viewingPlayerShip ? attackingShipEntity! : defendingShipEntity!);
        if (room.X > 0) place.X = Math.Clamp(place.X, ship.X - room.X, ship.X + room.X);
        if (room.Y > 0) place.Y = Math.Clamp(place.Y, ship.Y - room.Y, ship.Y + room.Y);
        gameCamera.Box.WorldPosition = place + aside;
    }

    private bool IsClosed(float scale) => scale > Math.Min(zoomExteriorDisplayThresholdMin * 1.1f, zoomExteriorDisplayThresholdMax * 0.9f);

    /// <summary>From afar the hulls close over the rooms, and a press is for the ship.</summary>
    private void UpdateShipZoomEffect()
    {
        float closed = Math.Clamp((currentScale - zoomExteriorDisplayThresholdMin)
            / (zoomExteriorDisplayThresholdMax - zoomExteriorDisplayThresholdMin), 0, 1);
        foreach (ShipBattleEntity ship in ships)
        {
            ShipFigure figure = ship.Figure!;
            figure.SetShipExteriorOpacity(closed);
            figure.shipExterior!.Active = figure.exteriorWeaponsLayer!.Active = closed > 0;
            figure.shipExterior.Get<Image>()!.BlocksPointer = IsClosed(currentScale);
            figure.innerLayer!.Alpha = 1 - closed;
            figure.innerLayer.AcceptsPointer = !IsClosed(currentScale);
        }
    }
}
