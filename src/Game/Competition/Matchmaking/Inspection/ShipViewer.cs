using System.Collections;
using Orvane.Game.Battle.Service;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Competition.Matchmaking.Inspection;

/// <summary>
/// Builds another captain's ship for those who look at it, and moves the camera around it: it fills the view, can be dragged, and be
/// seen from nearby and from afar. Nothing of it stays after <see cref="Leave"/>.
/// </summary>
public sealed class ShipViewer : Component
{
    private const float NearestCamera = 150, FarthestCamera = 3000, FirstScale = 0.85f, UsualScale = 1.2f, LargestScale = 3, SecondsToFit = 0.5f, SecondsToGrow = 2;
    private const float FreeShare = 50, DragShare = 10, BlockingDrag = 10, WheelStep = 0.05f;

    public Camera camera = null!;
    public SceneObject shipLayer = null!;

    private ShipEntity? shown;
    private Routine? input;
    private float shipCameraFitDistance = 1, currentScale = FirstScale, zoomMin = 0.2f, zoomMax = 4;

    private static MatchmakingController? Search => MatchmakingController.Instance;

    /// <summary>How far the camera stands from a ship of that size so that it fills the view, and nothing of it is cut off.</summary>
    /// <param name="fieldOfView">In degrees, from top to bottom.</param>
    /// <param name="aspect">Of the view: its width by its height.</param>
    public static float FitDistance(Vector2 ship, float fieldOfView, float aspect)
    {
        float half = MathF.Tan(float.DegreesToRadians(fieldOfView) / 2);
        return Math.Max(1, Math.Max(ship.X / aspect, ship.Y) / 2 / half);
    }

    /// <summary>Fingers that move apart by the whole screen lead from the farthest place to the nearest.</summary>
    /// <param name="spread">By so much they have moved apart, as a share of the screen's diagonal.</param>
    public static float Pinched(float from, float spread, float nearest, float farthest) => Math.Clamp(from - spread * (farthest - nearest), nearest, Math.Max(nearest, farthest));

    /// <summary>Builds what the search finds.</summary>
    public void Serve(MatchmakingController search)
    {
        search.sendShipAwayDel += FadeOutAllShipEntities;
        search.startShipCreationDel += StartShipCreation;
        search.createRoomsDel += CreateRooms;
        search.createCrewsDel += CreateCrews;
        search.shipInitCompleteDel += ShipInitializationComplete;
    }

    /// <summary>Sends away a ship that the player has passed over.</summary>
    private void FadeOutAllShipEntities()
    {
        input?.Stop();
        if (shown?.Object is not { } ship || !ship.Exists()) return;
        shown = null;
        ship.Grow(0, SecondsToFit).Then(() => ship.Active = false);
    }

    public void Leave()
    {
        input?.Stop();
        shown = null;
        currentScale = FirstScale;
        camera.Object.Active = false;
        SharedManager.Instance.DestroyAllChildObjects(shipLayer);
    }

    protected override void OnDestroy() => input?.Stop();

    private void StartShipCreation(OvShip ship)
    {
        camera.Object.Active = true;
        ShipManager.Instance.CreateLightShip(ship, shipLayer, null, created =>
        {
            // Nobody sees it half built.
            created.Object!.Alpha = 0;
            Search!.ShipCreated(created);
        });
    }

    private void CreateRooms(ShipEntity ship) => RoomManager.Instance.CreateRendererRooms(false, ship, Search!.RoomsCreated, null, null, createSmoke: false, isMainSceneEntity: false);
    private void CreateCrews(ShipEntity ship) => ship.InitializeCrew(null, null, Search!.CrewInitialized);

    private void ShipInitializationComplete()
    {
        if (Search is not { targetShipEntity: { Object: { } picture } ship } search) return;
        picture.Alpha = 1;
        picture.Box.WorldPosition = default;
        foreach (CharacterEntity member in ship.characterEntities)
            if (member.CurrentRoom != null) member.InitializeAnimation();
        if (MatchmakingController.IsTargetMirrored) ship.FlipShip();
        bool isScanned = MatchmakingController.isScanning, isMate = IsMate(search.TargetOvUser);
        search.shipScanned = isScanned || isMate;
        if (search.shipScanned) ship.Figure?.SetRoomLayersOpacity(1);
        if (isMate && ship.OvShip?.ShipDesign?.ShipType == ShipType.Alliance)
            foreach (RoomEntity room in ship.roomEntities)
                if (room.Room?.RoomType == RoomType.Printer) room.CheckPrint();
        foreach (SceneObject item in Below(shipLayer)) item.Layer = shipLayer.Layer;
        shown = ship;
        ship.ShowShip(!search.shipScanned, !isScanned, SecondsToGrow);
        if (isScanned && search.oldShipEntity?.Object is { } old && old.Exists()) old.Destroy();
        MatchmakingController.isScanning = false;
        // Whoever scans a ship has found their place already.
        if (!isScanned) LookAt(ship, picture);
    }

    /// <summary>Nobody hides anything from their own fleet, but for the battles of the legendary league.</summary>
    private static bool IsMate(OvUser? captain) => BattleManager.Instance.currentBattle?.LeagueType != LeagueType.Legendary && captain?.IsFleetMate() == true;

    private void LookAt(ShipEntity ship, SceneObject picture)
    {
        camera.Box.Position = picture.Box.Position;
        // The hull is larger than what is built in it.
        Vector2 size = ship.Figure?.shipExterior?.Box.Size ?? new((float)ship.Width, (float)ship.Height);
        shipCameraFitDistance = FitDistance(size, camera.FieldOfView, camera.Port.Width / camera.Port.Height);
        zoomMin = NearestCamera / shipCameraFitDistance;
        zoomMax = Math.Max(zoomMin, LargestScale);
        Stage.Tweens.Value(Object, currentScale, UsualScale, SecondsToFit, SetCurrentScale);
        input?.Stop();
        input = Run(InputHandler());
    }

    private void SetCurrentScale(float value)
    {
        currentScale = value;
        camera.Box.Depth = -Math.Clamp(currentScale * shipCameraFitDistance, NearestCamera, FarthestCamera);
    }

    private IEnumerator InputHandler()
    {
        Vector2? pressed = null;
        Vector2 start = default;
        (float Apart, float Scale)? pinch = null;
        while (true)
        {
            yield return Yielders.EndOfFrame;
            if (MenuPanelController.IsMenuPanelOpen || shown?.Object is not { } target || !target.Exists() || TutorialManager.Instance.ScreenLock) continue;
            // What lies over the ship has its own lists and sliders.
            if (pressed == null && Stage.Pointer.Hovered?.GetAbove<InspectUI>() != null) continue;
            if (Stage.Pointer is { Fingers: 2 } fingers && fingers.Touch(0) is { } one && fingers.Touch(1) is { } other)
            {
                float apart = Vector2.Distance(one, other);
                pinch ??= (apart, currentScale);
                pressed = null;
                SetCurrentScale(Pinched(pinch.Value.Scale, (apart - pinch.Value.Apart) / new Vector2(Stage.Screen.Width, Stage.Screen.Height).Length(), zoomMin, zoomMax));
                continue;
            }
            pinch = null;
            float wheel = Configuration.Instance.MouseInputEnabled ? OvsKeyBindings.GetMWheel() : 0;
            if (wheel != 0)
            {
                SetCurrentScale(Math.Clamp(currentScale + wheel * WheelStep * Configuration.Instance.zoomSensitivity, zoomMin, zoomMax));
                pressed = null;
            }
            else if (!Stage.Pointer.IsDown())
            {
                pressed = null;
                shipLayer.Interactable = true;
            }
            else if (pressed is not { } from)
            {
                pressed = Stage.Pointer.Pixel;
                start = camera.Box.Position;
            }
            else Drag(target, start, (Stage.Pointer.Pixel - from) / Math.Max(0.01f, camera.ZoomAt(0)));
        }
    }

    /// <summary>The ship can be dragged until half of it and a little more is out of sight.</summary>
    private void Drag(SceneObject target, Vector2 start, Vector2 way)
    {
        Vector2 room = target.Box.Size * (FreeShare + DragShare * currentScale) / 100, middle = target.Box.Position;
        camera.Box.Position = Vector2.Clamp(start + new Vector2(-way.X, way.Y), middle - room, middle + room);
        if (Vector2.Distance(start, camera.Box.Position) > BlockingDrag) shipLayer.Interactable = false;
    }

    private static IEnumerable<SceneObject> Below(SceneObject item) => item.Children.SelectMany(Below).Prepend(item);
}
