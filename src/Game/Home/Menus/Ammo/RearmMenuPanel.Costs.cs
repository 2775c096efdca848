/*
 * Works out what refilling costs and draws it, as one row for each category and a total below.
 * UpdateCosts is the entry: it reads the costs from the ship into rearmObjects and the three
 * totals, which Rearm and the price helpers then use until the next call. Categories in the
 * awaited set are drawn as full before the server has answered. UpdateUIState draws a single row
 * from a RearmObject or from null.
 */
using Orvane.Game.Home.Scene.Building;

namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>What each kind of ammunition costs, and how full it is.</summary>
public sealed partial class RearmMenuPanel
{
    /// <summary>
    /// Paired by position with rearmTypePanels, so both must keep the same order. Zip ends with the
    /// shorter one, and a category without a row isn't drawn.
    /// </summary>
    private static readonly AmmoCategory[] order = [AmmoCategory.Charge, AmmoCategory.Ammo, AmmoCategory.Android,
        AmmoCategory.Module, AmmoCategory.Craft];
    private static readonly Color done = new(0.5f, 0.5f, 0.5f), faint = new(1, 1, 1, 0.5f);

    public List<RearmObjectPanel> rearmTypePanels = [];

    /// <summary>The prices of everything together. One of them is shown instead of the word that there is nothing to pay.</summary>
    public SceneObject rearmAllMineralCostPanel = null!, rearmAllGasCostPanel = null!, rearmAllSupplyCostPanel = null!;

    public Text rearmAllMineralCostText = null!, rearmAllGasCostText = null!, rearmAllSupplyCostText = null!, rearmAllFullText = null!;

    private Dictionary<AmmoCategory, RearmObject> rearmObjects = [];
    private int totalMineralCost, totalGasCost, totalSupplyCost;

    private RoomPrice PriceOfAll => My.Purse.Upkeep(new(totalMineralCost, totalGasCost, totalSupplyCost, 0));

    private IEnumerable<(AmmoCategory Category, RearmObjectPanel Row)> Rows => order.Zip(rearmTypePanels);

    public void UpdateCosts()
    {
        // The queues are brought up to date first, because the costs are read from the ship right
        // after.
        foreach (OvMainRoom room in My.Ship.OvMainRooms) room.UpdateManufactureQueue();
        My.Ship.GetRearmCosts(out rearmObjects, out totalMineralCost, out totalGasCost, out totalSupplyCost);
        // An awaited None covers every row. Null makes a row look full, though the ship may still
        // report a cost for it.
        foreach ((AmmoCategory category, RearmObjectPanel row) in Rows)
            UpdateUIState(awaited.Contains(category) || awaited.Contains(AmmoCategory.None)
                ? null : rearmObjects.GetValueOrDefault(category), row);

        RoomPrice price = PriceOfAll;
        ShowTotal(rearmAllSupplyCostPanel, rearmAllSupplyCostText, price.Supplies, My.Purse.Supplies);
        ShowTotal(rearmAllMineralCostPanel, rearmAllMineralCostText, price.Minerals, My.Ship.TotalMinerals);
        ShowTotal(rearmAllGasCostPanel, rearmAllGasCostText, price.Gas, My.Ship.TotalGas);
        // Looks at the raw costs, not the price: where all is free the price is default although
        // something is left to fill, and then the word mustn't be "FULL".
        bool isPaid = rearmObjects.Values.All(static category => category.rearmCost < 1);
        rearmAllFullText.Value = (isPaid ? "FULL" : "填装").Translate();
        rearmAllFullText.Object.Active = price == default;
    }

    /// <summary>A row without anything to pay for is full, or nobody has chosen yet with what to fill it.</summary>
    public void UpdateUIState(RearmObject? rearmObject, RearmObjectPanel row)
    {
        int cost = rearmObject?.rearmCost ?? 0;
        // Nothing to pay, but a room has no choice of stock yet: the row stays pressable, and
        // Rearm then leads to that room's crafting menu.
        bool isUnlisted = cost < 1 && rearmObject?.Unlisted != null;
        row.rearmTypeRearmButton.Interactable = cost > 0 || isUnlisted;
        row.rearmTypeText.Color = cost > 0 || isUnlisted ? Color.White : done;
        // 30 of 40 fills 0.75 of the bar. A row with nothing to do, or with a maximum of 0, is
        // drawn full, which also avoids dividing by zero.
        row.rearmTypeBar.FillAmount = rearmObject is { maximumAvailableItems: > 0 } && (cost > 0 || isUnlisted)
            ? Math.Clamp((float)rearmObject.currentAvailableItems / rearmObject.maximumAvailableItems, 0, 1) : 1;
        if (cost < 1 || rearmObject == null)
        {
            row.rearmTypeCostIcon.Object.Active = false;
            row.rearmTypeCostText.Value = (isUnlisted ? "Choose" : "FULL").Translate();
            row.rearmTypeCostText.Color = isUnlisted ? Color.White : faint;
            return;
        }
        RoomPrice price = PriceOf(rearmObject);
        row.rearmTypeCostIcon.SetPicture(price.Main?.resourceType.Sign);
        row.rearmTypeCostIcon.Object.Active = price.Main != null;
        // Main is null when the cost comes to nothing here. The row then shows a word in place of
        // a number, without an icon, and can still be pressed.
        row.rearmTypeCostText.Value = price.Main?.quantity.ToWholeString() ?? "填装".Translate();
        row.rearmTypeCostText.Color = PriceColor.Of(price.IsAtHand);
    }

    /// <summary>
    /// A category missing from the last costs is priced as everything together, which is how None
    /// gets its price.
    /// </summary>
    private RoomPrice PriceOf(AmmoCategory category) =>
        rearmObjects.TryGetValue(category, out RearmObject? chosen) ? PriceOf(chosen) : PriceOfAll;

    private static RoomPrice PriceOf(RearmObject category) =>
        RoomPrice.Here(new OvResourceGroup(category.GetCurrencyType(), category.rearmCost));

    private static void ShowTotal(SceneObject panel, Text text, int cost, int held)
    {
        panel.Active = cost > 0;
        text.Value = cost.ToWholeString();
        // Holding exactly the cost is enough.
        text.Color = PriceColor.Of(held >= cost);
    }
}
