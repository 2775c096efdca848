namespace Orvane.Game.SeasonPass;

/// <summary>Sells the premium pass of the season.</summary>
public sealed class BPVIPInfoPanel : MenuPanel
{
    /// <summary>Whoever handles a purchase tells its end, whether the panel is open or not.</summary>
    public static void TestPurchaseCompleted(string productId, OvResourceGroup reward) => Pending.Note();

    public static void PurchaseFailed(OvServerMessage error) => Pending.Note();
}
