namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>The window of the regional edition's offers, a tab for each.</summary>
public sealed partial class PurchaseActivityPanel : MenuPanel
{
    /// <summary>Whoever handles a purchase tells its end, whether the window is open or not.</summary>
    public static void PurchaseCompleted() => Pending.Note();

    public static void PurchaseFailed(OvServerMessage? error) { }

    /// <summary>Keeps the player from touching anything while the prize wheel turns.</summary>
    public void SetMaskImage(bool isShow) => Pending.Note();
}
