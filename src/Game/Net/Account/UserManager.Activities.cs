using PurchaseHandler = Orvane.Game.Engine.Core.Handlers.OvsTypedActionCompletionHandler<Orvane.Model.Records.Rewards.ServerPurchase>;

namespace Orvane.Game.Net.Account;

/// <summary>
/// What the regional activities ask of the server. The argument is the id of the thing chosen, 0 for the state of the activity;
/// phpUrl is the page, where one request serves several. The handler gets the text of the reply.
/// </summary>
public sealed partial class UserManager
{
    public void RequestStarBoxStoreData(PurchaseHandler? handler) => Pending.Fail(handler);

    public void RequestThemeActivityData(PurchaseHandler? handler) => Pending.Fail(handler);
    public void ThemeRewardForChina(int argument, PurchaseHandler? handler) => Pending.Fail(handler);
    public void RequestThemeLimitedGiftData(PurchaseHandler? handler) => Pending.Fail(handler);
    public void PurchaseThemeLimitedGiftForChina(int argument, PurchaseHandler? handler) => Pending.Fail(handler);
    public void RequestThemeDailyOfferData(PurchaseHandler? handler) => Pending.Fail(handler);
    public void ReceiveThemeDailyOffer(int argument, PurchaseHandler? handler) => Pending.Fail(handler);
    public void RequestThemeShopData(PurchaseHandler? handler) => Pending.Fail(handler);
    public void PurchaseThemeShopForChina(int argument, PurchaseHandler? handler) => Pending.Fail(handler);
    public void RequestThemeTaskData(PurchaseHandler? handler) => Pending.Fail(handler);
    public void ThemeTaskRewardForChina(int argument, PurchaseHandler? handler) => Pending.Fail(handler);
    public void RetrieveThemeTaskForChina(int argument, PurchaseHandler? handler) => Pending.Fail(handler);

    public void RequestDysonSphereData(int argument, string phpUrl, PurchaseHandler? handler) => Pending.Fail(handler);
    public void RequestDailyTaskData(int argument, string phpUrl, PurchaseHandler? handler) => Pending.Fail(handler);

    public void RequestPurchaseRebateData(PurchaseHandler? handler) => Pending.Fail(handler);
    public void GetRewardFromRebate(int argument, PurchaseHandler? handler) => Pending.Fail(handler);
    public void RequestMonthCardData(PurchaseHandler? handler) => Pending.Fail(handler);
    public void GetRewardFromMonthCard(int argument, PurchaseHandler? handler) => Pending.Fail(handler);
    public void RequestContinuePurchaseData(string argument, string phpUrl, PurchaseHandler? handler) => Pending.Fail(handler);
    public void RequestConsumeTaskData(string argument, string phpUrl, PurchaseHandler? handler) => Pending.Fail(handler);

    public void RequestCommentInvitationData(PurchaseHandler? handler) => Pending.Fail(handler);
    public void GetCommentInvitationReward(PurchaseHandler? handler) => Pending.Fail(handler);
    public void RequestGameBenefitsUrl(PurchaseHandler? handler) => Pending.Fail(handler);

    /// <summary>The name of the request goes into the log.</summary>
    public void RequestNoviceInfo(string urlStr, string requestName, PurchaseHandler? handler) => Pending.Fail(handler);

    public void PurchaseNoviceActivityForChina(string urlStr, int argument, string funName, PurchaseHandler? handler) => Pending.Fail(handler);

    /// <summary>With refresh 1 the wheel gets new prizes.</summary>
    public void RequestStarrySkyTreasureData(int refresh, string phpUrl, PurchaseHandler? handler) => Pending.Fail(handler);

    public void RequestStarrySkyTreasureLotteryDrawData(string id, PurchaseHandler? handler) => Pending.Fail(handler);
    public void RequestStarrySkyTreasureLotteryHistoryData(PurchaseHandler? handler) => Pending.Fail(handler);
    public void RequestStarryStarrySkyTreasureLotteryProbabilityData(PurchaseHandler? handler) => Pending.Fail(handler);
    public void RequestStarrySkyTreasureLotteryTemporaryWarehouseData(PurchaseHandler? handler) => Pending.Fail(handler);
    public void RequestStarrySkyTreasureLotteryTemporaryWarehouseReceivePrizeData(PurchaseHandler? handler) => Pending.Fail(handler);

    /// <summary>Here the address is a whole one.</summary>
    public void RequestChinaLeagueData(string url, string argument, ChinaLeagueDataType describe, PurchaseHandler? handler) => Pending.Fail(handler);

    /// <summary>Merges a crew member into a new one.</summary>
    public void RequestChinaCharacterCompositeData(int argument, int characterCompositeDesignId, string phpUrl, PurchaseHandler? handler) =>
        Pending.Fail(handler);

    /// <summary>The offers that open by themselves, and which of them the player has seen.</summary>
    public void DownLoadUserPopupInfo(OvsDownloadCompletionHandler? del) =>
        Send(Request.Json("/WebApi/PopupService/GetUserPopupInfo").With("argument", 0).Signed(), static reply =>
        {
            if (OvJsonObject.Create<GiftPopupInfo>(reply.Text) is { errorCode: 0 } info) ActivityManager.Instance.UpdateGiftPopupInfo(info);
        }, del);

    public void RequestAddUserPopupKey(string argument, string phpUrl, PurchaseHandler? handler) => Pending.Fail(handler);

    /// <summary>After some defeats in a row the server offers help.</summary>
    public void RequestSubmitBattleForPopup(string argument, int outcomeType, string phpUrl, PurchaseHandler? handler) => Pending.Fail(handler);
}
