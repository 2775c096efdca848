namespace Orvane.Game.Engine.Shared;

/// <summary>Rewards and costs as lists, what things cost in ridudiv, and buying what is missing with it.</summary>
public sealed partial class SharedManager
{
    public static OvResourceGroup[] ParseRewardStrings(string? theString, bool includeZero = false, char separator = '|') =>
        
        OvResourceGroup.ParseRewardStrings(theString ?? "", includeZero, separator);

    public int GetRidudivRequiredToPurchaseResources(OvResourceGroup entry) => Pending.Noted(1);

    /// <summary>For gas, minerals or supplies.</summary>
    public int GetRidudivRequiredToPurchaseResources(int resources) => Pending.Noted(1);

    /// <summary>So much gas or minerals is worth the amount.</summary>
    public int ConvertRidudivCostToResourceCost(int ridudiv) => Pending.Noted(0);

    public int GetFillCostWithBoostGaugeTime(double seconds) => Pending.Noted(1);

    /// <summary>To finish what takes so long; the last five minutes are free where freeTime says so.</summary>
    public int GetSpeedUpCostWithConstructionTime(double seconds, bool freeTime = true, bool free = false) => Pending.Noted(free ? 0 : 1);

    /// <summary>Tells the player when the price is too high; the handler then hears nothing.</summary>
    public static void ConvertRidudivToSupplies(int amount, OvResourceGroup reward,
        OvsTypedActionCompletionHandler<ServerPurchase>? endAction) => Pending.Note();

    /// <summary>The same for an item or a resource. Without the server, only the game's own numbers change.</summary>
    public static void ConvertRidudivToResource(OvResourceGroup item, OvResourceGroup reward,
        OvsTypedActionCompletionHandler<ServerPurchase>? endAction, bool ignoreServerCall = false) => Pending.Note();

    public static void ConvertRidudivToResources(OvItem item1, int amount1, OvItem item2, int amount2, OvResourceGroup reward,
        OvsTypedActionCompletionHandler<ServerPurchase>? endAction) => Pending.Note();

    /// <summary>Offers the way to the bank.</summary>
    public static void ShowInsufficientRidudivDialogue(OvResourceGroup cost) => Pending.Note();

    /// <summary>Opens the repairs panel for a damaged ship. The action is never called.</summary>
    public void RepairShipRequested(Action<OvServerMessage?>? endAction) => Pending.Note();

    public void RepairShip(OvResourceGroup ridudivCost, Action<OvServerMessage?>? endAction) => Pending.Note();
    public void RepairShipConfirmed(Action<OvServerMessage?>? endAction) => Pending.Note();

    public static double ConvertBytesToMegabytes(double bytes) => bytes / 1024 / 1024;
}
