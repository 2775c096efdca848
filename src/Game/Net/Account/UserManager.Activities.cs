using Orvane.Game.Net.Transport.Requests;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Popups;

namespace Orvane.Game.Net.Account;

/// <summary>
/// What the regional activities ask of the server. The argument is the id of the thing chosen, 0 for the state of the activity;
/// phpUrl is the page, where one request serves several. The handler gets the reply as it came.
/// </summary>
public sealed partial class UserManager
{
    public void RequestStarBoxStoreData(Action<Outcome<string>>? handler) => Pending.Fail(handler);

    public void RequestThemeActivityData(Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void ThemeRewardForChina(int argument, Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void RequestThemeLimitedGiftData(Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void PurchaseThemeLimitedGiftForChina(int argument, Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void RequestThemeDailyOfferData(Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void ReceiveThemeDailyOffer(int argument, Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void RequestThemeShopData(Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void PurchaseThemeShopForChina(int argument, Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void RequestThemeTaskData(Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void ThemeTaskRewardForChina(int argument, Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void RetrieveThemeTaskForChina(int argument, Action<Outcome<string>>? handler) => Pending.Fail(handler);

    public void RequestDysonSphereData(int argument, string phpUrl, Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void RequestDailyTaskData(int argument, string phpUrl, Action<Outcome<string>>? handler) => Pending.Fail(handler);

    public void RequestPurchaseRebateData(Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void GetRewardFromRebate(int argument, Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void RequestMonthCardData(Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void GetRewardFromMonthCard(int argument, Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void RequestContinuePurchaseData(string argument, string phpUrl, Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void RequestConsumeTaskData(string argument, string phpUrl, Action<Outcome<string>>? handler) => Pending.Fail(handler);

    public void RequestCommentInvitationData(Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void GetCommentInvitationReward(Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void RequestGameBenefitsUrl(Action<Outcome<string>>? handler) => Pending.Fail(handler);

    /// <summary>The name of the request goes into the log.</summary>
    public void RequestNoviceInfo(string urlStr, string requestName, Action<Outcome<string>>? handler) => Pending.Fail(handler);

    public void PurchaseNoviceActivityForChina(string urlStr, int argument, string funName, Action<Outcome<string>>? handler) => Pending.Fail(handler);

    /// <summary>With refresh 1 the wheel gets new prizes.</summary>
    public void RequestStarrySkyTreasureData(int refresh, string phpUrl, Action<Outcome<string>>? handler) => Pending.Fail(handler);

    public void RequestStarrySkyTreasureLotteryDrawData(string id, Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void RequestStarrySkyTreasureLotteryHistoryData(Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void RequestStarryStarrySkyTreasureLotteryProbabilityData(Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void RequestStarrySkyTreasureLotteryTemporaryWarehouseData(Action<Outcome<string>>? handler) => Pending.Fail(handler);
    public void RequestStarrySkyTreasureLotteryTemporaryWarehouseReceivePrizeData(Action<Outcome<string>>? handler) => Pending.Fail(handler);

    /// <summary>What changes something also tells the player's platform.</summary>
    public void RequestChinaLeagueData(string path, string argument, ChinaLeagueDataType describe, Action<Outcome<string>>? handler)
    {
        Request request = Request.Json(path).With("argument", argument).Signed();
        bool isChange = describe is ChinaLeagueDataType.RequestChinaLeagueJoinLeagueGame or ChinaLeagueDataType.RequestChinaLeagueBattleAchievementReward
            or ChinaLeagueDataType.RequestChinaLeagueWinAchievementReward or ChinaLeagueDataType.RequestChinaLeagueShopBuy or ChinaLeagueDataType.RequestChinaLeagueLoginGetChallengePoint
            or ChinaLeagueDataType.RequestChinaLeagueBuyElectricArc or ChinaLeagueDataType.RequestChinaLeagueInRankTimeReward;
        Send(isChange ? request.With("PlatformType", (int)BaseChannelSDK.Instance.GetPlatformType()) : request, handler, TextOf, $"{describe}");
    }

    /// <summary>Merges a crew member into a new one.</summary>
    public void RequestChinaCharacterCompositeData(int argument, int characterCompositeDesignId, string phpUrl, Action<Outcome<string>>? handler) =>
        Pending.Fail(handler);

    /// <summary>The offers that open by themselves, and which of them the player has seen.</summary>
    public void DownLoadUserPopupInfo(OvsDownloadCompletionHandler? del) =>
        Send(Request.Json("/WebApi/PopupService/GetUserPopupInfo").With("argument", 0).Signed(), del, static reply =>
        {
            if (OvJsonObject.Create<GiftPopupInfo>(reply.Text) is { errorCode: 0 } info) ActivityManager.Instance.UpdateGiftPopupInfo(info);
        });

    public void RequestAddUserPopupKey(string argument, string phpUrl, Action<Outcome<string>>? handler) =>
        Send(Request.Json(phpUrl).With("argument", argument).Signed(), handler, TextOf);

    /// <summary>After some defeats in a row the server offers help.</summary>
    public void RequestSubmitBattleForPopup(string argument, int outcomeType, string phpUrl, Action<Outcome<string>>? handler) =>
        Send(Request.Json(phpUrl).With("argument", argument).With("inputOutcomeType", outcomeType).Signed(), handler, TextOf);
}
