namespace Orvane.Game.Galaxy.Map;

/// <summary>Told when a star system is tapped.</summary>
public delegate void SystemNodeSelectionDelegate(SystemNodeEntity thisSystemNodeEntity);

/// <summary>
/// A star system on the map, with the ships and markers gathered
/// around it. The better it is known, the brighter and larger it is.
/// </summary>
public sealed partial class SystemNodeEntity : Component
{
    private const float FanRadius = 50, Fan = 270, ExplorationInterval = 0.5f;
    private const float Largest = 40, Reachable = 20; // the size of the glow
    private const float NameBelowMarkers = -70, NameAmongPlanets = -47;
    private const float Glimpse = 0.3f;
    private const int FlareSprite = 12057;

    private static readonly Color grey = new(0.5f, 0.5f, 0.5f), cyan = ColorHelper.Cyan, magenta = ColorHelper.Magenta;

    private readonly List<GalaxySystemIndicator> registeredAttachedObjects = [];

    public OvSystemNode systemNode = null!;
    public SystemNodeSelectionDelegate? systemNodeDel;
    public readonly List<SystemLinkEntity> systemLinksList = [];

    private Image star = null!;
    private SceneObject systemNameText = null!;
    private Particles horizonGlow = null!, flare = null!;

    /// <summary>Lies around what nobody has seen yet.</summary>
    private Image fog = null!;
    private HitArea tapArea = null!;
    private bool _changeColorAlready, areMarkersShown = true;

    public bool HasExplored { get; private set; }

    /// <summary>The player's ship is at this star.</summary>
    public bool IsHere => My.Ship.NearestStarSystemId == systemNode.Id;

    /// <summary>From where the ship is, this much of a star can be seen that nobody aboard has visited.</summary>
    private bool IsNear => systemLinksList.Exists(static link => link.Node1!.IsHere || link.Node2!.IsHere);

    /// <summary>A lane leads here that the player may take, or something has been seen here.</summary>
    public bool Explorable { get; set; }

    /// <summary>Something stands here, be it a ship.</summary>
    public bool HasMarker => registeredAttachedObjects.Count > 0;

    public Text SystemNameTextScript = null!;

    /// <summary>Once, when the system is known.</summary>
    public void Initialise()
    {
        SystemNameTextScript.Value = systemNode.Name;
        ShowMarkers(true);
        HasExplored = GalaxyManager.Instance.GetStarSystemExploredPercentage(systemNode.Id) >= 100;
        star.SetImageSprite(systemNode.starSystemDesign?.IconSprite);
        if (SpriteManager.Instance.GetSpriteById(FlareSprite)?.EngineSprite is { } picture) flare.Sprite = picture;
    }

    /// <param name="exploreProgress">In percent.</param>
    public void UpdateDisplayFromExplorationProgress(double exploreProgress)
    {
        HasExplored = exploreProgress >= 100;
        float known = Ratio.Of(exploreProgress, 100);
        float seen = IsHere ? 1 : Math.Max(known, IsNear ? Glimpse : 0);
        float light = 0.5f + 0.5f * known;
        float least = Explorable || HasMarker ? Reachable : 0;
        star.Color = new(light, light, light);
        horizonGlow.Color = new(light, light, light, horizonGlow.Color.A);
        horizonGlow.Grain = flare.Grain = new((least + known * (Largest - least)) / Largest);
        fog.Color = fog.Color with { A = (Explorable || IsNear ? 0.6f : 1) * (1 - seen) };
        systemNameText.Active = HasExplored;
        tapArea.Enabled = Explorable;
        SetStarColour();
    }

    /// <summary>The light tells which missions wait here.</summary>
    public void SetStarColour()
    {
        if (_changeColorAlready) return;
        _changeColorAlready = true;
        List<MissionDesign> missions = GalaxySceneController.Instance?.OfferedMissions ?? [];
        if (missions.Count == 0) Shine(grey, grey);
        foreach (MissionDesign mission in missions)
        {
            if (mission.StarSystemId != systemNode.Id) continue;
            if (mission.Condition.Contains("isVip", StringComparison.Ordinal)) Shine(magenta, Color.White);
            else if (mission.IsSinglePlay) Shine(ColorHelper.Yellow, ColorHelper.Yellow);
            else Shine(cyan, Color.White);
        }
    }

    /// <summary>
    /// The object leaves the star where it stood before. Wherever something stands can be chosen, however little is known of it.
    /// </summary>
    public void AttachObject(GalaxySystemIndicator attachingObject)
    {
        if (attachingObject.node == this) return;
        attachingObject.node?.UnattachObject(attachingObject);
        attachingObject.node = this;
        registeredAttachedObjects.Add(attachingObject);
        registeredAttachedObjects.Sort(static (one, other) => one.GetDisplayPriority().CompareTo(other.GetDisplayPriority()));
        UpdateAttachedObjectPositions();
        if (!Explorable) Wakeup();
        ShowMarkers(areMarkersShown);
    }

    public void UnattachObject(GalaxySystemIndicator attachingObject)
    {
        if (registeredAttachedObjects.Remove(attachingObject)) UpdateAttachedObjectPositions();
        attachingObject.node = null;
    }

    /// <summary>Puts the first object above the star, and the others in turn at its left and right.</summary>
    public void UpdateAttachedObjectPositions()
    {
        registeredAttachedObjects.RemoveAll(static item => !item.Exists());
        float step = Fan / Math.Max(1, registeredAttachedObjects.Count);
        float angle = 90;
        for (int i = 0; i < registeredAttachedObjects.Count; i++)
        {
            GalaxySystemIndicator item = registeredAttachedObjects[i];
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(angle));
            item.Box.Position = Box.Position + FanRadius * new Vector2(cos, sin);
            (item as GalaxyMarkerEntity)?.RotateArrowTowardsTarget(Box.Position);
            angle += step * (i + 1) * (i % 2 == 0 ? 1 : -1);
        }
    }

    /// <summary>Shows the lanes that lead on from here, and wakes the stars at their ends.</summary>
    public void SetAllLinkStatus(bool state)
    {
        foreach (SystemLinkEntity link in systemLinksList)
        {
            link.Object.Active = state;
            link.Object.Alpha = 1;
            link.Node1?.Wakeup();
            link.Node2?.Wakeup();
        }
        ShowMarkers(areMarkersShown);
    }

    /// <summary>
    /// Markers make room for what a chosen star offers, and the name moves out of its planets' way. Ships that travel by
    /// themselves are only seen where the player has been.
    /// </summary>
    public void ShowMarkers(bool show)
    {
        areMarkersShown = show;
        systemNameText.Box.Position = new(0, show ? NameBelowMarkers : NameAmongPlanets);
        foreach (GalaxySystemIndicator item in registeredAttachedObjects)
            if (item is GalaxyMarkerEntity marker) marker.Object.Active = show && (HasExplored || !marker.systemMarker.IsGalaxyShipMarker);
    }

    public void Wakeup()
    {
        Object.Active = Explorable = true;
        _changeColorAlready = false;
        UpdateDisplayFromExplorationProgress(GalaxyManager.Instance.GetStarSystemExploredPercentage(systemNode.Id));
    }

    /// <summary>The middle of the name on the map; null while it has none.</summary>
    public Vector2? NamePlace => systemNameText.Active ? Box.Position + systemNameText.Box.Position : null;

    public void OnPointerDown() => star.Object.Tint = grey;
    public void OnPointerUp() => star.Object.Tint = Color.White;

    /// <summary>Slow and trembling hands choose it, too. A press that drags the map is no click.</summary>
    public void OnPointerClick() => systemNodeDel?.Invoke(this);

    /// <summary>What stands at a star makes room for what it offers, while it is chosen.</summary>
    protected override void Start()
    {
        Follow(() => (Explored: GalaxyManager.Instance.GetStarSystemExploredPercentage(systemNode.Id), IsHere, IsNear), state =>
        {
            bool wasExplored = HasExplored;
            UpdateDisplayFromExplorationProgress(state.Explored);
            if (wasExplored || !HasExplored) return;
            SetAllLinkStatus(true);
            if (!GalaxySceneView.Instance!.IsInspecting) GalaxySceneController.Instance!.ShowNames();
            GalaxySceneView.Instance!.systemCard.NewlyKnown = systemNode.Id;
        }, ExplorationInterval);
        Follow(() => GalaxySceneView.Instance!.ChosenStar == this, isChosen => ShowMarkers(!isChosen));
    }

    private void Shine(Color color, Color middle) =>
        flare.Colors = [color with { A = 0 }, color, middle with { A = 0.8f }, color with { A = 0 }];
}
