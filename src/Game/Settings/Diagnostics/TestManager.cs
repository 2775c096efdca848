using System.Collections;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Settings.Diagnostics;

/// <summary>What developers try out in the running game.</summary>
public sealed class TestManager : SingletonManager<TestManager>
{
    private const string Request = "TestRequest", Source = "TestManager:TestNetworkError";

    private static readonly PerRun<int> purchasedPromotion = new();

    private readonly Dictionary<string, Routine> testRequestDictionary = [];

    public Text? debugText;
    public IAPPurchaseInterface? purchaseCallback;

    /// <summary>The promotion of the last purchase.</summary>
    public static int currentPurchasePromotionDesignId { get => purchasedPromotion.Value; set => purchasedPromotion.Value = value; }

    public void UpdateDebugText(string eventMessage)
    {
        if (debugText.Exists()) debugText.Value = eventMessage;
    }

    /// <summary>Buys a product without a store. The server must allow it.</summary>
    public void InitiateTestPurchase(string productId, int promotionDesignId)
    {
        currentPurchasePromotionDesignId = promotionDesignId;
        NotificationController.Instance().CancelNotification(NotificationType.FirstPurchaseSale, 0);
        UserManager.Instance.TestPurchaseRidudiv(PaymentHelper.Instance.GetRidudivAmountForStoreProduct(productId), productId, promotionDesignId,
            !SettingsManager.Instance.settings.IsDebug, DeviceKeyHelper.GetDeviceType(), Purchased);
    }

    /// <summary>Of three requests at once, two are denied.</summary>
    public void StartRequestSpamSafeguardTest()
    {
        for (int i = 0; i < 3; i++) Run(SendOnce());
    }

    /// <summary>The server fails.</summary>
    public void TestNetworkError() => StartRoutine(ServerRequestRoutine(null, Source, "/StatsService/CrashTest??", null));

    /// <summary>The server's answer can't be read.</summary>
    public void TestMalformError() => StartRoutine(ServerRequestRoutine(null, Source, "/StatsService/MalformedAchievementDesignTest?", null));

    public void SimulateBackKeyPress() => OvsInputManager.backKeyPressedTest = true;

    private void Purchased(Outcome<RidudivPurchase> ended)
    {
        if (!ended.Succeeded)
        {
            purchaseCallback?.PurchaseFailed(ended.Error);
            AlertController.ShowAlert("Error".Translate(), ended.Message, true);
            return;
        }
        RidudivPurchase bought = ended.Value;
        purchaseCallback?.TestPurchaseCompleted($"{bought.Product}", bought.Ridudiv.ToRidudivObject(),
            PromotionManager.Instance.GetPromotionDesignByID(bought.PromotionDesignId));
    }

    private IEnumerator SendOnce()
    {
        if (testRequestDictionary.ContainsKey(Request))
        {
            OvsDebug.Log("Test request denied: one is under way.");
            yield break;
        }
        OvsDebug.Log("Test request added.");
        yield return testRequestDictionary[Request] = Run(EndRequest());
    }

    private IEnumerator EndRequest()
    {
        yield return Yielders.Get(15);
        testRequestDictionary.Remove(Request);
    }
}
