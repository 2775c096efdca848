namespace Orvane.Game.Net.Account;

/// <summary>What the player buys, is given or has a code for.</summary>
public sealed partial class UserManager
{
    /// <summary>
    /// What a purchase of ridudiv ends with: an error, the product, the ridudiv gained, the error's code, the promotion, the
    /// promotions that it opened, and whether items, crew and rooms are to be drawn anew.
    /// </summary>
    public delegate void PurchaseCompletion(OvServerMessage? error, object? purchasedProduct, int ridudiv, ErrorCode errorCode,
        int promotionDesignId, List<OvPromotionDesign> promotionDesigns, bool refreshItems, bool refreshCharacters, bool refreshRooms);

    /// <summary>A purchase without a store, for servers that allow it.</summary>
    public void TestPurchaseRidudiv(int ridudivQuantity, string productId, int promotionDesignId, bool isProduction, DeviceType deviceType,
        PurchaseCompletion? endAction)
    {
        Pending.Note();
        endAction?.Invoke(new(Pending.Failure), productId, 0, ErrorCode.NoError, promotionDesignId, [], false, false, false);
    }

    /// <summary>Whether the purchase may be made now.</summary>
    public void ConfirmPurchase(string promotionDesignId, string productDesignId, Action<OvServerMessage?, ErrorCode>? endAction) =>
        Pending.Fail(endAction);

    /// <summary>Brings a membership back that was paid for. The end action gets whether the server agreed.</summary>
    public void RestoreTransactionOnGameServer(Action<bool>? endAction)
    {
        Pending.Note();
        endAction?.Invoke(false);
    }

    public void BuySuppliesWithRidudiv(int itemQuantity, OvsTypedActionCompletionHandler<ServerPurchase>? successAction, Action? endAction) =>
        Fail(successAction, endAction);

    public void BuyItemWithRidudiv(int itemDesignId, int itemQuantity, OvsTypedActionCompletionHandler<ServerPurchase>? successAction,
        Action? endAction) => Fail(successAction, endAction);

    public void BuyItemsWithRidudiv(int itemDesignId1, int itemQuantity1, int itemDesignId2, int itemQuantity2,
        OvsTypedActionCompletionHandler<ServerPurchase>? successAction, Action? endAction) => Fail(successAction, endAction);

    /// <summary>The ridudiv that float by; so many a day.</summary>
    public void AddRiduDiv(int quantity) => Pending.Note();

    public void RushRoomBoostGaugeConstruction(OvsTypedActionCompletionHandler<OvServerMessage>? endAction)
    {
        Pending.Note();
        endAction?.Invoke(new(Pending.Failure));
    }

    public void VIPBoost(Action<OvServerMessage?, ErrorCode>? endAction) => Pending.Fail(endAction);

    /// <summary>Buys the day's limited offer.</summary>
    public void PurchaseCatalog(int argument, OvsTypedActionCompletionHandler<ServerPurchase>? successAction) => Pending.Fail(successAction);

    public void CollectDailyReward(DailyRewardStatus dailyRewardStatus, int argument, Action<CollectDailyRewardResponse>? endAction)
    {
        Pending.Note();
        endAction?.Invoke(new(Pending.Failure));
    }

    public void RedeemCode(string code, Action<OvServerMessage?, ErrorCode>? endAction) => Pending.Fail(endAction);
    public void SetCreatorCode(string code, Action<OvServerMessage?, ErrorCode>? endAction) => Pending.Fail(endAction);

    /// <summary>Tells the server what an advertisement will be watched for.</summary>
    public void SetAdIntention(RewardVideoIntention intention, int argument, Action? endAction) => Pending.Note();

    /// <summary>Claims what was bought in a web store.</summary>
    public void ClaimPleyPurchase(string entitlementId, Action<OvServerMessage?, List<OvResourceGroup>?>? endAction)
    {
        Pending.Note();
        endAction?.Invoke(new(Pending.Failure), null);
    }

    private static void Fail(OvsTypedActionCompletionHandler<ServerPurchase>? successAction, Action? endAction,
        [System.Runtime.CompilerServices.CallerMemberName] string member = "")
    {
        Pending.Fail(successAction, member);
        endAction?.Invoke();
    }
}
