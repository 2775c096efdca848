namespace Orvane.Game.Regional.Channel;

/// <summary>What the regional server switches on and off while the game runs.</summary>
public sealed class ActivityConfigManager : SingletonManager<ActivityConfigManager>
{
    /// <summary>Which buttons the column of activities has.</summary>
    public Dictionary<ChinaActivityType, bool> isShowAcTypeIcon { get; } = [];

    /// <summary>Which activities are open. Those of a kind without a button are absent.</summary>
    public Dictionary<ActivityID, bool> isShowAcId { get; } = [];

    public void DownloadConfigDesign(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadQQConfigDesign(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);

    /// <summary>None before the first download.</summary>
    public ActivityConfigData? GetConfigData() => Pending.Noted<ActivityConfigData?>(null);

    /// <summary>The activities of a kind, in the order in which they are shown; none for a kind that has none.</summary>
    public IReadOnlyList<ActivityID>? GetAcIdListByAcType(ChinaActivityType type) => Pending.Noted<IReadOnlyList<ActivityID>?>(null);

    /// <summary>So many heartbeats of the game make one for the operator.</summary>
    public int GetHeartCD() => Pending.Noted(1);

    /// <summary>For the first week of an account, once it has a ship to speak of.</summary>
    public bool GetIsNoviceShow() => Pending.Noted(false);

    public bool GetIsCDK() => Pending.Noted(false);
    public bool GetIsDove() => Pending.Noted(false);
    public bool GetIsBbs() => Pending.Noted(false);
    public bool GetIsFeedback() => Pending.Noted(false);
    public bool GetIsWXService() => Pending.Noted(false);
    public bool GetIsTutorial() => Pending.Noted(false);
    public bool GetIsPopTutorial() => Pending.Noted(false);
    public bool GetIsUGC() => Pending.Noted(false);
    public bool GetIsShowHaoPing() => Pending.Noted(false);
    public bool GetIsQQShow() => Pending.Noted(false);
    public string GetQQGroupNumber() => Pending.Noted("");
}
