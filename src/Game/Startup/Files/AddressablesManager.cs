using System.Collections;

namespace Orvane.Game.Startup.Files;

/// <summary>The packages of pictures and texts that are loaded by address. Each start brings them up to date.</summary>
public sealed class AddressablesManager : Singleton<AddressablesManager>
{
    private const long Kilobyte = 1024, Megabyte = 1024 * Kilobyte;

    private SceneObject? _alertTransform, assetDownloadPanel;
    private Action? _downloadCallback;
    private IReadOnlyList<string> _downloadKeys = [];

    /// <summary>Where the packages come from.</summary>
    public IPackageService Service { get; set; } = new ShippedPackages();

    /// <summary>Whoever starts the packages' download says where its progress is shown.</summary>
    public void init(SceneObject? alertTransform) => _alertTransform = alertTransform;

    /// <summary>Brings the packages up to date, then runs the action, once and in any case.</summary>
    public void StartAddressable(Action? callback)
    {
        _downloadCallback = callback;
        Run(InitAddressables());
    }

    public void StartDownloadAA() => Run(DownloadAA());

    public void DownloadComplete()
    {
        _downloadKeys = [];
        _downloadCallback?.Invoke();
    }

    /// <summary>The callback gets none when there is nothing of that kind at the address.</summary>
    public void LoadAsset<T>(string path, Action<T?>? callback) where T : class => Run(Load(path, callback));

    private IEnumerator InitAddressables()
    {
        Task<long> measuring = FindDownload();
        yield return Wait(measuring);
        if (!measuring.IsCompletedSuccessfully)
            OvsDebug.LogError($"The packages can't be renewed: {measuring.Exception?.GetBaseException().Message}");
        long size = measuring.IsCompletedSuccessfully ? measuring.Result : 0;
        if (size < 1)
        {
            DownloadComplete();
            yield break;
        }
        string message = size >= Megabyte ? "检测到服务器有最新资源 {0}MB 需要下载。".Translate(size / Megabyte)
            : size >= Kilobyte ? "检测到服务器有最新资源 {0}KB 需要下载。".Translate(size / Kilobyte)
            : "检测到服务器有最新资源 {0}Byte 需要下载。".Translate(size);
        AlertController.ShowAlert(new("Additional Game Content".Translate(), message, CloseAction: StartDownloadAA,
            OkString: "Continue".Translate()));
    }

    /// <summary>How many bytes are new; 0 when all is up to date.</summary>
    private async Task<long> FindDownload()
    {
        IReadOnlyList<string> catalogues = await Service.FindUpdates();
        if (catalogues.Count == 0) return 0;
        _downloadKeys = await Service.Update(catalogues);
        return await Service.SizeOf(_downloadKeys);
    }

    private IEnumerator DownloadAA()
    {
        if (!assetDownloadPanel.Exists()) assetDownloadPanel = Stage.Templates.Create("AADownloadPanel", _alertTransform ?? Object);
        assetDownloadPanel.BringToFront();
        AADownloadPanelController panel = assetDownloadPanel.Get<AADownloadPanelController>()!;
        panel.ToggleStaticLoadingIndicator(true);
        double progress = 0;
        Task downloading = Service.Download(_downloadKeys, share => progress = share);
        using IDisposable entry = Stage.Run.UnderWay.Add(downloading);
        do
        {
            if (panel.Exists()) panel.SetProgress(progress);
            yield return null;
        }
        while (!downloading.IsCompleted);
        if (panel.Exists()) panel.SetProgress(AADownloadPanelController.Finished);
        DownloadComplete();
    }

    private IEnumerator Load<T>(string path, Action<T?>? callback) where T : class
    {
        Task<T?> loading = Service.Load<T>(path);
        yield return Wait(loading);
        callback?.Invoke(loading.IsCompletedSuccessfully ? loading.Result : null);
    }

    private IEnumerator Wait(Task task)
    {
        using IDisposable entry = Stage.Run.UnderWay.Add(task);
        yield return Runtime.Wait.End(task);
    }
}
