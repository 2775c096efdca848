using Orvane.Game.Net.Account;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>What each kind of ammunition costs, and how full it is.</summary>
public sealed partial class RearmMenuPanel
{
    private static readonly AmmoCategory[] order = [AmmoCategory.Charge, AmmoCategory.Ammo, AmmoCategory.Android,
        AmmoCategory.Module, AmmoCategory.Craft];
    private static readonly Color done = new(0.5f, 0.5f, 0.5f), faint = new(1, 1, 1, 0.5f);

    public List<RearmObjectPanel> rearmTypePanels = [];

    /// <summary>The prices of everything together. One of them is shown instead of the word that there is nothing to pay.</summary>
    public SceneObject rearmAllMineralCostPanel = null!, rearmAllGasCostPanel = null!, rearmAllSupplyCostPanel = null!;

    public Text rearmAllMineralCostText = null!, rearmAllGasCostText = null!, rearmAllSupplyCostText = null!, rearmAllFullText = null!;

    private Dictionary<AmmoCategory, RearmObject> rearmObjects = [];
    private int totalMineralCost, totalGasCost, totalSupplyCost;

    private IEnumerable<(AmmoCategory Category, RearmObjectPanel Row)> Rows => order.Zip(rearmTypePanels);

    public void UpdateCosts()
    {
        foreach (OvMainRoom room in My.Ship.OvMainRooms) room.UpdateManufactureQueue();
        My.Ship.GetRearmCosts(out rearmObjects, out totalMineralCost, out totalGasCost, out totalSupplyCost);
        foreach ((AmmoCategory category, RearmObjectPanel row) in Rows)
            UpdateUIState(ordered.Contains(category) || ordered.Contains(AmmoCategory.None)
                ? null : rearmObjects.GetValueOrDefault(category), row);

        bool isFree = UserManager.leagueLogin;
        ShowTotal(rearmAllSupplyCostPanel, rearmAllSupplyCostText, UserManager.stationLogin ? totalSupplyCost : 0, UserManager.Supplies);
        ShowTotal(rearmAllMineralCostPanel, rearmAllMineralCostText,
            UserManager.stationLogin || isFree ? 0 : totalMineralCost, My.Ship.TotalMinerals);
        ShowTotal(rearmAllGasCostPanel, rearmAllGasCostText, UserManager.stationLogin || isFree ? 0 : totalGasCost, My.Ship.TotalGas);
        rearmAllFullText.Value = (isFree ? "填装" : "FULL").Translate();
        rearmAllFullText.Object.Active = !rearmAllSupplyCostPanel.Active && !rearmAllMineralCostPanel.Active
            && !rearmAllGasCostPanel.Active;
    }

    /// <summary>A row without anything to pay for is full.</summary>
    public void UpdateUIState(RearmObject? rearmObject, RearmObjectPanel row)
    {
        int cost = rearmObject?.rearmCost ?? 0;
        row.rearmTypeRearmButton.Interactable = cost > 0;
        row.rearmTypeText.Color = cost > 0 ? Color.White : done;
        row.rearmTypeCostIcon.Object.Active = cost > 0 && !UserManager.leagueLogin;
        if (cost < 1 || rearmObject == null)
        {
            row.rearmTypeBar.FillAmount = 1;
            row.rearmTypeCostText.Value = "FULL".Translate();
            row.rearmTypeCostText.Color = faint;
            return;
        }
        OvResourceGroup price = new(rearmObject.GetCurrencyType(), cost);
        row.rearmTypeBar.FillAmount = rearmObject.maximumAvailableItems < 1
            ? 1 : Math.Clamp((float)rearmObject.currentAvailableItems / rearmObject.maximumAvailableItems, 0, 1);
        row.rearmTypeCostIcon.SetPicture(PaymentHelper.Here(price).resourceType.Sign);
        row.rearmTypeCostText.Value = UserManager.leagueLogin ? "填装".Translate() : cost.ToWholeString();
        row.rearmTypeCostText.Color = PriceColor.Of(UserManager.leagueLogin || PaymentHelper.Instance.CurrencyLackAmount(price) == 0);
    }

    private static void ShowTotal(SceneObject panel, Text text, int cost, int held)
    {
        panel.Active = cost > 0;
        text.Value = cost.ToWholeString();
        text.Color = PriceColor.Of(held >= cost);
    }
}
