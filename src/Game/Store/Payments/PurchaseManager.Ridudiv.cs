using System.Runtime.CompilerServices;

namespace Orvane.Game.Store.Payments;

/// <summary>What the player pays for with ridudiv.</summary>
public sealed partial class PurchaseManager
{
    /// <param name="count">
    /// Counts in the game what was bought, see <see cref="Convert"/>. Without it the player sees it already.
    /// </param>
    public void BuySuppliesWithRidudiv(int itemQuantity, Action<Outcome>? endAction, Action? count = null) =>
        Convert(Request.Post("/UserService/ConvertRidudivToSupply").With("itemQuantity", itemQuantity), endAction, count);

    public void BuyItemWithRidudiv(int itemDesignId, int itemQuantity, Action<Outcome>? endAction, Action? count = null) =>
        Convert(Request.Post("/UserService/ConvertRidudivToItem")
                .With("itemDesignId", itemDesignId).With("itemQuantity", itemQuantity).Within(30), endAction, count);

    public void BuyItemsWithRidudiv(int itemDesignId1, int itemQuantity1, int itemDesignId2, int itemQuantity2,
        Action<Outcome>? endAction, Action? count = null) => Convert(Request.Post("/UserService/ConvertRidudivToItems")
            .With("itemDesignId1", itemDesignId1).With("itemQuantity1", itemQuantity1)
            .With("itemDesignId2", itemDesignId2).With("itemQuantity2", itemQuantity2), endAction, count);

    public void RushRoomBoostGaugeConstruction(Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/RushBoostGauge").Timed().Authorized(), endAction, name: "RushBoostGauge");

    public void VIPBoost() =>
        Send(Request.Post("/UserService/VIPBoost").Signed("clientDateTime userId accessToken key"), ReloadAfter);

    /// <summary>Buys the day's limited offer.</summary>
    public void PurchaseCatalog(int argument, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/PurchaseCatalog2").With("argument", argument).Signed(), endAction);

    /// <summary>
    /// While more is asked for, the game doesn't take up yet what the answer has changed. Whoever goes on to pay with it would still
    /// lack it, and be asked to buy it again.
    /// </summary>
    private void Convert(Request request, Action<Outcome>? endAction, Action? count, [CallerMemberName] string name = "") =>
        Send(request.Authorized(), endAction, reply =>
        {
            if (!reply.IsRefused) count?.Invoke();
        }, name);
}
