using System.Text.Json.Nodes;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Regional.Channel;

/// <summary>
/// What the operator's statistics want to know of the player. Nobody waits for an answer, and a report that is lost is lost.
/// </summary>
public abstract partial class BaseChannelSDK
{
    private const string NoChannel = "0";

    /// <summary>Tells how far a player has come, from the start of the game to its menus.</summary>
    public void ReportPlatformUserLoginInfo(BuriedPointEnum opType)
    {
        bool isNobody = opType <= BuriedPointEnum.SDKLoginFailed;
        JsonObject report = new() { ["gameId"] = GameId };
        // The key itself would sign somebody in.
        if (isNobody) report["deviceId"] = Checksums.Md5Sum(DeviceKeyHelper.GetDeviceKey());
        else
        {
            report["gameUserId"] = GetUserID();
            report["pfUserId"] = GetPlatformUserID();
        }
        // This page numbers the menus right after the start.
        report["opType"] = opType < BuriedPointEnum.InDoveShop
            ? (int)opType : opType - BuriedPointEnum.InDoveShop + (int)BuriedPointEnum.CloseAnnouncement + 1;
        report["pf"] = $"{GetPlatformType()}";
        Report(isNobody ? "/sdk/data-stat/event-loading.php" : "/sdk/data-stat/event.php", report);
    }

    public void ReportBuriedPoint(BuriedPointEnum opType) => ReportSigned("/sdk/data-stat/league-event.php", opType, static _ => { });

    /// <param name="promotionDesignId">May be several.</param>
    public void ReportGiftPopUpBuriedPoint(GiftPopUpEnum giftPopUpEnum, GiftPopUpSourceEnum giftPopUpSourceEnum, string condition,
        string promotionDesignId, BuriedPointEnum opType) =>
        ReportSigned("/sdk/data-stat/promotion-popup.php", opType, report =>
        {
            report["popupType"] = (int)giftPopUpEnum;
            report["sourceType"] = (int)giftPopUpSourceEnum;
            report["condition"] = condition;
            report["promotionDesignId"] = promotionDesignId;
        });

    /// <summary>The id is that of the item, task or promotion; 0 without one.</summary>
    public void ReportStarPartyBuriedPoint(BuriedPointEnum opType, int id) =>
        ReportSigned("/sdk/data-stat/starparty-event.php", opType, report => report["opId"] = id);

    /// <summary>Some channels show their players' progress.</summary>
    public virtual void ReportRoleInfo(ReportRoleType tp) { }

    /// <param name="fill">What only this kind of report tells. It isn't signed.</param>
    private void ReportSigned(string page, BuriedPointEnum opType, Action<JsonObject> fill)
    {
        string user = GetUserID() ?? "";
        string platform = $"{(int)GetPlatformType()}";
        string release = FeatureManager.ServerType();
        string time = $"{GetTimeStampSecond()}";
        JsonObject report = new()
        {
            ["gameID"] = GameId,
            ["gameUserID"] = user,
            ["playerLevel"] = My.ShipLevel,
            ["platformType"] = platform,
            ["channelID"] = NoChannel,
            ["isRelease"] = release,
            ["opType"] = (int)opType,
            ["token"] = UserManager.Instance.userLogin.accessToken,
            ["timestamp"] = time,
            ["sign"] = Checksums.Md5Sum($"{GameId}{user}{My.ShipLevel}{platform}{NoChannel}{release}{time}{(int)opType}"
                + Configuration.Deployment.OperatorWords.Statistics),
        };
        fill(report);
        Report(page, report);
    }

    private void Report(string page, JsonObject report)
    {
        if (eventUrl.Length > 0) UserManager.Instance.AskOperator($"{eventUrl}{page}", report, null, isReport: true);
    }
}
