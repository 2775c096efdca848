using System.Collections;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Settings.Diagnostics;

/// <summary>What developers try out in the running game.</summary>
public sealed class TestManager : SingletonManager<TestManager>
{
    private const string Request = "TestRequest", Source = "TestManager:TestNetworkError";

    private readonly Dictionary<string, Routine> testRequestDictionary = [];

    public Text? debugText;
    public IAPPurchaseInterface? purchaseCallback;

    public void UpdateDebugText(string eventMessage)
    {
        if (debugText.Exists()) debugText.Value = eventMessage;
    }

    /// <summary>Buys a product without a store. The server must allow it.</summary>
    public void InitiateTestPurchase(string productId, int promotionDesignId)
    {
        OvPromotionDesign? offer = PromotionManager.Instance.GetPromotionDesignByID(promotionDesignId);
        Till.Order(productId, offer, ended =>
        {
            if (ended.Error is { } error) purchaseCallback?.PurchaseFailed(error);
            else purchaseCallback?.TestPurchaseCompleted(productId, PaymentHelper.Instance.GetRidudivAmountForStoreProduct(productId).ToRidudivObject(), offer);
        });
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
