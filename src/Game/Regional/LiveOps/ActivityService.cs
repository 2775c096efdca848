using System.Runtime.CompilerServices;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.LiveOps.Popups;

namespace Orvane.Game.Regional.LiveOps;

/// <summary>
/// What the regional activities ask of the server. The argument is the id of the thing chosen, 0 for the state of the activity;
/// phpUrl is the page, where one request serves several. The handler gets the reply as it came.
/// </summary>
public sealed class ActivityService : SingletonManager<ActivityService>
{
    protected override string ServiceName => nameof(UserManager);

    public void RequestStarBoxStoreData(Action<Outcome<string>>? handler) =>
        SendActivity("/php/activity/dailyshop-getremain.php", 0, handler);

    public void RequestThemeActivityData(Action<Outcome<string>>? handler) =>
        SendActivity("/php/activity/themeactivity-getinfo.php", 0, handler);
    public void ThemeRewardForChina(int argument, Action<Outcome<string>>? handler) =>
        SendActivity("/php/activity/themeactivity-reward.php", argument, handler);
    public void RequestThemeLimitedGiftData(Action<Outcome<string>>? handler) =>
        SendActivity("/php/activity/ThemeLimitedGift-GetInfo.php", 0, handler);

    public void PurchaseThemeLimitedGiftForChina(int argument, Action<Outcome<string>>? handler) =>
        SendActivity("/php/activity/ThemeLimitedGift-Buy.php", argument, handler, "PurchaseThemeGiftForChina");

    public void RequestThemeDailyOfferData(Action<Outcome<string>>? handler) =>
        SendActivity("/php/activity/ThemeDailyGift-GetInfo.php", 0, handler);
    public void ReceiveThemeDailyOffer(int argument, Action<Outcome<string>>? handler) =>
        SendActivity("/php/activity/ThemeDailyGift-reward.php", argument, handler);
    public void RequestThemeShopData(Action<Outcome<string>>? handler) => SendActivity("/php/activity/ThemeShop-GetInfo.php", 0, handler);
    public void PurchaseThemeShopForChina(int argument, Action<Outcome<string>>? handler) =>
        SendActivity("/php/activity/ThemeShop-Buy.php", argument, handler);
    public void RequestThemeTaskData(Action<Outcome<string>>? handler) => SendActivity("/php/activity/themetask-getinfo.php", 0, handler);
    public void ThemeTaskRewardForChina(int argument, Action<Outcome<string>>? handler) =>
        SendActivity("/php/activity/themetask-reward.php", argument, handler);
    public void RetrieveThemeTaskForChina(int argument, Action<Outcome<string>>? handler) =>
        SendActivity("/php/activity/themetask-getback.php", argument, handler);

    public void RequestDysonSphereData(int argument, string phpUrl, Action<Outcome<string>>? handler) =>
        SendActivity(phpUrl, argument, handler);
    public void RequestDailyTaskData(int argument, string phpUrl, Action<Outcome<string>>? handler) =>
        SendActivity(phpUrl, argument, handler);

    public void RequestPurchaseRebateData(Action<Outcome<string>>? handler) =>
        SendActivity("/php/activity/PurchaseRebate-GetInfo.php", 0, handler);
    public void GetRewardFromRebate(int argument, Action<Outcome<string>>? handler) =>
        SendActivity("/php/activity/PurchaseRebate-Reward.php", argument, handler);
    public void RequestMonthCardData(Action<Outcome<string>>? handler) =>
        SendActivity("/php/activity/MonthlySupply-GetInfo.php", 0, handler);
    public void GetRewardFromMonthCard(int argument, Action<Outcome<string>>? handler) =>
        SendActivity("/php/activity/MonthlySupply-Reward.php", argument, handler);
    public void RequestContinuePurchaseData(string argument, string phpUrl, Action<Outcome<string>>? handler) =>
        SendActivity(phpUrl, argument, handler);
    public void RequestConsumeTaskData(string argument, string phpUrl, Action<Outcome<string>>? handler) =>
        SendActivity(phpUrl, argument, handler);

    public void RequestCommentInvitationData(Action<Outcome<string>>? handler) => SendActivity("/php/comment/GetInfo.php", 0, handler);
    public void GetCommentInvitationReward(Action<Outcome<string>>? handler) => SendActivity("/php/comment/Reward.php", 0, handler);

    /// <summary>Each channel has a page of its own.</summary>
    public void RequestGameBenefitsUrl(Action<Outcome<string>>? handler) =>
        SendActivity("/php/comment/GetURL.php", BaseChannelSDK.Instance.GetPlatformType(), handler, "GetGameBenefitsUrl");

    /// <summary>The name of the request goes into the log.</summary>
    public void RequestNoviceInfo(string urlStr, string requestName, Action<Outcome<string>>? handler) =>
        SendActivity(urlStr, 0, handler, requestName);

    public void PurchaseNoviceActivityForChina(string urlStr, int argument, string funName, Action<Outcome<string>>? handler) =>
        SendActivity(urlStr, argument, handler, funName);

    /// <summary>With refresh 1 the wheel gets new prizes.</summary>
    public void RequestStarrySkyTreasureData(int refresh, string phpUrl, Action<Outcome<string>>? handler) =>
        Send(Request.JsonPost(phpUrl).With("argument", 0).Signed().With("refresh", refresh), handler, TextOf);

    public void RequestStarrySkyTreasureLotteryDrawData(string id, Action<Outcome<string>>? handler) =>
        SendActivity("/php/prizewheel/PrizeWheel-Consume.php", id, handler);
    public void RequestStarrySkyTreasureLotteryHistoryData(Action<Outcome<string>>? handler) =>
        SendActivity("/php/prizewheel/PrizeWheel-GetRewarded.php", 0, handler);

    public void RequestStarryStarrySkyTreasureLotteryProbabilityData(Action<Outcome<string>>? handler) =>
        SendActivity("/php/prizewheel/PrizeWheel-GetRewardProbability.php", 0, handler);

    public void RequestStarrySkyTreasureLotteryTemporaryWarehouseData(Action<Outcome<string>>? handler) =>
        SendActivity("/php/prizewheel/PrizeWheel-GetRewardedFromTemp.php", 0, handler);

    public void RequestStarrySkyTreasureLotteryTemporaryWarehouseReceivePrizeData(Action<Outcome<string>>? handler) =>
        SendActivity("/php/prizewheel/PrizeWheel-Reward.php", 0, handler);

    /// <summary>Requests that change something also tell the player's platform.</summary>
    public void RequestChinaLeagueData(string path, string argument, ChinaLeagueDataType describe, Action<Outcome<string>>? handler)
    {
        Request request = Request.Json(path).With("argument", argument).Signed();
        bool isChange = describe is ChinaLeagueDataType.RequestChinaLeagueJoinLeagueGame
            or ChinaLeagueDataType.RequestChinaLeagueBattleAchievementReward
            or ChinaLeagueDataType.RequestChinaLeagueWinAchievementReward or ChinaLeagueDataType.RequestChinaLeagueShopBuy
            or ChinaLeagueDataType.RequestChinaLeagueLoginGetChallengePoint
            or ChinaLeagueDataType.RequestChinaLeagueBuyElectricArc or ChinaLeagueDataType.RequestChinaLeagueInRankTimeReward;
        Send(isChange ? request.With("PlatformType", (int)BaseChannelSDK.Instance.GetPlatformType()) : request,
            handler, TextOf, $"{describe}");
    }

    /// <summary>Merges a crew member and fragments into somebody new. The argument is the member's id.</summary>
    public void RequestChinaCharacterCompositeData(int argument, int characterCompositeDesignId,
        Action<Outcome<CharacterComposite>>? handler) =>
        Send(Request.JsonPost("/WebApi/CompositeService/CharacterComposite").With("argument", argument)
            .With("CharacterCompositeDesignId", characterCompositeDesignId).Signed().Twofold(),
            handler, static reply => reply.All<CharacterComposite>().Find(static fused => fused.Character != null));

    /// <summary>The offers that open by themselves, and which of them the player has seen.</summary>
    public void DownLoadUserPopupInfo(Action<Outcome>? del) =>
        Send(Request.Json("/WebApi/PopupService/GetUserPopupInfo").With("argument", 0).Signed(), del, static reply =>
        {
            if (OvJsonObject.Create<GiftPopupInfo>(reply.Text) is not { } info) return;
            if (info.errorCode == 0) ActivityManager.Instance.UpdateGiftPopupInfo(info);
            else AlertController.ShowError(info.errorMessage ?? "");
        });

    public void RequestAddUserPopupKey(string argument, string phpUrl, Action<Outcome<string>>? handler) =>
        Send(Request.Json(phpUrl).With("argument", argument).Signed(), handler, TextOf);

    /// <summary>After some defeats in a row the server offers help.</summary>
    public void RequestSubmitBattleForPopup(string argument, int outcomeType, string phpUrl, Action<Outcome<string>>? handler) =>
        Send(Request.Json(phpUrl).With("argument", argument).With("inputOutcomeType", outcomeType).Signed(), handler, TextOf);

    public void GetHaoPingInvitationReward(string phoneNumber, string code, Action<Outcome<string>>? handler) =>
        Send(Request.JsonPost("/php/activity/DoubleFestival-Reward.php").With("argument", 1).Signed()
            .With("pf", (int)BaseChannelSDK.Instance.GetPlatformType())
            .With("phone", phoneNumber).With("code", code), handler, TextOf);

    /// <summary>Buys one of the day's offers.</summary>
    public void PurchaseCatalogForChina(int argument, Action<Outcome<string>>? successAction) =>
        SendActivity("/php/activity/dailyshop-buy.php", argument, successAction);

    /// <summary>Buys all of the day's offers that are left.</summary>
    public void PurchaseAllCatalogForChina(int argument, Action<Outcome<string>>? successAction) =>
        SendActivity("/php/activity/dailyshop-buyall.php", argument, successAction, nameof(PurchaseCatalogForChina));

    private void SendActivity(string page, object argument, Action<Outcome<string>>? handler, [CallerMemberName] string name = "") =>
        Send(Request.JsonPost(page).With("argument", argument).Signed(), handler, TextOf, name);

    private static string TextOf(Reply reply) => reply.Text;
}
