namespace Orvane.Game.Engine.Core.Tools;

/// <summary>What developers try out in the running game.</summary>
public sealed class TestManager : SingletonManager<TestManager>
{
    private static readonly PerRun<int> purchasedPromotion = new();

    /// <summary>The promotion of the last purchase.</summary>
    public static int currentPurchasePromotionDesignId { get => purchasedPromotion.Value; set => purchasedPromotion.Value = value; }

    /// <summary>Buys a product without a store. The server must allow it.</summary>
    public void InitiateTestPurchase(string productId, int promotionDesignId)
    {
        Pending.Note();
        currentPurchasePromotionDesignId = promotionDesignId;
    }

    public void UpdateDebugText(string eventMessage) => Pending.Note();
    public void SimulateBackKeyPress() => OvsInputManager.backKeyPressedTest = true;
}
