using Orvane.Game.Home.Menus;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Store.Shop.Ships;

/// <summary>The shipyard as a menu of its own: it also lists all requirements.</summary>
public sealed class ShipShopPage : ShipShop
{
    public Text shipsSubMenuBuyButtonText = null!, shipRequirementsTitleText = null!;
    public SceneObject shipsSubMenuCostPanel = null!;
    public Template costTemplate = null!;
    public RequirementsPanel shipRequirementsPanel = null!;

    public override void DisplayShopShip(bool resetImagePos, bool updateShipImage)
    {
        base.DisplayShopShip(resetImagePos, updateShipImage);
        ShipDesign design = Shown;
        shipsSubMenuBuyButtonText.Value = (IsOwned(design) ? "Switch" : IsUpgrade(design) ? "Upgrade" : "Purchase")
            .Translate().ToUpperInvariant();
        costTemplate.Fill(shipsSubMenuCostPanel, IsOwned(design) ? [] : HullWorks.Price(My.User, Hull, design),
            static (CostButtonUI cost, OvResourceGroup entry) => cost.InitializePrice(entry));
        shipRequirementsTitleText.Value = string.IsNullOrWhiteSpace(design.RequirementString) ? "" : "Requirements".Translate();
        shipRequirementsPanel.InitializeRequirementsDisplay(design.RequirementSets);
    }

    /// <summary>The hull that the present one came from is the player's, too.</summary>
    protected override bool IsOwned(ShipDesign design) => base.IsOwned(design) || design.ShipDesignId == Hull.UnlockFromShipDesignId;

    protected override (string? Obstacle, bool CanBuy) FindObstacle(ShipDesign design) =>
        My.Ship.UpgradeShipDesignId == 0 ? base.FindObstacle(design)
        : HullWorks.TimeLeft(My.User, My.Ship) is > 0 and var left
            ? ($"{"Ship is currently under construction.".Translate()} {"{0} left".Translate(TimeSpan.FromSeconds(left))}", false)
            : ("Your new hull is ready: leave the shop.".Translate(), false);
}
