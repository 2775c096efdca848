namespace Orvane.Game.Regional.Channel;

/// <summary>What the operator's statistics would want to know of the player. It stays here, in the log.</summary>
public abstract partial class BaseChannelSDK
{
    /// <summary>The platform is always this build's.</summary>
    public void ReportPlatformUserLoginInfo(int opType, OvsDownloadCompletionHandler? del = null, PlatformType pf = PlatformType.Unknown)
    {
        OvsDebug.Log($"The player is at point {opType}.");
        del?.Invoke("", true);
    }

    public void ReportBuriedPoint(BuriedPointEnum opType) => OvsDebug.Log($"League: {opType}.");

    public void ReportGiftPopUpBuriedPoint(GiftPopUpEnum giftPopUpEnum, GiftPopUpSourceEnum giftPopUpSourceEnum, string condition,
        string promotionDesignId, BuriedPointEnum opType) => OvsDebug.Log($"{opType}: {giftPopUpEnum} {promotionDesignId}, after {giftPopUpSourceEnum} {condition}.");

    /// <summary>The id is that of the item, task or promotion; 0 without one.</summary>
    public void ReportStarPartyBuriedPoint(BuriedPointEnum opType, int id) => OvsDebug.Log($"{opType}: {id}.");

    /// <summary>Some channels show their players' progress.</summary>
    public virtual void ReportRoleInfo(ReportRoleType tp) { }
}
