using System.Collections;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Settings.Controls;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Galaxy;

/// <summary>Hosts the search for an opponent: their ship is shown over the map, and the player looks at it from all sides before they decide.</summary>
public sealed partial class GalaxySceneController
{
    private const float NearestCamera = 150, FarthestCamera = 3000, UsualScale = 1.2f, FreeShare = 50, BlockingDrag = 10;
    private const int InspectLayer = 21, SignsOfScan = 1;

    public Camera inspectCamera = null!;
    public SceneObject inspectShipLayer = null!;

    public float inspectZoomSpeed = 0.05f, inspectZoomMin = 0.2f, inspectZoomMax = 4, inspectMaxDragDistanceX = 10, inspectMaxDragDistanceY = 10;

    private SceneObject? inspectTarget;
    private Routine? inspectInput;
    private float inspectScreenRatio = 1, inspectShipCameraFitDistance = 1, inspectCurrentScale = 1;

    private static MatchmakingController? Matchmaking => MatchmakingController.Instance;

    /// <summary>How far the camera stands from a ship of that size so that it fills the view.</summary>
    /// <param name="fieldOfView">In degrees, from top to bottom.</param>
    /// <param name="aspect">Of the view: its width by its height.</param>
    public static float FitDistance(Vector2 ship, float fieldOfView, float aspect)
    {
        float half = MathF.Tan(float.DegreesToRadians(fieldOfView) / 2);
        return Math.Max(1, ship.X <= ship.Y ? ship.Y / 2 / half : ship.X / 2 / (half * aspect));
    }

    /// <summary>Starts the search. Until there is one that shows ships here, the player is told of the opponent and asked.</summary>
    public void SetupMatchmaking()
    {
        inputHandler.locked = true;
        if (Matchmaking != null) Matchmaking.InitializeMatchmaking(true);
        else OpponentSearch.Search(MatchmakingController.battleMarkerId, view.ExitInspect);
    }

    /// <summary>Sends away the ships that the player has passed over.</summary>
    public void FadeOutAllShipEntities()
    {
        if (Matchmaking?.targetShipEntity?.Object is { } ship && ship.Exists()) ship.Grow(0, 1).Then(() =>
        {
            SpriteManager.Instance.ClearTrackingSprites();
            ship.Active = false;
        });
        if (Matchmaking?.supportStationShipEntity?.Object is not { } station || !station.Exists()) return;
        SharedManager.Instance.DoFadePanel(station, 0, 1);
        station.Grow(0, 1);
    }

    public void TriggerBattleTransition(Action? endAction) => AlertController.ToggleVSTransitionScreen(true, BattleManager.Instance.currentBattle,
        endAction ?? (() => LoadNextScene(nameof(GameSceneName.BattleScene), "")));

    /// <summary>Nothing of the other ship stays.</summary>
    public void LeaveInspectView()
    {
        inspectTarget = null;
        inspectCamera.Object.Active = false;
        SharedManager.Instance.DestroyAllChildObjects(inspectShipLayer);
        inputHandler.locked = false;
    }

    public void SetInspectCurrentScale(float value)
    {
        inspectCurrentScale = value;
        inspectCamera.Box.Depth = -Math.Clamp(inspectCurrentScale * inspectShipCameraFitDistance, NearestCamera, FarthestCamera);
    }

    private void RegisterMatchmakingDelegates()
    {
        if (Matchmaking is not { } search) return;
        search.showMatchmakingUIDel += ShowMatchmakingUI;
        search.goToSceneDel += GoToScene;
        search.checkInspectReadyDel += search.StartDownloadInspectAssets;
        search.startShipCreationDel += StartShipCreation;
        search.createRoomsDel += CreateRooms;
        search.createCrewsDel += CreateCrews;
        search.shipInitCompleteDel += InspectShipInitializationComplete;
        search.battleCanceledDel += view.BattleCanceled;
        search.exitInspectDel += view.ExitInspect;
    }

    private void DeregisterMatchmakingDelegates()
    {
        if (Matchmaking is not { } search) return;
        search.showMatchmakingUIDel -= ShowMatchmakingUI;
        search.goToSceneDel -= GoToScene;
        search.checkInspectReadyDel -= search.StartDownloadInspectAssets;
        search.startShipCreationDel -= StartShipCreation;
        search.createRoomsDel -= CreateRooms;
        search.createCrewsDel -= CreateCrews;
        search.shipInitCompleteDel -= InspectShipInitializationComplete;
        search.battleCanceledDel -= view.BattleCanceled;
        search.exitInspectDel -= view.ExitInspect;
    }

    private void ShowMatchmakingUI(bool isReplay) => view.inspectUI?.ShowMatchmakingUI(isReplay);

    private void StartShipCreation(OvShip ship)
    {
        view.UpdateMatchmakingUI();
        inspectCamera.Object.Active = inputHandler.locked = true;
        ShipManager.Instance.CreateLightShip(ship, inspectShipLayer, null, Matchmaking!.ShipCreated);
    }

    private static void CreateRooms(ShipEntity ship) => RoomManager.Instance.CreateRendererRooms(false, ship, Matchmaking!.RoomsCreated, null, null, createSmoke: false, isMainSceneEntity: false);
    private static void CreateCrews(ShipEntity ship) => ship.InitializeCrew(null, null, Matchmaking!.CrewInitialized);

    private void InspectShipInitializationComplete()
    {
        if (Matchmaking?.targetShipEntity is not { Object: { } picture } ship) return;
        inspectTarget = picture;
        inspectShipCameraFitDistance = FitDistance(new((float)ship.Width, (float)ship.Height), inspectCamera.FieldOfView, inspectCamera.Port.Width / inspectCamera.Port.Height);
        inspectScreenRatio = ship.Width > ship.Height ? inspectCamera.Port.Width / view.uiCanvas.Reference.X : inspectCamera.Port.Height / view.uiCanvas.Reference.Y;
        inspectZoomMin = NearestCamera / inspectShipCameraFitDistance;
        ShowInspectShip(ship, picture);
        MatchmakingController.isScanning = false;
    }

    private void ShowInspectShip(ShipEntity ship, SceneObject picture)
    {
        picture.Box.WorldPosition = default;
        foreach (CharacterEntity member in ship.characterEntities)
            if (member.CurrentRoom != null) member.InitializeAnimation();
        OvBattle? battle = BattleManager.Instance.currentBattle;
        if (battle?.AttackingOvShip?.ShipId == ShipManager.Instance.PlayerShip.ShipId) ship.FlipShip();
        OvUser own = UserManager.Instance.user;
        bool isMate = battle?.LeagueType != LeagueType.Legendary && own.AllianceMembership >= AllianceMembership.Ensign && own.AllianceId != 0 && Matchmaking!.TargetOvUser?.AllianceId == own.AllianceId;
        bool isScanned = Matchmaking!.shipScanned = isMate || MatchmakingController.isScanning;
        if (isScanned) ship.Figure?.SetRoomLayersOpacity(SignsOfScan);
        if (isMate && ship.OvShip?.ShipDesign?.ShipType == ShipType.Alliance)
            foreach (RoomEntity room in ship.roomEntities)
                if (room.Room?.RoomType == RoomType.Printer) room.CheckPrint();
        inspectCamera.Box.Position = picture.Box.Position;
        foreach (SceneObject item in Below(inspectShipLayer)) item.Layer = InspectLayer;
        if (MatchmakingController.isScanning)
        {
            if (Matchmaking.oldShipEntity?.Object is { } old && old.Exists()) old.Destroy();
            ship.ShowShip(false);
            return;
        }
        ship.ShowShip(!isScanned, true, 2);
        inspectZoomMax = Math.Max(inspectZoomMin, (float)ship.Width * 3 / view.uiCanvas.Reference.X);
        Stage.Tweens.Value(Object, inspectCurrentScale, UsualScale, 0.5f, SetInspectCurrentScale);
        inspectInput?.Stop();
        inspectInput = Run(InspectInputHandler());
    }

    private IEnumerator InspectInputHandler()
    {
        Vector2? pressed = null;
        Vector2 start = default;
        while (true)
        {
            yield return Yielders.EndOfFrame;
            if (MenuPanelController.IsMenuPanelOpen || inspectTarget is not { } target || !target.Exists() || TutorialManager.Instance.ScreenLock) continue;
            float wheel = Configuration.Instance.MouseInputEnabled ? OvsKeyBindings.GetMWheel() : 0;
            if (wheel != 0)
            {
                SetInspectCurrentScale(Math.Clamp(inspectCurrentScale + wheel * inspectZoomSpeed * Configuration.Instance.zoomSensitivity * inspectScreenRatio, inspectZoomMin, inspectZoomMax));
                pressed = null;
            }
            else if (!Stage.Pointer.IsDown())
            {
                pressed = null;
                inspectShipLayer.Interactable = true;
            }
            else if (pressed is not { } from)
            {
                pressed = Stage.Pointer.Pixel;
                start = inspectCamera.Box.Position;
            }
            else Drag(target, start, (Stage.Pointer.Pixel - from) / Math.Max(0.01f, inspectCamera.ZoomAt(0)));
        }
    }

    /// <summary>The ship can be dragged until half of it and a little more is out of sight.</summary>
    private void Drag(SceneObject target, Vector2 start, Vector2 way)
    {
        Vector2 room = target.Box.Size * (new Vector2(FreeShare) + new Vector2(inspectMaxDragDistanceX, inspectMaxDragDistanceY) * inspectCurrentScale) / 100, middle = target.Box.Position;
        inspectCamera.Box.Position = Vector2.Clamp(start + new Vector2(-way.X, way.Y), middle - room, middle + room);
        if (Vector2.Distance(start, inspectCamera.Box.Position) > BlockingDrag) inspectShipLayer.Interactable = false;
    }

    private static IEnumerable<SceneObject> Below(SceneObject item) => item.Children.SelectMany(Below).Prepend(item);
}
