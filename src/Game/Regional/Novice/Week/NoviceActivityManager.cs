using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>The activities of a new player's first seven days.</summary>
public sealed partial class NoviceActivityManager : SingletonManager<NoviceActivityManager>
{
    private readonly Dictionary<int, ActivityProfile> acProfile = [];

    /// <summary>Those that are live, by their ids.</summary>
    public Dictionary<int, ActivityProfile> getNoviceProfileDic => acProfile;

    public void DownloadNoviceTripleRechargeData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadNoviceTaskData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadNovicePassesData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadNoviceSpecialOfferPackData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadNoviceFreeGiftData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadNoviceChargeTotalData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadNoviceExchangeData(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);

    /// <summary>Adds the files that the activities show.</summary>
    public void ExtractFileIdsByActivityManager(HashSet<int> fileIds) => Pending.Note();

    public void ClearCache() => Pending.Note();
}
