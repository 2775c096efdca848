namespace Orvane.Game.Store.Offers;

/// <summary>Asks before a prize of the tournament's shop is bought. What it asks about is set before it is shown.</summary>
public sealed class DoveStoreItemPurchaseMenuPanel : MenuPanel
{
    private static readonly PerRun<RewardDesign?> selected = new();

    public Action? purchaseAction, cancelAction;

    public static RewardDesign? selectedRewardDesign { get => selected.Value; set => selected.Value = value; }
}
