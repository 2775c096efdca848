using System.Collections;
using System.Runtime.CompilerServices;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Payments;

/// <summary>What the player pays for with money, through a store or without one. The server decides what was bought.</summary>
public sealed partial class PurchaseManager : SingletonManager<PurchaseManager>, IOutlivesPlayer
{
    protected override string ServiceName => nameof(UserManager);

    /// <summary>A purchase without a store. Its own number stands for the receipt.</summary>
    public void PurchaseRidudiv(string productId, int promotionDesignId, string transactionId,
        Action<Outcome<RidudivPurchase>>? endAction) =>
        StartRoutine(PurchaseRidudivRoutine(productId, promotionDesignId, productId, "", transactionId, endAction));

    /// <summary>Tells the server what a store has sold. The product is the caller's and comes back as it is.</summary>
    public IEnumerator PurchaseRidudivRoutine<T>(T purchasedProduct, int promotionDesignId, string productKey,
        string receipt, string transactionId, Action<Outcome<RidudivPurchase>>? endAction)
    {
        while (UserManager.Instance.userLogin.accessToken.Length == 0) yield return null;
        Request request = Request.Post("/UserService/PurchaseRidudiv4").With("productId", productKey)
            .With("ridudiv", RidudivPacks.AmountOf(productKey))
            .With("isProduction", !SettingsManager.Instance.settings.IsDebug).With("transactionKey", transactionId)
            .With("deviceType", DeviceKeyHelper.GetDeviceType())
            .With("promotionDesignId", promotionDesignId).Authorized().Secure();
        if (receipt.Length > 0) request.WithReceipt(receipt);
        Send(request, endAction, reply =>
        {
            // Whoever has bought something needs no reminder of the first purchase's bonus.
            NotificationController.Instance().CancelNotification(NotificationType.FirstPurchaseSale, 0);
            int balance = My.Purse.Ridudiv;
            int filled = (My.Purse.IsOfFleet ? reply.Find<OvAlliance>()?.Credits : reply.Find<OvUser>()?.Credits) ?? balance;
            return new RidudivPurchase(purchasedProduct, filled - balance, promotionDesignId, reply.All<OvPromotionDesign>(),
                reply.Find<OvMainItem>() != null, reply.Find<OvMainCharacter>() != null, reply.Find<OvMainRoom>() != null);
        }, "PurchaseRidudiv");
    }

    /// <summary>Whether the purchase may be made now.</summary>
    public void ConfirmPurchase(string promotionDesignId, string productDesignId, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/CanMakePurchase").With("promotionDesignId", promotionDesignId)
            .With("productDesignId", productDesignId)
            .Signed("clientDateTime promotionDesignId accessToken key", knowsNewScheme: false), endAction ?? AlertController.ShowFailure,
            name: "CanMakePurchase");

    /// <summary>Brings a membership back that was paid for. The end action gets whether the server agreed.</summary>
    public void RestoreTransactionOnGameServer(Action<bool>? endAction) => StartRoutine(RestoreTransactionOnGameServerRoutine(endAction));

    /// <summary>Claims what was bought in a web store.</summary>
    public void ClaimPleyPurchase(string entitlementId, Action<Outcome<List<OvResourceGroup>>>? endAction) =>
        AskForEntitlement("/UserService/ClaimPleyPurchase", entitlementId, endAction);

    private IEnumerator RestoreTransactionOnGameServerRoutine(Action<bool>? endAction)
    {
        while (UserManager.Instance.userLogin.accessToken.Length == 0) yield return null;
        Send(Request.Post("/UserService/RestoreMonthlyMembership").Authorized().Secure(), ended => endAction?.Invoke(ended.Succeeded),
            name: "RestoreMonthlyMembership");
    }

    private void AskForEntitlement(string path, string entitlementId, Action<Outcome<List<OvResourceGroup>>>? endAction,
        [CallerMemberName] string name = "") =>
        Send(Request.Post(path).With("entitlementId", entitlementId)
            .Signed("clientDateTime entitlementId accessToken key"), endAction,
            static reply => OvResourceGroup.ParseRewardStrings(reply["RewardString"]).ToList(), name);
}
