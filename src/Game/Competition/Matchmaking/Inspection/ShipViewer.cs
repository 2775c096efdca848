using Orvane.Game.Battle.Service;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Social.Fleet;

namespace Orvane.Game.Competition.Matchmaking.Inspection;

/// <summary>Builds another captain's ship for those who look at it. Nothing of it stays after <see cref="Leave"/>.</summary>
public sealed class ShipViewer : Component
{
    private const float SecondsToGrow = 2;

    public float secondsToGo = 0.5f;

    private ShipCamera camera = null!;
    private SceneObject shipLayer = null!;

    private static MatchmakingController? Search => MatchmakingController.Instance;

    public void Leave()
    {
        camera.Object.Active = false;
        SharedManager.Instance.DestroyAllChildObjects(shipLayer);
    }

    /// <summary>The player has passed over that ship.</summary>
    public void SendAway()
    {
        if (camera.Ship is not { } ship || !ship.Exists()) return;
        camera.Ship = null;
        ship.Grow(0, secondsToGo).Then(() => ship.Active = false);
    }

    public void CreateShip(OvShip ship)
    {
        camera.Object.Active = true;
        ShipManager.Instance.CreateLightShip(ship, shipLayer, null, created =>
        {
            // Nobody sees it half built.
            created.Object!.Alpha = 0;
            Search!.ShipCreated(created);
        });
    }

    public void CreateRooms(ShipEntity ship) =>
        RoomManager.Instance.CreateRendererRooms(isBattle: false, ship, Search!.RoomsCreated, null,
            createSmoke: false, isMainSceneEntity: false);

    public void CreateCrews(ShipEntity ship) => ship.InitializeCrew(null, Search!.CrewInitialized);

    /// <summary>Everything is there, and the ship may be seen.</summary>
    public void ShowShip()
    {
        if (Search is not { targetShipEntity: { Object: { } picture } ship } search) return;
        picture.Alpha = 1;
        picture.Box.WorldPosition = default;
        foreach (CharacterEntity member in ship.characterEntities)
            if (member.CurrentRoom != null) member.InitializeAnimation();
        if (MatchmakingController.IsTargetMirrored) ship.FlipShip();
        bool isScanned = search.isScanning;
        bool isMate = IsMate(search.TargetOvUser);
        search.shipScanned = isScanned || isMate;
        if (search.shipScanned) ship.Figure?.SetRoomLayersOpacity(1);
        if (ship.Figure?.characterLayer is { } crew)
        {
            crew.Alpha = search.shipScanned ? 1 : 0;
            crew.AcceptsPointer = search.shipScanned;
        }
        // Members take the prints, not the starbase itself.
        if (isMate && My.Place.Standing.ActsInFleet && ship.OvShip?.ShipDesign?.ShipType == ShipType.Alliance)
            foreach (RoomEntity room in ship.roomEntities)
                if (room.Room?.RoomType == RoomType.Printer) room.CheckPrint();
        foreach (SceneObject item in Below(shipLayer)) item.Layer = shipLayer.Layer;
        camera.Ship = picture;
        ship.ShowShip(!search.shipScanned, !isScanned, SecondsToGrow);
        if (isScanned && search.oldShipEntity?.Object is { } old && old.Exists()) old.Destroy();
        search.isScanning = false;
        // Whoever scans a ship has found their place already.
        if (isScanned) return;
        (float above, float below) = search.Host.InspectUI.Covered;
        camera.MoveTo(picture.Box.Position, FreeView.SizeOf(ship.OvShip!.ShipDesign!), above, below);
    }

    /// <summary>Nobody hides anything from their own fleet, but for the battles of the legendary league.</summary>
    internal static bool IsMate(OvUser? captain) =>
        BattleManager.Instance.currentBattle?.LeagueType != LeagueType.Legendary && captain?.IsFleetMate() == true;

    private static IEnumerable<SceneObject> Below(SceneObject item) => item.Children.SelectMany(Below).Prepend(item);
}
