using System.Xml.Linq;

namespace Orvane.Game.Store.Payments;

public sealed partial class PurchaseManager
{
    /// <summary>A purchase that no store has sold. Each has a number of its own.</summary>
    public void TestPurchaseRidudiv(string productId, int promotionDesignId, Action<Outcome<RidudivPurchase>>? endAction) =>
        PurchaseRidudiv(productId, promotionDesignId, $"{Guid.NewGuid()}", endAction);

    /// <summary>Brings the number under which the payment channel knows the purchase.</summary>
    public void GenerateGameOrder(string promotionDesignId, string productDesignId, Action<Outcome<string>>? endAction) =>
        Send(Request.Post("/UserService/GenerateQuickSDKGameOrder").With("promotionDesignId", promotionDesignId)
            .With("productDesignId", productDesignId)
            .Signed("clientDateTime promotionDesignId accessToken key", knowsNewScheme: false),
            endAction ?? (static ended => AlertController.ShowFailure(ended)),
            static reply => XElement.Parse(reply.Text).Value);

    /// <summary>What a purchase in a web store is worth.</summary>
    public void GetPleyPurchaseItemInfo(string entitlementId, Action<Outcome<List<OvResourceGroup>>>? endAction) =>
        AskForEntitlement("/UserService/GetPleyPurchaseItemInfo", entitlementId, endAction);
}
