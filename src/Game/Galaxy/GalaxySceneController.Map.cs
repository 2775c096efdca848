/*
 * Builds the galaxy map once and then keeps its markers and ships in step with the records.
 * InitScene makes the stars, joins them with lanes, and starts the watch that FollowMarkers keeps
 * on the markers before it adds the player's own ship. From then on a change in the markers
 * removes signs without a record and passes the rest through CreateAndUpdateMarkers, which draws
 * or removes them. Stars, lanes, signs and ships find each other by id through the controller's
 * dictionaries, so an entity must be entered there before other steps can use it.
 */
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Galaxy;

/// <summary>Makes the map out of the galaxy's records, and keeps it like them.</summary>
public sealed partial class GalaxySceneController
{
    /// <summary>
    /// FaintLane is the alpha of a lane that can't be travelled yet but is shown because the player
    /// is at one of its ends.
    /// </summary>
    private const float MarkerSeconds = 0.5f, FaintLane = 0.4f;

    /// <summary>The player's ship and its way lie above what a chosen star offers.</summary>
    private const int AboveOffers = 3;

    private static readonly Color defaultMarkerFrameColor = new(0, 183 / 255f, 1), miningMarkerFrameColor = new(58 / 255f, 1, 139 / 255f);

    public Template nodeTemplate = null!, linkTemplate = null!, markerTemplate = null!, shipTemplate = null!;

    /// <summary>
    /// Null means not worked out yet. InitScene sets it back to null, so the list is made anew
    /// after each visit from the ship.
    /// </summary>
    private List<MissionDesign>? offeredMissions;

    /// <summary>The missions that the player could begin now, worked out once for all stars.</summary>
    public List<MissionDesign> OfferedMissions => offeredMissions ??= OvSystemNode.GetAllMissions();

    /// <summary>
    /// Asked for anew at each use, and static so that the static lambdas below can reach it.
    /// </summary>
    private static OvGalaxyMap Galaxy => GalaxyManager.Instance.galaxyMap;

    /// <summary>Shows new markers, renews those that stand already, and takes away what has gone.</summary>
    public void CreateAndUpdateMarkers(List<OvSystemMarker> markers)
    {
        // Pictures that don't come are no reason to hide a marker.
        this.Fetch(AssetDownloadHelper.FilesOf(markers), () =>
        {
            // The check waits until the download has ended, because a marker's time may run out
            // meanwhile.
            foreach (OvSystemMarker marker in markers)
            {
                if (marker.IsOnMap()) CreateGalaxyMarker(marker);
                else Remove(marker);
            }
        });
    }

    public void CreateGalaxyMarker(OvSystemMarker marker)
    {
        // Below the level for visitors nothing is entered for the ship, so the watch hands the
        // marker in again at its next change.
        if (marker.IsGalaxyShipMarker && My.ShipLevel < GalaxyManager.LevelOfVisitors) return;
        int id = marker.StarSystemMarkerId;
        GalaxyMarkerEntity? entity = systemMarkerEntitiesDictionary.GetValueOrDefault(id);
        // An entry can outlive its sign. A dead one counts as new and is replaced under the same
        // id.
        bool isNew = !entity.Exists();
        if (isNew) systemMarkerEntitiesDictionary[id] = entity = markerTemplate.Create<GalaxyMarkerEntity>(objectsContainer);
        GalaxyShipEntity? ship = markerShipEntitiesDictionary.GetValueOrDefault(id);
        entity!.SetOvMarker(marker);
        // At a ship's first showing there is no ship entity yet, so null goes in here as the
        // expire action, and CreateShip hands it in afterwards. At a renewal the ship is known and
        // its Leave is passed at once.
        SetMarkerPicture(entity, ship.Exists() ? ship : null);
        entity.buttonClickedAction = () => view.SystemMarkerClicked(entity);
        if (!marker.IsGalaxyShipMarker)
        {
            // A standing marker keeps its star, so it is attached only when new. Ships move and
            // are attached or detached at each renewal below.
            if (isNew) NodeOf(marker.DestinationStarSystemId)?.AttachObject(entity);
            return;
        }
        if (!ship.Exists()) ship = CreateShip(entity);
        ship.RefreshPath();
        if (ship.IsTravelling)
        {
            // Either the ship or its sign is seen. Under way the sign leaves its star and is
            // switched off while the ship flies by its timer.
            entity.node?.UnattachObject(entity);
            entity.Object.Active = false;
            ship.UpdatePosition();
            ship.StartTravelTimer();
            return;
        }
        // At rest the ship stays in the scene but is invisible, and the sign stands at the star in
        // its place.
        ship.Object.Alpha = 0;
        ship.RestNode?.AttachObject(entity);
    }

    /// <summary>The lanes along a way; null where no lane leads.</summary>
    public List<SystemLinkEntity> GetSystemLinkEntitiesFromPathIds(List<int>? path) => path == null ? [] :
    [
        .. path.Zip(path.Skip(1), static (from, to) => Galaxy.GetSystemLink(from, to)?.Id)
            .Select(id => systemLinkEntitiesDictionary.GetValueOrDefault(id ?? 0)).OfType<SystemLinkEntity>(),
    ];

    /// <summary>Once, as soon as the game knows its stars.</summary>
    private void InitScene()
    {
        // This comes before the early return, so that the missions are renewed even when the map
        // already stands.
        offeredMissions = null;
        if (galaxyMapInitialized || My.ShipIfAny == null) return;
        Galaxy.InitializeMapData();
        // Without stars galaxyMapInitialized stays false, so the next call, from Start or from the
        // flight to the map, tries again.
        if (Galaxy.GetAllSystemNodes().Count == 0) return;
        InitializeGalaxyMap();
        InitializePlayerShip();
        view.SetupSceneView();
        if (playerShipEntity != null) gameCamera.Box.WorldPosition = playerShipEntity.Box.WorldPosition;
        ShowNames();
    }

    private void InitializeGalaxyMap()
    {
        // All stars must be listed before any lane is made, because Join looks up both ends and
        // gives up if one is missing.
        foreach (OvSystemNode node in Galaxy.GetAllSystemNodes())
        {
            SystemNodeEntity entity = nodeTemplate.Create<SystemNodeEntity>(nodesContainer);
            entity.Object.Name = $"{node.Name}-{node.Id}";
            entity.systemNode = node;
            entity.systemNodeDel = view.SystemNodeClicked;
            entity.Box.Position = node.Position;
            systemNodeEntitiesDictionary[node.Id] = entity;
            entity.Initialise();
        }
        // A lane can be met from both of its stars. The check by id lets only the first meeting
        // create it.
        foreach (SystemNodeEntity node in systemNodeEntitiesDictionary.Values)
            foreach (OvSystemLink link in Galaxy.GetSystemLinksBySystemNodeId(node.systemNode.Id))
                if (!systemLinkEntitiesDictionary.ContainsKey(link.Id)) Join(link);
        GalaxyManager.Instance.CreateFakeMissionMarkers();
        FollowMarkers();
        // This follows the lanes, since Join has by then settled which stars are Explorable.
        foreach (SystemNodeEntity node in systemNodeEntitiesDictionary.Values)
            node.UpdateDisplayFromExplorationProgress(GalaxyManager.Instance.GetStarSystemExploredPercentage(node.systemNode.Id));
        galaxyMapInitialized = true;
    }

    /// <summary>
    /// Whoever tells of a marker, now or later, does so with a new record. Work and visits end by the clock alone. The camera runs only
    /// while the player looks at the map.
    /// </summary>
    private void FollowMarkers() => gameCamera.Follow(static () =>
    {
        // Completion and presence on the map are added beside the record because they can change
        // while the record stays the same.
        HashCode all = new();
        foreach (OvSystemMarker marker in Galaxy.Markers) all.Add((marker, marker.IsCompleted, marker.IsOnMap()));
        return all.ToHashCode();
    }, _ =>
    {
        // What was taken, or has left for good, has no record any more. The player's own sign never had one.
        foreach (OvSystemMarker gone in systemMarkerEntitiesDictionary.Values.Select(static sign => sign.systemMarker)
            .Where(static marker => marker.StarSystemMarkerId != 0 && Galaxy.GetMarkerById(marker.StarSystemMarkerId) == null).ToArray())
            Remove(gone);
        // A marker without a sign gives null, which is also not true, so new markers pass this
        // filter along with outdated ones.
        CreateAndUpdateMarkers([.. Galaxy.Markers.Where(marker =>
            systemMarkerEntitiesDictionary.GetValueOrDefault(marker.StarSystemMarkerId)?.Shows(marker) != true)]);
    }, MarkerSeconds);

    private void Join(OvSystemLink link)
    {
        // A lane with an end that isn't on the map gets no entity, and paths along it simply leave
        // it out.
        if (NodeOf(link.FromStarSystemNode) is not { } from || NodeOf(link.ToStarSystemNode) is not { } to) return;
        SystemLinkEntity entity = linkTemplate.Create<SystemLinkEntity>(linksContainer);
        entity.systemLink = link;
        entity.SetSystemLink(from, to);
        systemLinkEntitiesDictionary[link.Id] = entity;
        from.systemLinksList.Add(entity);
        to.systemLinksList.Add(entity);
        bool isOpen = link.CanTravel;
        // An open lane is always shown in full. A closed one is faint beside the player's star and
        // hidden elsewhere.
        entity.Object.Active = isOpen || from.IsHere || to.IsHere;
        entity.Object.Alpha = isOpen ? 1 : FaintLane;
        // One open lane is enough: a closed lane joined later adds false and takes nothing back.
        from.Explorable |= isOpen;
        to.Explorable |= isOpen;
    }

    /// <summary>A ship at rest is a sign beside its star; under way it flies.</summary>
    private void InitializePlayerShip()
    {
        OvShip record = My.Ship;
        playerShipEntity = shipTemplate.Create<GalaxyShipEntity>(objectsContainer);
        playerShipEntity.Init(record, 0);
        GalaxyMarkerEntity sign = markerTemplate.Create<GalaxyMarkerEntity>(objectsContainer);
        // This marker is made here and keeps id 0, which is why the sign is listed under 0 and why
        // the watch passes over it when it looks for markers that have gone.
        sign.systemMarker = new() { DestinationStarSystemId = record.DestinationStarSystemId };
        sign.displayPriority = 1;
        sign.buttonClickedAction = view.selectionMenu.PlayerShipSelected;
        sign.Initialise(record.ShipDesign?.MiniShipSprite, defaultMarkerFrameColor, null);
        sign.Object.Active = false;
        systemMarkerEntitiesDictionary[0] = sign;
        // Ship and sign share one order, as they stand for the same ship.
        playerShipEntity.Object.Add<SortingGroup>().Order = sign.Object.Add<SortingGroup>().Order = AboveOffers;
        playerShipEntity.buttonClickedAction = view.selectionMenu.PlayerShipSelected;
        // The path comes first, because the place, the visibility and the lanes' states below
        // depend on the journey.
        playerShipEntity.RefreshPath();
        playerShipEntity.UpdateUI();
        playerShipEntity.UpdatePosition();
        playerShipEntity.Object.Alpha = playerShipEntity.IsTravelling ? 1 : 0;
        if (playerShipEntity.IsTravelling) playerShipEntity.RefreshLinkStates();
    }

    private GalaxyShipEntity CreateShip(GalaxyMarkerEntity sign)
    {
        // The sign must have its marker by now, as the ship takes its id from it.
        int id = sign.systemMarker.StarSystemMarkerId;
        GalaxyShipEntity ship = shipTemplate.Create<GalaxyShipEntity>(objectsContainer);
        ship.shipMarkerId = id;
        ship.Init(null, 2);
        ship.buttonClickedAction = () => view.selectionMenu.NPCShipSelected(ship);
        ship.arriveAction = view.selectionMenu.NPCShipArrivedAtDestination;
        ship.UpdateUI();
        // The sign got its picture before this ship existed, so what happens at its end is added
        // now.
        sign.SetExpireAction(ship.Leave);
        return markerShipEntitiesDictionary[id] = ship;
    }

    private static void SetMarkerPicture(GalaxyMarkerEntity entity, GalaxyShipEntity? ship)
    {
        OvSystemMarker marker = entity.systemMarker;
        // A mine whose time has run down to 0 shows its first reward in the mining colour. With 12
        // seconds left it gets no picture from here and the default colour.
        bool isRipe = marker is { MarkerType: MarkerType.Mining, CompletionTimeRemaining: <= 0 };
        entity.Initialise(isRipe ? marker.Rewards.FirstOrDefault()?.GetSpriteForReward() : null, isRipe ? miningMarkerFrameColor
            : marker.MarkerType == MarkerType.MissionObjective ? Color.White : defaultMarkerFrameColor, ship == null ? null : ship.Leave);
    }

    private void Remove(OvSystemMarker marker)
    {
        // Removing an id that isn't listed does nothing. The ship is only taken off the list here;
        // its Leave was given to the sign as expire action.
        int id = marker.StarSystemMarkerId;
        if (systemMarkerEntitiesDictionary.Remove(id, out GalaxyMarkerEntity? entity) && entity.Exists())
        {
            entity.node?.UnattachObject(entity);
            entity.MarkerExpired();
        }
        markerShipEntitiesDictionary.Remove(id);
    }

    /// <summary>
    /// Null for a star that isn't on the map, which callers must allow for.
    /// </summary>
    private SystemNodeEntity? NodeOf(int starSystemId) => systemNodeEntitiesDictionary.GetValueOrDefault(starSystemId);
}
