using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Visuals.Widgets.Bars;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Store.Shop.Ships;

/// <summary>Shows one hull at a time beside the player's own, and sells it.</summary>
public abstract partial class ShipShop : Component
{
    /// <summary>Hulls that need it are hidden from all but their owners.</summary>
    private const int OldLicense = 63;

    /// <summary>One of them is shown: there may be no hull to offer.</summary>
    public Text shipsSubMenuUnavailableText = null!;
    public SceneObject shipsSubMenuDefaultPanel = null!;

    public Text shipsSubMenuShipNameText = null!, shipsSubMenuShipDescriptionText = null!, shipsSubMenuBuildTimeText = null!;
    public SceneObject shipsSubMenuNextShipButton = null!, shipsSubMenuPreviousShipButton = null!;
    public AttributeMenuItem shipsSubMenuHP = null!, shipsSubMenuMineral = null!, shipsSubMenuGas = null!, shipsSubMenuT1Grids = null!,
        shipsSubMenuT2Grids = null!;

    /// <summary>Why the player can't have the hull.</summary>
    public SceneObject shipsSubMenuRequirementPanel = null!;

    public Text shipsSubMenuRequirementText = null!;

    /// <summary>Tells what the hull itself asks for.</summary>
    public SceneObject shipsSubMenuRequirementInfoButton = null!;

    public Button shipsSubMenuBuyButton = null!;

    protected List<ShipDesign> shopShips = [];
    protected int currentShopShip;

    private bool shipInteriorDisplay;

    protected static ShipDesign Hull => My.Ship.ShipDesign!;
    protected ShipDesign Shown => shopShips[currentShopShip];

    /// <summary>
    /// The next hulls of the player's line first, then what they could have, then what is locked. With a blueprint, only those
    /// that need it.
    /// </summary>
    public void UpdateShipsSubMenu(ItemDesign? blueprint = null)
    {
        ShipManager ships = ShipManager.Instance;
        List<ShipDesign> next = blueprint != null ? []
            : [.. new ShipDesign?[] { ships.GetUpgradeShipDesignFromShipDesignId(Hull.ShipDesignId),
                ships.GetUnlockFromShipDesignFromShipDesignId(Hull.ShipDesignId) }.OfType<ShipDesign>().Distinct()];
        ILookup<bool, ShipDesign> others = ships.GetShipDesignList()
            .Where(design => !next.Contains(design) && IsOffered(design, blueprint)).ToLookup(IsReachable);
        shopShips =
        [
            .. next,
            .. others[true].OrderByDescending(static design => design.UnlockFromShipDesignId).ThenBy(RidudivPrice),
            .. others[false].Where(static design => design.VisibilityFlags != VisibilityFlags.HideWhenNotSatisfied)
            .OrderBy(static design => design.UnlockFromShipDesignId).ThenBy(RidudivPrice),
        ];
        shipsSubMenuUnavailableText.Object.Active = shopShips.Count == 0;
        shipsSubMenuUnavailableText.Value =
            blueprint != null && ships.GetShipDesignList().Find(design => HullWorks.IsBuiltFrom(design, blueprint)) is { } planned
                ? HullWorks.TellSize(Hull, planned) : "Nobody builds a larger hull. The yard has asked around.".Translate();
        shipsSubMenuDefaultPanel.Active = shopShips.Count > 0;
        if (shopShips.Count == 0) return;
        currentShopShip = Math.Min(currentShopShip, shopShips.Count - 1);
        DisplayShopShip(resetImagePos: true, updateShipImage: true);
    }

    public virtual void DisplayShopShip(bool resetImagePos, bool updateShipImage)
    {
        ShipDesign design = Shown;
        if (updateShipImage) shipsSubMenuShipImage.SetImageSprite(shipInteriorDisplay ? design.InteriorSprite : design.ExteriorSprite);
        if (resetImagePos) shipsSubMenuShipImage.Box.Position = default;
        shipsSubMenuShipNameText.Value = "{0}, Lv.{1}".Translate(design.ShipDesignName, design.ShipLevel);
        shipsSubMenuShipDescriptionText.Value = design.ShipDescription;
        shipsSubMenuBuildTimeText.Value = SharedManager.Instance.ConvertTimeToString(HullWorks.Duration(My.User, Hull, design));
        shipsSubMenuNextShipButton.Active = currentShopShip < shopShips.Count - 1;
        shipsSubMenuPreviousShipButton.Active = currentShopShip > 0;
        ShowValues(design);
        ShowObstacle(FindObstacle(design));
    }

    /// <summary>Turns between the closed hull and the inside.</summary>
    public void SwitchShipImage()
    {
        shipInteriorDisplay = !shipInteriorDisplay;
        DisplayShopShip(resetImagePos: true, updateShipImage: true);
    }

    public void NextShip() => Step(1);
    public void PreviousShip() => Step(-1);

    public void ShowShipRequirementsInfo() => AlertController.ShowAlert("Upgrade Requirements".Translate(),
        string.Join('\n',
            Needs(Shown).Select(static entry => $"<color=yellow>{entry.GetRewardName()}</color> x{entry.quantity.ToWholeString()}")));

    public void PaintShip()
    {
        if (!FleetRights.Allow(HelmDeed.Paint)) return;
        MenuPanelController.CloseAllMenuPanels();
        HomeMenus.Instance?.OpenShipColorPickerMenu();
    }

    protected virtual bool IsOwned(ShipDesign design) => My.User.HasUnlockedShipDesign(design.ShipDesignId);

    /// <summary>What keeps the player from the hull, and whether the button works all the same.</summary>
    protected virtual (string? Obstacle, bool CanBuy) FindObstacle(ShipDesign design)
    {
        if (!HasResearch(design))
            return (Need($"{ResearchManager.Instance.GetResearchDesignById(design.RequiredResearchDesignId)?.ResearchName} "
                + "Research".Translate()), false);
        if (!IsReachable(design))
            return (design.RequiredShipDesign is { } before ? Need(before.ShipDesignName) : Unmet, false);
        if (IsOwned(design) || IsOfFaction(design) && IsEarned(design)) return (null, true);
        return design.RequiredShipDesignId == Hull.ShipDesignId || My.User.HasUnlockedShipDesign(design.RequiredShipDesignId)
            ? (Unmet, true) : (Need(design.RequiredShipDesign?.ShipDesignName), false);
    }

    /// <summary>The things among the hull's conditions. Conditions of other kinds are left out.</summary>
    private static IEnumerable<OvResourceGroup> Needs(ShipDesign design) =>
        OvResourceGroup.ParseRewardStrings(design.RequirementString).Where(static entry => entry.resourceType != CurrencyType.Unknown);

    private static string Unmet => "Special requirements not met to unlock this ship.".Translate();

    protected static string Need(string? name) => "{0} required to unlock this ship.".Translate($"<color=yellow>{name}</color>");

    protected static bool IsOfFaction(ShipDesign design) => My.Ship.OriginalRaceId == design.RaceId || design.AllowInteracial;

    private static bool IsOffered(ShipDesign design, ItemDesign? blueprint) =>
        (blueprint == null || HullWorks.IsBuiltFrom(design, blueprint))
        && HullWorks.IsOpen(My.User, Hull, design, My.Ship.OriginalRaceId)
        && (design.RequiredResearchDesignId != OldLicense || My.User.HasUnlockedShipDesign(design.ShipDesignId));

    private static bool IsEarned(ShipDesign design) => HullWorks.IsEarned(My.User, design, ResearchManager.Instance.GetAllResearches(),
        ExpressionHelper.EvaluateForPlayer);

    private static bool HasResearch(ShipDesign design) =>
        HullWorks.IsEarned(My.User, design, ResearchManager.Instance.GetAllResearches(), static _ => true);

    /// <summary>The way to it is known, though it may still cost something.</summary>
    private static bool IsReachable(ShipDesign design) => HasResearch(design)
        && (design.ShipLevel == Hull.ShipLevel || My.User.HasUnlockedShipDesign(design.ShipDesignId)
            || design.RequiredShipDesignId == Hull.ShipDesignId
            || (design.UnlockFromShipDesignId == Hull.ShipDesignId || My.User.HasUnlockedShipDesign(design.UnlockFromShipDesignId))
                && My.User.HasUnlockedShipDesign(design.RequiredShipDesignId));

    private static int RidudivPrice(ShipDesign design) => design.UnlockCost.GetResourceGroupByType(CurrencyType.Ridudiv);

    private void Step(int by)
    {
        SoundManager.Click();
        currentShopShip = Math.Clamp(currentShopShip + by, 0, shopShips.Count - 1);
        AnimateSwapShip(animateLeft: by > 0);
    }

    private void ShowObstacle((string? Words, bool CanBuy) obstacle)
    {
        shipsSubMenuBuyButton.Interactable = obstacle.CanBuy && My.Ship.UpgradeShipDesignId == 0;
        shipsSubMenuRequirementPanel.Active = obstacle.Words != null;
        shipsSubMenuRequirementText.Value = obstacle.Words ?? "";
        shipsSubMenuRequirementInfoButton.Active = obstacle.CanBuy && Needs(Shown).Any();
    }

    private void ShowValues(ShipDesign design)
    {
        ShipManager ships = ShipManager.Instance;
        // Bulkheads come along.
        int bonus = My.Ship.BonusHp;
        Compare(shipsSubMenuHP, hull => (hull.Hp + bonus) / 100, (ships.GetHighestShipDesignHp() + bonus) / 100);
        Compare(shipsSubMenuMineral, static hull => hull.MineralCapacity, ships.GetHighestShipDesignMineralCapacity());
        Compare(shipsSubMenuGas, static hull => hull.GasCapacity, ships.GetHighestShipDesignGasCapacity());
        Compare(shipsSubMenuT1Grids, static hull => hull.TotalType1Grids, ships.GetHighestShipDesignType1Grids());
        Compare(shipsSubMenuT2Grids, static hull => hull.TotalType2Grids, ships.GetHighestShipDesignType2Grids());
        shipsSubMenuT2Grids.Object.Active = Hull.TotalType2Grids > 0 || design.TotalType2Grids > 0;

        void Compare(AttributeMenuItem line, Func<ShipDesign, double> value, double most)
        {
            double own = value(Hull);
            double offered = value(design);
            line.Show(((int)offered).ToWholeString(), Math.Min(own, offered) / most, Math.Max(own, offered) / most);
            line.MarkBehind(isWorse: offered < own);
        }
    }
}
