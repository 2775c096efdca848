using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Places;
using Orvane.Game.Regional.League;
using Orvane.Game.Visuals.Widgets.Texts;

namespace Orvane.Game.Home.Scene.Status;

/// <summary>The bar with all that the player owns. Each entry opens a small menu below the bar.</summary>
public sealed partial class ResourcePanel : HomePart
{
    private const float ReadingInterval = 0.25f;

    public SceneObject frame = null!;

    /// <summary>Catches the touches beside the open menu.</summary>
    public SceneObject uiInvisibleScreen = null!;

    public SceneObject ridudivPanel = null!, supplyPanel = null!, crewPanel = null!, mineralPanel = null!, gasPanel = null!,
        itemStoragePanel = null!, buildPanel = null!;

    /// <summary>Where collected things fly to.</summary>
    public SceneObject ridudivIcon = null!, supplyIcon = null!, mineralIcon = null!, gasIcon = null!;

    public SceneObject crewIcon = null!, itemStorageIcon = null!, buildIcon = null!;
    public Text ridudivText = null!, supplyText = null!, crewText = null!, mineralText = null!, gasText = null!, itemStorageText = null!,
        buildText = null!;
    public Image mineralBar = null!, gasBar = null!, itemStorageBar = null!;

    /// <summary>The regional league's own entries.</summary>
    public SceneObject? starDrillPanel, electricArcPanel;

    public Text? starDrillText, electricArcText;

    private Amounts shown, read;
    private double nextReading;

    /// <summary>The bar stays as it is while the player leaves.</summary>
    private Place place = null!;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;
    private static List<RoomEntity> Rooms => Home?.playerShipEntity?.roomEntities ?? [];

    /// <summary>Shows or hides how many rooms may be built at once.</summary>
    public void ShowBuildPanel(bool show) => buildPanel.Active = show;

    /// <summary>Lets go, at once, of the touches beside the open menu.</summary>
    public void DeactivateInvisibleScreen() => uiInvisibleScreen.Active = false;

    public void FadeInvisibleScreen()
    {
        if (Object.IsShown && uiInvisibleScreen.Active) SharedManager.Instance.DoFadeImage(uiInvisibleScreen, 0, 0.5f);
    }

    protected override void Awake() => place = My.Place;

    protected override void Start()
    {
        ridudivIcon.SetImageSprite(RewardExtensions.RidudivSign);
        supplyIcon.SetImageSprite(SpriteManager.GetSpriteByKey("Supply_Icon"));
        Follow(static () => League.ChinaLeagueMainData?.StarDiamond ?? 0, held => Write(starDrillText, held.ToAmountString()));
        Follow(static () => League.ChinaLeagueMainData?.ElectricArc ?? 0, held => Write(electricArcText, held.ToAmountString()));
        // What still flies to the bar isn't there yet. A bar that has just appeared begins with what there is.
        shown = Read();
        Follow(() => MainSceneUIManager.Instance is { animatingResources: > 0 } ? shown : Read(), Show);
        Follow(() => resourcesSubMenuSelection == ResourceEntry.None
            ? 0 : Rooms.Sum(static room => (room as RoomMainEntity)?.Pickup?.Quantity ?? 0), _ => UpdateResourceSubMenu());
        Follow(() => resourcesSubMenuSelection == ResourceEntry.Buildings ? Works() : [], works =>
        {
            if (resourcesSubMenuSelection != ResourceEntry.Buildings) return;
            lines.Clear();
            lines.AddRange(works);
            ShowLines();
        }, 0.2f);
    }

    /// <summary>Money is looked at each frame. The rest goes by rooms and research, which takes longer to add up.</summary>
    private Amounts Read()
    {
        if (Stage.Clock.RealNow < nextReading) return read = read.WithMoney();
        nextReading = Stage.Clock.RealNow + ReadingInterval;
        return read = Amounts.Read();
    }

    private void Show(Amounts now)
    {
        shown = now;
        crewText.Value = $"{now.Crew}/{now.CrewCapacity}";
        Count(ridudivText, now.Ridudiv);
        buildText.Value = $"{now.Building}/{now.BuildingLimit}";
        Count(supplyText, now.Supplies);
        supplyPanel.Active = Counts(ResourceEntry.Supplies);
        ridudivPanel.Active = Counts(ResourceEntry.Ridudiv);
        ShowStore(mineralPanel, mineralText, mineralBar, now.Minerals, Counts(ResourceEntry.Minerals) ? now.MineralCapacity : 0);
        ShowStore(gasPanel, gasText, gasBar, now.Gas, Counts(ResourceEntry.Gas) ? now.GasCapacity : 0);
        ShowStore(itemStoragePanel, itemStorageText, itemStorageBar, now.ItemSpace, now.ItemCapacity);

        Outline(mineralIcon, now.Minerals >= now.MineralCapacity);
        Outline(gasIcon, now.Gas >= now.GasCapacity);
        Outline(itemStorageIcon, now.ItemSpace >= now.ItemCapacity);
        Outline(crewIcon, now.Crew >= now.CrewCapacity);
        Outline(buildIcon, now.Building >= now.BuildingLimit);
        UpdateResourceSubMenu();
    }

    private bool Counts(ResourceEntry entry) => place.Offers.Counted.Contains(entry);

    /// <summary>Without any capacity there is nothing to show. What was paid for may lie on top of a full store.</summary>
    private static void ShowStore(SceneObject panel, Text text, Image bar, int amount, int capacity)
    {
        panel.Active = capacity >= 1;
        if (capacity < 1) return;
        Count(text, amount);
        bar.FillAmount = Ratio.Of(amount, capacity);
    }

    private static void Count(Text text, int amount) => text.Object.GetOrAdd<CountingText>().Show(amount, StringExtensions.ToAmountString);

    private static void Outline(SceneObject icon, bool isFull) => icon.Get<UltimateOutline>()?.EnableOutline(isFull);

    /// <summary>What the bar tells.</summary>
    private readonly record struct Amounts(int Ridudiv, int Supplies, int Crew, int CrewCapacity, int Minerals,
        int MineralCapacity, int Gas, int GasCapacity, int ItemSpace, int ItemCapacity, int Building, int BuildingLimit)
    {
        public Amounts WithMoney() => this with
        {
            Ridudiv = My.Purse.Ridudiv,
            Supplies = My.Purse.Supplies,
            Minerals = My.Ship.TotalMinerals,
            Gas = My.Ship.TotalGas,
        };

        public static Amounts Read() =>
            new(My.Purse.Ridudiv, My.Purse.Supplies, My.Ship.TotalOwnedCrewOnShip, My.Ship.CrewCapacity,
                My.Ship.TotalMinerals, My.Ship.MineralCapacity, My.Ship.TotalGas, My.Ship.GasCapacity, My.Ship.TotalItemSpaceUsed,
                My.Ship.ItemCapacity, My.Ship.TotalRoomsUnderConstruction, ResearchManager.Instance.GetMaxConstructionLimit());
    }
}
