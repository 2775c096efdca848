using System.Runtime.CompilerServices;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Net.Transport.Requests;
using Orvane.Game.Social;

namespace Orvane.Game.Net.Account;

/// <summary>What the player pays for with ridudiv, finds, collects or has a code for.</summary>
public sealed partial class UserManager
{
    public void BuySuppliesWithRidudiv(int itemQuantity, OvsTypedActionCompletionHandler<ServerPurchase>? successAction, Action? endAction) =>
        Convert(Request.Post("/UserService/ConvertRidudivToSupply").With("itemQuantity", itemQuantity), successAction, endAction);

    public void BuyItemWithRidudiv(int itemDesignId, int itemQuantity, OvsTypedActionCompletionHandler<ServerPurchase>? successAction,
        Action? endAction) => Convert(Request.Post("/UserService/ConvertRidudivToItem")
            .With("itemDesignId", itemDesignId).With("itemQuantity", itemQuantity).Within(30), successAction, endAction);

    public void BuyItemsWithRidudiv(int itemDesignId1, int itemQuantity1, int itemDesignId2, int itemQuantity2,
        OvsTypedActionCompletionHandler<ServerPurchase>? successAction, Action? endAction) => Convert(Request.Post("/UserService/ConvertRidudivToItems")
            .With("itemDesignId1", itemDesignId1).With("itemQuantity1", itemQuantity1)
            .With("itemDesignId2", itemDesignId2).With("itemQuantity2", itemQuantity2), successAction, endAction);

    /// <summary>The ridudiv that float by; so many a day.</summary>
    public void AddRiduDiv(int quantity, Action<Outcome>? endAction = null) => Send(Request.Post("/UserService/AddRidudiv2").With("quantity", quantity).Signed(), endAction, reply => reply.Each<OvUser>(found =>
    {
        user.ServerFreeRidudivReceivedToday = found.ServerFreeRidudivReceivedToday;
        user.Credits = found.Credits;
        user.TakeUpdateDate(found);
    }));

    public void RushRoomBoostGaugeConstruction(Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/RushBoostGauge").Timed().Authorised().Unnamed(), endAction, reply => reply.Each<OvUser>(filled =>
            { user.BoostAmount = filled.BoostAmount; user.LastBoostDate = filled.LastBoostDate; user.Credits = filled.Credits; user.TakeUpdateDate(filled); }));

    public void VIPBoost(Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/VIPBoost").With("userId", user.Id).Signed("clientDateTime userId accessToken key"), endAction ?? ReloadAfter);

    /// <summary>Buys the day's limited offer.</summary>
    public void PurchaseCatalog(int argument, OvsTypedActionCompletionHandler<ServerPurchase>? successAction) =>
        Send(Request.Post("/UserService/PurchaseCatalog2").With("argument", argument).Signed(),
            ended => successAction?.Invoke(new() { error = ended.Error }), reply => reply.Each<OvUser>(buyer =>
            { user.LastCatalogPurchaseDate = buyer.LastCatalogPurchaseDate; user.TakeUpdateDate(buyer); }));

    public void CollectDailyReward(DailyRewardStatus dailyRewardStatus, int argument, Action<Outcome<CollectDailyRewardResponse>>? endAction) =>
        Send(Request.Post("/UserService/CollectDailyReward2").With("dailyRewardStatus", dailyRewardStatus).With("argument", argument).Authorised(), endAction, reply =>
        {
            Grants grants = new();
            grants.Take(reply);
            reply.Each("Achievements", AchievementManager.Instance.ParseAchievements);
            reply.Each<OvUser>(collector =>
            {
                user.ServerDailyRewardStatus = collector.ServerDailyRewardStatus;
                user.UnlockedCharacterDesignIds = collector.UnlockedCharacterDesignIds;
                user.Credits = collector.Credits;
                user.LastVipClaimDate = collector.LastVipClaimDate;
                user.TakeUpdateDate(collector);
            });
            CollectDailyRewardResponse response = new() { Character = grants.Member };
            response.Items.AddRange(grants.Items);
            return response;
        });

    /// <summary>What the code brings comes into the inbox.</summary>
    public void RedeemCode(string code, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/RedeemCode").With("code", code.ToUpperInvariant()).Signed("clientDateTime code accessToken key"), endAction ?? ReloadAfter);

    public void SetCreatorCode(string code, Action<Outcome>? endAction) =>
        Send(Request.Post("/UserService/SetCreatorCode").With("creatorCode", code).Authorised(), endAction ?? ReloadAfter, reply => reply.Each<OvUser>(user.MapAllDataFromUser));

    /// <summary>Tells the server what an advertisement will be watched for.</summary>
    public void SetAdIntention(RewardVideoIntention intention, int argument, Action? endAction) =>
        Send(Request.Post("/UserService/SetAdvertisementIntent").With("intent", intention).With("argument", argument).Authorised(), ended =>
        {
            if (ended.Succeeded) endAction?.Invoke();
            else AlertController.ShowError(ended.Message);
        });

    private void Convert(Request request, OvsTypedActionCompletionHandler<ServerPurchase>? successAction, Action? endAction, [CallerMemberName] string name = "") =>
        Send(request.Authorised(), ended =>
        {
            successAction?.Invoke(new() { error = ended.Error });
            endAction?.Invoke();
        }, reply =>
        {
            reply.Each<OvUser>(buyer => { user.Credits = buyer.Credits; user.TakeUpdateDate(buyer); });
            reply.Each<OvAlliance>(static fleet =>
            {
                if (AllianceManager.Instance.PlayerOvAlliance is { } own) own.Credits = fleet.Credits;
            });
            new Grants().Take(reply);
        }, name);
}
