using System.Collections;
using System.Runtime.CompilerServices;
using System.Xml.Linq;

namespace Orvane.Game.Net.Account;

/// <summary>What the player pays for with money, through a store or without one. The server decides what was bought.</summary>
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
        PurchaseCompletion? endAction) => StartRoutine(PurchaseRidudivRoutine(ridudivQuantity, productId, promotionDesignId, productId, "",
            $"{Guid.NewGuid()}", isProduction, deviceType, endAction));

    /// <summary>Tells the server what a store has sold. The product is the caller's and comes back as it is.</summary>
    public IEnumerator PurchaseRidudivRoutine<T>(int ridudiv, T purchasedProduct, int promotionDesignId, string productKey, string receipt,
        string transactionId, bool isProduction, DeviceType deviceType, PurchaseCompletion? endAction)
    {
        while (userLogin.accessToken.Length == 0) yield return null;
        Request request = Request.Post("/UserService/PurchaseRidudiv4").With("productId", productKey).With("ridudiv", ridudiv)
            .With("isProduction", isProduction).With("transactionKey", transactionId).With("deviceType", deviceType)
            .With("promotionDesignId", promotionDesignId).Authorised().Secure();
        if (receipt.Length > 0) request.WithReceipt(receipt);
        int balance = 0;
        Grants grants = new();
        List<OvPromotionDesign> promotions = [];
        Ask(request, reply =>
        {
            balance = Ridudiv;
            reply.Each<OvUser>(user.MapAllDataFromUser);
            if (stationLogin)
            {
                reply.Each<OvAlliance>(fleet => Ridudiv = fleet.Credits);
                reply.Each("Message", message => MessageManager.Instance.ParseXMLMessage(message, true));
                reply.Each("Achievements", AchievementManager.Instance.ParseAchievements);
            }
            reply.Each("PromotionDesigns", designs => promotions = PromotionManager.Instance.ParsePromotionDesigns(designs, false));
            grants.Take(reply);
        }, (reply, error) =>
        {
            if (reply == null) endAction?.Invoke(error, purchasedProduct, 0, ErrorCode.CriticalError, promotionDesignId, [], false, false, false);
            else endAction?.Invoke(error, purchasedProduct, Ridudiv - balance, CodeOf(error), promotionDesignId, promotions, grants.HasItems, grants.HasCrew, grants.HasRooms);
        }, "PurchaseRidudiv");
    }

    /// <summary>Whether the purchase may be made now.</summary>
    public void ConfirmPurchase(string promotionDesignId, string productDesignId, Action<OvServerMessage?, ErrorCode>? endAction) =>
        Send(Request.Post("/UserService/CanMakePurchase").With("promotionDesignId", promotionDesignId).With("productDesignId", productDesignId)
            .Signed("clientDateTime promotionDesignId accessToken key", false), null, endAction);

    /// <summary>The end action also gets the number under which the payment channel knows the purchase.</summary>
    public void GenerateGameOrder(string promotionDesignId, string productDesignId, Action<OvServerMessage?, ErrorCode, string>? endAction)
    {
        string order = "";
        Ask(Request.Post("/UserService/GenerateQuickSDKGameOrder").With("promotionDesignId", promotionDesignId).With("productDesignId", productDesignId)
                .Signed("clientDateTime promotionDesignId accessToken key", false),
            reply => order = XElement.Parse(reply.Text).Value, (reply, error) =>
            {
                if (endAction != null) endAction(error, CodeOf(error), error == null ? order : "");
                else if (reply != null) ReloadAfter(error);
            });
    }

    /// <summary>Brings a membership back that was paid for. The end action gets whether the server agreed.</summary>
    public void RestoreTransactionOnGameServer(Action<bool>? endAction) => StartRoutine(RestoreTransactionOnGameServerRoutine(endAction));

    /// <summary>What a purchase in a web store is worth.</summary>
    public void GetPleyPurchaseItemInfo(string entitlementId, Action<OvServerMessage?, List<OvResourceGroup>?>? endAction) =>
        AskForEntitlement(entitlementId, endAction);

    /// <summary>Claims what was bought in a web store.</summary>
    public void ClaimPleyPurchase(string entitlementId, Action<OvServerMessage?, List<OvResourceGroup>?>? endAction) =>
        AskForEntitlement(entitlementId, endAction);

    private IEnumerator RestoreTransactionOnGameServerRoutine(Action<bool>? endAction)
    {
        while (userLogin.accessToken.Length == 0) yield return null;
        Send(Request.Post("/UserService/RestoreMonthlyMembership").Authorised().Secure(),
            reply => reply.Each<OvUser>(user.MapAllDataFromUser), error => endAction?.Invoke(error == null), "RestoreMonthlyMembership");
    }

    private void AskForEntitlement(string entitlementId, Action<OvServerMessage?, List<OvResourceGroup>?>? endAction, [CallerMemberName] string name = "")
    {
        List<OvResourceGroup> rewards = [];
        Ask(Request.Post($"/UserService/{name}").With("entitlementId", entitlementId).Signed("clientDateTime entitlementId accessToken key"),
            reply => rewards = [.. SharedManager.ParseRewardStrings(reply["RewardString"])],
            (reply, error) => endAction?.Invoke(error, reply == null ? null : rewards), name);
    }
}
