using Orvane.Model.Designs;
using Orvane.Model.Shared.Apis.Designs;

namespace Orvane.Game.Net.Transport;

/// <summary>What the server tells everybody: its settings, the offers of the day and the news.</summary>
public sealed partial class SettingsManager : DesignManager<SettingsManager>, IOutlivesPlayer
{
    private readonly DesignTable<NewsDesign> news;
    private Routine? liveOpsDownloadRoutine, limitedCatalogQuantityRoutine;

    public bool settingsDownloaded, liveOpsDownloaded, limitedCatalogQuantityDownloaded;
    public Setting settings = new();
    public LiveOps liveOps = new();

    public SettingsManager()
    {
        news = Table("NewsDesigns", NewsDesignsContainer.LoadFromText, all => all.NewsDesignsContainer, design => design.NewsDesignId);
        news.LastCounts = true;
    }

    public List<NewsDesign> NewsDesigns => [.. news.ById.Values];

    private static string Query =>
        $"?languageKey={Uri.EscapeDataString(LocalizationManager.Instance.CurrentServerLanguage)}&deviceType={DeviceKeyHelper.GetDeviceType()}";

    /// <summary>A refusal is kept as well, so that a game without a connection says the same.</summary>
    public void DownloadSettings(Action<Outcome>? del) =>
        StartRequest("GetLatestVersion", "/SettingService/GetLatestVersion4" + Query, del, reply =>
        {
            DeviceKeyHelper.ServerName = new Reply(reply.xmlText)["serverName"] ?? "";
            SaveXml("Settings", reply.xmlText);
            ReadXML(Then(del, () =>
            {
                RefreshDateHelper.SetRefresh("SettingsRefresh", 0, 0);
                settingsDownloaded = true;
            }), reply, "GetLatestSetting", nameof(Setting), ParseSettings, saveXML: false);
        });

    public void LoadSettings(Action<Outcome>? del) =>
        LoadAndReadXML(del, "Settings", "GetLatestSetting", nameof(Setting), ParseSettings, forceThreadedExecution: true);

    public void DownloadLiveOps(Action<Outcome>? del) =>
        liveOpsDownloadRoutine = StartRequest("GetTodayLiveOps", "/LiveOpsService/GetTodayLiveOps2" + Query, del, reply =>
            ReadXML(Then(del, () =>
            {
                RefreshDateHelper.SetRefresh("LiveOpsRefresh", 0, 0);
                liveOpsDownloaded = true;
            }), reply, "GetTodayLiveOps", nameof(LiveOps), ParseLiveOps, saveXML: false));

    /// <summary>Offers and news change at midnight. The heart asks now and then, and at once whoever shows them.</summary>
    public void AskForNewDay() => RefreshDateHelper.ShouldRefresh("LiveOpsRefresh", 0, 0, () =>
    {
        liveOpsDownloaded = false;
        this.AskUntilAnswered(DownloadLiveOps);
        return true;
    });

    /// <summary>How many of the day's limited offer are left.</summary>
    public void DownloadLimitedCatalogQuantity(Action<Outcome>? del) =>
        limitedCatalogQuantityRoutine = Send(Request.Get("/LiveOpsService/GetCatalogQuantity"), del, reply =>
        {
            if (reply.IsRefused) return;
            liveOps.LimitedCatalogQuantity = reply["LimitedCatalogQuantity"].ToNumber();
            limitedCatalogQuantityDownloaded = true;
        }, "GetCatalogQuantity");

    public void ParseSettings(string xml) => Take<Setting>(xml, read =>
    {
        settings = read;
        hasLoadedDesignsDict["Settings"] = true;
    });

    public void ParseLiveOps(string xml) => Take<LiveOps>(xml, read => liveOps = read);

    /// <summary>The newest of the current news; -1 without one.</summary>
    public int GetNewsLastIndex()
    {
        DateTime now = My.Now;
        return news.ById.Values.Where(design => design.FromDate < now && now < design.ExpiryDate)
            .Select(design => design.NewsDesignId).DefaultIfEmpty(-1).Max();
    }

    /// <summary>The sum over the tables that change with a release, to see at once whether one did.</summary>
    public int StaticDesignVersion() => Sum(new ListAllStaticDesignsApi());

    public int DynamicDesignVersion() => Sum(new ListAllDynamicDesignsApi());
    public int UnionDesignVersion() => unchecked(StaticDesignVersion() + DynamicDesignVersion());

    /// <summary>The tables of orders are in no sum; their versions are looked at one by one.</summary>
    private int Sum(DesignVersionsApi bundle)
    {
        int sum = 0;
        foreach (DesignTableEntry table in bundle.Tables)
            if (table.Table is not ("ActionTypes" or "ConditionTypes")) sum = unchecked(sum + table.VersionIn(settings));
        return sum;
    }

    private Routine? StartRequest(string name, string url, Action<Outcome>? del, Action<OvsWebRequest> read) =>
        StartRoutine(ServerRequestRoutine(null, $"{nameof(SettingsManager)}:{name}", url, failed =>
            del?.Invoke(new OvServerMessage((failed.responseCode == 0 ? "" : $"({failed.responseCode}) ") + failed.error)), read));

    /// <summary>What is to be done when all went well, before the caller hears of it.</summary>
    private static Action<Outcome> Then(Action<Outcome>? del, Action done) => ended =>
    {
        if (ended.Succeeded) done();
        del?.Invoke(ended);
    };

    private static void Take<T>(string xml, Action<T> take) where T : OvObject, new()
    {
        T record = OvObject.Deserialize<T>(xml) ?? throw new WireException($"{typeof(T).Name}: the text is empty.");
        if (ThreadHelper.IsOnWorker) ThreadHelper.SendToMainThread(() => take(record));
        else take(record);
    }
}
