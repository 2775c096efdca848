using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Ship.Figures;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Battle.Scene;

/// <summary>Where the player looks, and how near: at rooms and crew from nearby, at closed hulls from afar.</summary>
public sealed partial class BattleSceneController
{
    private const float FocusSeconds = 0.5f, Margin = 1.45f;

    /// <summary>The part of the screen's height between the names above and the weapons below.</summary>
    private const float ClearOfBars = 0.68f, LeastPixels = 1.5f;

    /// <summary>The nearest that the camera comes to a ship, and the farthest that it goes.</summary>
    private const float shipViewportDefaultZ = 150, maxZoomDistance = 5000;

    /// <summary>The size of the art for which menus are drawn, in their pixels.</summary>
    private static readonly Vector2 design = new(640, 360);

    /// <summary>The camera's distance, in distances at which a ship just fills the screen.</summary>
    public float currentScale = 1;

    private float zoomDefault = 0.85f, zoomMin = 0.05f, zoomMax = 25, overview = 25, shipFitDistance = 1;
    private float zoomExteriorDisplayThresholdMin = 1.5f, zoomExteriorDisplayThresholdMax = 1.8f;
    private ScreenSize fittedScreen;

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
        Vector2 place = EntityPicture.Of<ShipBattleEntity>(target) is { } ship
            ? ship.MiddlePosition.ConvertToVector2() : target.Box.WorldPosition;
        MoveCamera(zeroY ? place with { Y = 0 } : place, IsClosed(currentScale) ? zoomDefault : currentScale, animate ? animTime : 0);
    }

    /// <summary>Shows both ships at once.</summary>
    public void SetFocusOnField(float seconds) => MoveCamera(new(Field.Width / 2, Field.Height / 2), overview, seconds);

    private void MoveCamera(Vector2 place, float scale, float seconds)
    {
        Stage.Tweens.StopAll(gameCamera.Object);
        Vector2 from = gameCamera.Box.WorldPosition;
        float near = currentScale;
        if (seconds > 0) Stage.Tweens.Change(gameCamera.Object, seconds, Place).With(Ease.InOut);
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
        float aspect = gameCamera.Port.Width / gameCamera.Port.Height;
        Vector2 hull = Vector2.Max(SizeOf(attackingShipEntity!), SizeOf(defendingShipEntity!));
        shipFitDistance = (hull.X <= hull.Y ? hull.Y : hull.X / aspect) / 2 / HalfHeight;
        zoomMin = shipViewportDefaultZ / shipFitDistance;
        // The art begins as large as that of the display, or by half pixels smaller until a ship stands clear of the bars. Starbases
        // may reach under them: smaller still, nobody could read their rooms.
        float pixels = Math.Max(1, MathF.Floor(Math.Min(fittedScreen.Width / design.X, fittedScreen.Height / design.Y)));
        int rows = Math.Max(RowsOf(attackingShipEntity!), RowsOf(defendingShipEntity!));
        while (pixels > LeastPixels && rows * ShipGeometry.CellSize * pixels > gameCamera.Port.Height * ClearOfBars) pixels -= 0.5f;
        zoomDefault = Math.Max(zoomMin, gameCamera.Port.Height / 2 / HalfHeight / pixels / shipFitDistance);
        zoomExteriorDisplayThresholdMin = Math.Max(1.5f, zoomDefault * 1.2f);
        zoomExteriorDisplayThresholdMax = Math.Max(1.8f, zoomDefault * 1.5f);
        Vector2 all = new Vector2((float)(DefendersX - AttackersX) + hull.X, hull.Y) * Margin;
        overview = Math.Min(Math.Max(all.X / aspect, all.Y) / 2 / HalfHeight, maxZoomDistance) / shipFitDistance;
        zoomMax = Math.Max(overview, zoomExteriorDisplayThresholdMax);

        static int RowsOf(ShipBattleEntity ship) => ship.OvShip?.ShipDesign?.Rows ?? 0;
        static Vector2 SizeOf(ShipBattleEntity ship) => ship.Figure!.shipExterior!.Box.Size;
    }

    private double AttackersX => attackingShipEntity!.Position.x;
    private double DefendersX => defendingShipEntity!.Position.x;

    /// <summary>Fits the ships into a window of another shape.</summary>
    private void FollowScreen()
    {
        if (fittedScreen == Stage.Screen) return;
        bool isUsual = currentScale == zoomDefault;
        SetupCameraDefaults();
        SetCurrentScale(isUsual ? zoomDefault : currentScale);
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
