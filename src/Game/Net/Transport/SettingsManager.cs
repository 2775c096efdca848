namespace Orvane.Game.Net.Transport;

/// <summary>What the server tells everybody: its settings, the offers of the day and the news.</summary>
public sealed class SettingsManager : DesignManager<SettingsManager>
{
    private static readonly PerRun<DownloadDesignTypeEnum> downloadDesignType = new(() => DownloadDesignTypeEnum.Separate);

    public bool settingsDownloaded, liveOpsDownloaded, limitedCatalogQuantityDownloaded;
    public Setting settings = new();
    public LiveOps liveOps = new();

    public static DownloadDesignTypeEnum DownloadDesignType { get => downloadDesignType.Value; set => downloadDesignType.Value = value; }

    public List<NewsDesign> NewsDesigns => Pending.Noted<List<NewsDesign>>([]);

    public void DownloadSettings(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public void LoadSettings(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public void DownloadLiveOps(OvsDownloadCompletionHandler? del) => Pending.Fail(del);

    /// <summary>The handler of a stopped download hears nothing more.</summary>
    public void StopDownloadLiveOps() => Pending.Note();

    /// <summary>How many of the day's limited offer are left.</summary>
    public void DownloadLimitedCatalogQuantity(OvsDownloadCompletionHandler? del) => Pending.Fail(del);

    public void StopLimitedCatalogQuantity() => Pending.Note();
    public void DownloadNewsDesigns(OvsDownloadCompletionHandler? del) => Pending.Fail(del);
    public void LoadNewsDesigns(OvsDownloadCompletionHandler? del) => Pending.Fail(del);

    /// <summary>The newest of the current news; -1 without one.</summary>
    public int GetNewsLastIndex() => Pending.Noted(-1);

    /// <summary>The sum over the tables that change with a release, to see at once whether one did.</summary>
    public int StaticDesignVersion() => Pending.Noted(0);

    public int DynamicDesignVersion() => Pending.Noted(0);

    /// <summary>Acts on pushed messages that concern more than the chat: a login elsewhere, a new rank, changed records.</summary>
    public static void ServerMessageReceived(OvMessage psMessage, bool isPusher) => Pending.Note();
}
