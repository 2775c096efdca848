using Orvane.Model.Rules.Galaxy;

namespace Orvane.Game.Galaxy.Map;

/// <summary>A ship on the map: the player's, or one that travels by itself. It is where the clock says.</summary>
public sealed partial class GalaxyShipEntity : GalaxySystemIndicator
{
    private const float AboveShip = 12, AboveSign = 54;

    /// <summary>How close the middles of the countdown and of a star's name may be on each axis before they overlap.</summary>
    private static readonly Vector2 NameReach = new(110, 24);

    private readonly List<SystemLinkEntity> previousPathSystemLinks = [];

    public int shipMarkerId;

    /// <summary>Null for a ship that travels by itself.</summary>
    public OvShip? shipModel;

    /// <summary>The way that the ship is on, from the star that it left last to the destination.</summary>
    public GalaxyPath? currentPath;

    /// <summary>The ship jumps, and follows no way meanwhile.</summary>
    public bool isWarping;

    public Action<GalaxyShipEntity>? arriveAction;

    private Image markerTypeIcon = null!, warpAnimationObject = null!, hpBar = null!;
    private SceneObject hpBarFrame = null!, exhaust = null!;

    /// <summary>Counts down to the arrival.</summary>
    private SceneObject notification = null!;
    private Text notificationText = null!;
    private DateTime? timerEnd;
    private bool updatingData;
    private int _lastTravelPassSystemId;

    public bool IsTravelling { get; private set; }
    public GalaxyMarkerEntity? ShipMarker =>
        GalaxySceneController.Instance?.systemMarkerEntitiesDictionary.GetValueOrDefault(shipMarkerId) is { } marker && marker.Exists()
            ? marker : null;

    /// <summary>The record that tells where it is.</summary>
    public IStarTraveler? Traveler => shipModel ?? (IStarTraveler?)ShipMarker?.systemMarker;

    public int DestinationStarSystemId => Traveler?.DestinationStarSystemId ?? 0;
    public int OriginStarSystemId => Traveler?.OriginStarSystemId ?? 0;
    public int FromStarSystemId => Traveler?.FromStarSystemId ?? 0;
    public int NextStarSystemId => Traveler?.NextStarSystemId ?? 0;

    /// <summary>The ship rests before it travels on.</summary>
    public bool IsWaitingForTravelCooldown => ShipMarker?.systemMarker.IsWaitingForTravelCooldown ?? false;

    /// <summary>The star systems of the whole journey.</summary>
    public List<int> FullTravelPath => Traveler?.FullTravelPath ?? [];

    private static GalaxySceneController? Map => GalaxySceneController.Instance;

    /// <summary>Where it rests.</summary>
    public SystemNodeEntity? RestNode =>
        Map?.systemNodeEntitiesDictionary.GetValueOrDefault(IsWaitingForTravelCooldown ? OriginStarSystemId : DestinationStarSystemId);

    public void Init(OvShip? ship, int newDisplayPriority)
    {
        shipModel = ship;
        displayPriority = newDisplayPriority;
    }

    /// <summary>Finds the way again, after a change of its record.</summary>
    public void RefreshPath() => SetPath(DestinationStarSystemId);

    public void SetPath(int targetSystemId)
    {
        if (Map == null) return;
        currentPath = GalaxyManager.Instance.CalculateShipTravelPath(targetSystemId, this);
        CheckTravelStatus();
    }

    public void CheckTravelStatus()
    {
        DateTime now = My.Now;
        bool was = IsTravelling;
        IsTravelling = Traveler is { } traveler && traveler.OriginalStarSystemArrivalDate > now && !IsWaitingForTravelCooldown;
        if (!was && IsTravelling) Depart();
        if (!was || IsTravelling || Traveler is not { } arrived || IsWaitingForTravelCooldown) return;
        arrived.FromStarSystemId = arrived.NextStarSystemId = arrived.DestinationStarSystemId;
        RefreshLinkStates();
    }

    /// <summary>Lanes behind the ship and the one that it is on are green, those ahead cyan.</summary>
    public void RefreshLinkStates()
    {
        foreach (SystemLinkEntity link in previousPathSystemLinks) link.SetDefaultColor();
        previousPathSystemLinks.Clear();
        if (currentPath == null || !IsTravelling || Map is not { } map) return;
        List<SystemLinkEntity> journey = map.GetSystemLinkEntitiesFromPathIds(FullTravelPath);
        List<SystemLinkEntity> ahead = map.GetSystemLinkEntitiesFromPathIds(currentPath.Path);
        previousPathSystemLinks.AddRange(journey.Union(ahead));
        foreach (SystemLinkEntity link in journey) link.SetCurrentTravelColor();
        foreach (SystemLinkEntity link in ahead) link.SetFutureTravelColor();
        if (Traveler is { } traveler)
            foreach (SystemLinkEntity link in map.GetSystemLinkEntitiesFromPathIds(currentPath.LocalPath(traveler).Path))
                link.SetCurrentTravelColor();
    }

    public void UpdateUI(bool showHPBar = false)
    {
        attachedSprite.SetImageSprite(shipModel != null ? shipModel.ShipDesign?.MiniShipSprite : ShipMarker?.systemMarker.IconSprite);
        string sign = shipModel != null ? "" : ShipMarker?.MarkerType switch
        {
            MarkerType.NPCShip => "CombatObjectiveMarker",
            MarkerType.MerchantShip => "TraderMarker",
            _ => "",
        };
        markerTypeIcon.Object.Active = sign.Length > 0;
        if (sign.Length > 0) markerTypeIcon.SetImageSprite(SpriteManager.GetSpriteByKey(sign));
        // Below the ship stand the names of the stars that it passes.
        notification.Box.Position =
            new(0, sign.Length > 0 ? AboveSign : attachedSprite.Box.Size.Y * attachedSprite.Box.Scale.Y / 2 + AboveShip);
        hpBarFrame.Active = showHPBar;
        if (showHPBar) UpdateHPBar();
    }

    public void UpdateHPBar()
    {
        if (shipModel != null) hpBar.FillAmount = Ratio.Of(shipModel.ShipCurrentHP * 100, shipModel.MaxHp);
        else if (ShipMarker?.systemMarker is { CompletionValueType: CompletionValueType.Hp, CompletionOriginalValue: > 0 } marker)
            hpBar.FillAmount = Ratio.Of(marker.CompletionValueRemaining, marker.CompletionOriginalValue);
    }

    /// <summary>Puts it on its way, or at its star.</summary>
    public void UpdatePosition()
    {
        if (isWarping) return;
        if (IsTravelling && currentPath is { Path.Count: > 0 } && Traveler is { } traveler && Map is { } map) Fly(traveler, map);
        else if (RestNode is { } node)
        {
            Box.Position = node.Box.Position;
            if (Figure is { } figure) node.AttachObject(figure);
        }
    }

    private void Fly(IStarTraveler traveler, GalaxySceneController map)
    {
        (double elapsed, float share) = Progress();
        int before = traveler.FromStarSystemId;
        if (map.systemNodeEntitiesDictionary.GetValueOrDefault(before) is not { } from
            || map.systemNodeEntitiesDictionary.GetValueOrDefault(traveler.NextStarSystemId) is not { } to) return;
        ShipTravelPassStarSystem(from);
        double seconds = Math.Max(1,
            share * (GalaxyManager.Instance.GetStarSystemLinkDesignByNodes(before, traveler.NextStarSystemId)?.TravelTime ?? 1));
        Box.Position = Vector2.Lerp(from.systemNode.Position, to.systemNode.Position, Math.Clamp((float)(elapsed / seconds), 0, 1));
        // The pictures look to the right.
        bool isReturning = to.Box.Position.X < Box.Position.X;
        UpdateSpriteFacing(isReturning);
        exhaust.Box.Rotation = isReturning ? 180 : 0;
        notificationText.Object.Active = !IsOverName(from) && !IsOverName(to);
    }

    /// <summary>Counts down to the arrival.</summary>
    public void StartTravelTimer()
    {
        if (Traveler is not { } traveler) return;
        timerEnd = traveler.OriginalStarSystemArrivalDate.AddSeconds(1);
        notification.Active = true;
        if (shipModel == null) return;
        NotificationController.Instance().SendNotification("Destination Reached".Translate(),
            "You have arrived at {0}.".Translate(GalaxyManager.TitleOf(DestinationStarSystemId)),
            My.DeviceTime + (timerEnd.Value - My.Now), NotificationType.Travel, 0);
    }

    public void StopTravelTimer()
    {
        timerEnd = null;
        notification.Active = false;
    }

    public void ToggleNotification(bool show) => notification.Active = show && timerEnd != null;

    /// <summary>The ship leaves for a jump, or comes out of one.</summary>
    public void PlayWarpAnimation(bool warpingIn, Action? endAction)
    {
        warpAnimationObject.Object.Active = true;
        warpAnimationObject.FlipX = !warpingIn;
        attachedSprite.Object.Fade(warpingIn ? 0 : 1, 0.2f);
        AnimationManager.Instance.AddAnimationToObjectNew(warpAnimationObject.Object,
            AnimationManager.Instance.GetAnimationByKey("WarpAnimation")).PlayAnimation(endAction: () =>
            {
                warpAnimationObject.Object.Active = false;
                endAction?.Invoke();
            });
    }

    /// <summary>The ship's time on the map is over, and so is that of the menu that follows it.</summary>
    public void Leave()
    {
        arriveAction?.Invoke(this);
        Object.Destroy();
    }

    /// <summary>Asks where a ship that travels by itself is now, when it should have moved on.</summary>
    public void GetUpdatedMarkerDataFromServer()
    {
        if (updatingData || ShipMarker?.systemMarker is not { } marker || marker.OriginalStarSystemArrivalDate >= My.Now
            || marker.LastUpdateDate >= marker.OriginalStarSystemArrivalDate) return;
        updatingData = true;
        GalaxyManager.Instance.UpdateMarkerMovement(marker.StarSystemMarkerId, this.WhileHere<List<OvSystemMarker>>(MarkerDataUpdated));
    }

    protected override void Start() => Follow(() => timerEnd is { } end ? (int)(end - My.Now).TotalSeconds - 1 : 0,
        left => notificationText.Value = SharedManager.Instance.ConvertTimeToString(left));

    protected override void Update()
    {
        // The sign of a ship under way is hidden, and can't see to its own end.
        if (updatingData || ShipMarker is { } own && own.LeaveInTime()) return;
        CheckTravelStatus();
        if (hpBarFrame.Active) UpdateHPBar();
        if (timerEnd <= My.Now)
        {
            StopTravelTimer();
            ShipArrivedAtDestination();
        }
        if (isWarping) return;
        exhaust.Active = IsTravelling;
        if (IsTravelling)
        {
            UpdatePosition();
            Object.Alpha = 1;
            ShipMarker?.Object.Active = false;
        }
        else
        {
            // It goes on after a while, also when nobody looks at the map.
            if (timerEnd == null) GetUpdatedMarkerDataFromServer();
            // It may have arrived while the player was at home.
            if (Figure is { node: null }) UpdatePosition();
        }
    }

    /// <summary>What stands for the ship at a star: its sign, or the ship itself when it has none.</summary>
    private GalaxySystemIndicator? Figure => shipModel != null && shipModel != Map?.playerShipEntity?.shipModel ? this : ShipMarker;

    private void Depart()
    {
        if (ShipMarker is { } marker) marker.node?.UnattachObject(marker);
        StartTravelTimer();
    }

    /// <summary>A ship that goes down from its star, or up to one, passes the name there.</summary>
    private bool IsOverName(SystemNodeEntity star)
    {
        if (star.NamePlace is not { } name) return false;
        Vector2 way = Box.Position + notification.Box.Position - name;
        return Math.Abs(way.X) < NameReach.X && Math.Abs(way.Y) < NameReach.Y;
    }

    /// <summary>Seconds on the hop that it is on now, and the share of the map's times that it takes.</summary>
    private (double Elapsed, float Share) Progress()
    {
        double elapsed = 0;
        if (shipModel != null) shipModel.RecalculateFromStarSystemId(My.Now, out elapsed, currentPath);
        else ShipMarker?.systemMarker.RecalculateFromStarSystemId(My.Now, out elapsed, currentPath);
        return (elapsed, shipModel != null ? 1 : (ShipMarker?.systemMarker.TravelTimeMultiplier ?? 100) / 100f);
    }

    /// <summary>Each star is told once.</summary>
    private void ShipTravelPassStarSystem(SystemNodeEntity node)
    {
        if (node.systemNode.Id == _lastTravelPassSystemId) return;
        _lastTravelPassSystemId = node.systemNode.Id;
        if (shipModel != null) RefreshLinkStates();
    }

    private void ShipArrivedAtDestination()
    {
        Object.Alpha = 0;
        arriveAction?.Invoke(this);
    }

    private void MarkerDataUpdated(Outcome<List<OvSystemMarker>> ended)
    {
        updatingData = false;
        if (!ended.Succeeded)
        {
            SimpleManager.ReloadAfter(ended);
            return;
        }
        foreach (OvSystemMarker marker in ended.Value) Map?.CreateGalaxyMarker(marker);
    }
}
