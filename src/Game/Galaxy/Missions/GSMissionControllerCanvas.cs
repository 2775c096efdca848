using Orvane.Game.Adventure;
using Orvane.Game.Galaxy.Effects;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Galaxy.Missions;

/// <summary>What a chosen star offers: a planet for each mission, and the gifts that its explorers have found.</summary>
public sealed class GSMissionControllerCanvas : Component
{
    private const int maxDisplayingMission = 4;
    private const float OfferInterval = 0.5f;

    public Image missionPanelBackground = null!;
    public SceneObject PlanetContainer = null!;
    public GSExplorationGiftController ExplorationGiftController = null!;
    public Action<GSExplorationGift>? giftClicked;

    private List<GSPlanetCanvas> planets = [];

    private HashSet<int>? shown;
    private int _currentStartSystemId;
    private bool _close;

    /// <summary>Evenly around the star, so that no mission ever covers another one. It is asked for before the planets move.</summary>
    private Vector2[] Places => field ??= [.. planets.Select(static planet => planet.Box.Position)];

    /// <summary>Somebody reads about a mission: everything stands still meanwhile.</summary>
    public bool IsRead => planets.Exists(static planet => planet.MissionPanelComp.IsOpen);

    /// <summary>One is read at a time.</summary>
    public void CloseMissions() => planets.ForEach(static planet => planet.MissionPanelComp.Close());

    /// <summary>From now on, the planets are those of the star's missions.</summary>
    public void StartWithStarsystem(int starSystemId)
    {
        _currentStartSystemId = starSystemId;
        Follow(() => MissionManager.Instance.StateAt(starSystemId), _ =>
        {
            // One that explorers have just opened stays at its place.
            if (shown?.SetEquals(IdsOf(Offers())) != true) ShowOffers();
        }, OfferInterval);
        if (FeatureManager.enableAutoCollectExplorationGift) return;
        ExplorationGiftController.StartWithStarSystemId(starSystemId);
        Follow(() => GalaxyManager.Instance.GetStarSystemExploredPercentage(starSystemId), ExplorationGiftController.OnExplorationUpdated,
            OfferInterval);
    }

    /// <summary>The planets fly in, also when they were there before.</summary>
    public void ShowOffers()
    {
        CloseMissions();
        MissionDesign[] offers = Offers();
        shown = [.. IdsOf(offers)];
        SetActivePlanet(offers);
    }

    /// <summary>Once. The planets fade, and all of it turns and shrinks.</summary>
    public void Close()
    {
        if (_close) return;
        _close = true;
        Object.AcceptsPointer = false;
        PlanetContainer.Fade(0, 0.15f).Then(() =>
        {
            Object.Turn(180, 0.35f);
            Object.Grow(0, 0.35f).Then(CloseCallBack);
        });
    }

    public void CloseCallBack() => Object.Destroy();

    protected override void Awake()
    {
        ExplorationGiftController.giftClicked += GiftClicked;
        missionPanelBackground.SetImageSprite(SpriteManager.GetSpriteByKey("StarSystemPanel"), nativeSize: false, ImageMode.Sliced);
    }

    /// <summary>What is read lies over all cards of the map; else the player's ship and its way lie over it.</summary>
    protected override void Start() => Follow(() => IsRead,
        isRead => Object.GetAbove<Canvas>()!.SortingLayer = isRead ? "UI" : SortingLayers.Default);

    protected override void OnDestroy() => giftClicked = null;

    private void GiftClicked(GSExplorationGift gift) => giftClicked?.Invoke(gift);

    private List<MissionDesign> FindMissions(bool tooEarly) =>
        MissionManager.Instance.GetValidMissionsForSystem(_currentStartSystemId, tooEarly);

    /// <summary>Those that can be begun first, then those that can't be yet.</summary>
    private MissionDesign[] Offers()
    {
        int level = My.ShipLevel;
        MissionDesign[] open = [.. FindMissions(false).OrderByDescending(MissionOffers.IsExplored)];
        return open.Length >= maxDisplayingMission ? open
            : [.. open, .. FindMissions(true).OrderByDescending(mission => level < mission.MinShipLevel)];
    }

    private void SetActivePlanet(MissionDesign[] missions)
    {
        if (missions.Length > 0 && planets.Count < maxDisplayingMission)
            AlertController.ShowAlert("Error".Translate(), "Mission index does not match planet count.".Translate(), isError: true,
                static () => GameController.ReloadGame());
        Vector2[] places = Places;
        // The tutorial leads to the first mission of all: what comes after it has time.
        int lesson = TutorialManager.tutorialing
            ? Array.FindIndex(missions, static mission => mission.MissionDesignId == MissionOffers.BootCamp) : -1;
        bool standStill = lesson >= 0;
        if (standStill) missions = missions[..(lesson + 1)];
        for (int i = 0; i < planets.Count; i++)
        {
            GSPlanetCanvas planet = planets[i];
            // They fly in together, or they would meet.
            planet.Object.Active = false;
            if (i >= missions.Length) continue;
            // Planets that stand still are half a turn further on from the first: there the others slow down.
            Vector2 place = standStill ? -places[i] : places[i];
            planet.Box.Position = place;
            planet.Object.Active = true;
            planet.StartWithMissionDesign(missions[i], place.X >= 0);
            planet.Object.Get<GSPlanetRotate>()!.Pause(standStill);
            if (standStill && missions[i].MissionDesignId == MissionOffers.BootCamp) Teach(planet);
        }
    }

    private static IEnumerable<int> IdsOf(MissionDesign[] missions) => missions.Select(static mission => mission.MissionDesignId);

    /// <summary>The tutorial points at the first mission of all. Meanwhile none of them moves.</summary>
    private static void Teach(GSPlanetCanvas planet)
    {
        TutorialObject lesson = planet.MissionPanelComp.Object.GetOrAdd<TutorialObject>();
        lesson.tutorialSteps = [TutorialStep.TapBootCamp];
        lesson.types = [TutorialType.Tap];
        lesson.des1 = ["SELECT the bootcamp mission."];
        lesson.references = [planet.MissionPanelComp.Object];
        lesson.tapBlackPass = true;
    }
}
