using System.Runtime.CompilerServices;

namespace Orvane.Game.Store.Payments;

/// <summary>What the player pays for with ridudiv.</summary>
public sealed partial class PurchaseManager
{
    public void BuySuppliesWithRidudiv(int itemQuantity, Action<Outcome>? endAction) =>
        Convert(Request.Post("/UserService/ConvertRidudivToSupply").With("itemQuantity", itemQuantity), endAction);

    public void BuyItemWithRidudiv(int itemDesignId, int itemQuantity, Action<Outcome>? endAction) =>
        Convert(Request.Post("/UserService/ConvertRidudivToItem")
                .With("itemDesignId", itemDesignId).With("itemQuantity", itemQuantity).Within(30), endAction);

    public void BuyItemsWithRidudiv(int itemDesignId1, int itemQuantity1, int itemDesignId2, int itemQuantity2,
        Action<Outcome>? endAction) => Convert(Request.Post("/UserService/ConvertRidudivToItems")
            .With("itemDesignId1", itemDesignId1).With("itemQuantity1", itemQuantity1)
            .With("itemDesignId2", itemDesignId2).With("itemQuantity2", itemQuantity2), endAction);

    public void RushRoomBoostGaugeConstruction(Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/RushBoostGauge").Timed().Authorized(), endAction);

    public void VIPBoost() =>
        Send(Request.Post("/UserService/VIPBoost").With("userId", My.User.Id).Signed("clientDateTime userId accessToken key"), ReloadAfter);

    /// <summary>Buys the day's limited offer.</summary>
    public void PurchaseCatalog(int argument, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/PurchaseCatalog2").With("argument", argument).Signed(), endAction);

    private void Convert(Request request, Action<Outcome>? endAction, [CallerMemberName] string name = "") =>
        Send(request.Authorized(), endAction, name: name);
}
