namespace Orvane.Game.Regional.Channel;

/// <summary>Tells the operator's statistics what the player does. Nothing in the game depends on it.</summary>
public abstract partial class BaseChannelSDK
{
    /// <summary>The platform is always this build's.</summary>
    public void ReportPlatformUserLoginInfo(int opType, OvsDownloadCompletionHandler? del = null, PlatformType pf = PlatformType.Unknown) =>
        Pending.Note();

    public void ReportBuriedPoint(BuriedPointEnum opType, OvsDownloadCompletionHandler? del = null) => Pending.Note();

    public void ReportGiftPopUpBuriedPoint(GiftPopUpEnum giftPopUpEnum, GiftPopUpSourceEnum giftPopUpSourceEnum, string condition,
        string promotionDesignId, BuriedPointEnum opType, OvsDownloadCompletionHandler? del = null) => Pending.Note();

    /// <summary>The id is that of the item, task or promotion; 0 without one.</summary>
    public void ReportStarPartyBuriedPoint(BuriedPointEnum opType, int id, OvsDownloadCompletionHandler? del = null) => Pending.Note();

    /// <summary>Some channels show their players' progress.</summary>
    public virtual void ReportRoleInfo(ReportRoleType tp) { }
}
