/*
 * Fetches the server's settings and decides from them whether the start may go on.
 * DownloadSettings must finish before the other steps that read Settings; it also chooses between
 * bundled and separate tables. Maintenance and an outdated game are thrown as DeadEnd, each
 * carrying the dialog to show. IsClosed and Maintenance are used again in DownloadUser, once it is
 * known who plays.
 */
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Startup;

/// <summary>What the server tells everybody: whether it is open, for which versions of the game, and what is on today.</summary>
public sealed partial class DownloadSceneController
{
    /// <summary>Maintenance has begun.</summary>
    private static bool IsClosed =>
        !string.IsNullOrWhiteSpace(Settings.MaintenanceMessage) && Settings.MaintenanceDate < My.Now;

    private async Task DownloadSettings()
    {
        await Fetch(SettingsManager.Instance.DownloadSettings);
        // All three must hold. A player whose bundles failed more often than MostFailedBundles
        // gets the tables one by one instead; at exactly that number bundles are still tried.
        bool areBundled = Settings.IsFlagEnabled(SettingFlags.DownloadAllDesigns) && !Configuration.disableUnionDownload
            && progress.Value.FailedBundles <= MostFailedBundles;
        DesignTables.DownloadDesignType = areBundled ? DownloadDesignTypeEnum.Union : DownloadDesignTypeEnum.Separate;
        // With the flag for admins set, everybody gets past here even while closed, because nobody
        // is known yet. DownloadUser then stops those who aren't admins.
        if (IsClosed && !Settings.IsFlagEnabled(SettingFlags.AllowAdminLoginDuringMaintenance)) throw Maintenance();
        if (!IsNewEnough())
            throw new DeadEnd($"Version {Settings.MinimumVersion} is needed", () => AlertController.ShowAlert("New Version".Translate(),
                "A new version of Orvane is available. Please update to version {0} or above when available.".Translate(Settings.MinimumVersion),
                closeAction: GoToAppStore));
    }

    /// <summary>A server that names no versions takes all.</summary>
    private bool IsNewEnough()
    {
        // One unreadable version of the three is enough to let the game in. Parts are compared as
        // numbers, so 1.10 is newer than 1.9.
        if (!Version.TryParse(BuildInfo.Version, out Version? own) || !Version.TryParse(Settings.MinimumVersion, out Version? oldest)
            || !Version.TryParse(Settings.RecommendedVersion, out Version? newest))
        {
            OvsDebug.Log($"Current version: {BuildInfo.Version} Min version: {Settings.MinimumVersion} "
                + $"Recommended version: {Settings.RecommendedVersion}");
            return true;
        }
        // With 2.0 required and 2.3 recommended, 2.1 is reported and gets the button but may play,
        // while 1.9 is reported and refused.
        if (own < newest || own < oldest) GameHooks.Current.ReportStep(BuriedPointEnum.MajorUpdate);
        if (own < oldest) return false;
        if (own < newest) newVersionButton.Active = true;
        return true;
    }

    /// <summary>The player can look again later, and keeps what they have.</summary>
    private DeadEnd Maintenance() => new("The server is closed", () =>
        Stop(string.IsNullOrWhiteSpace(Settings.MaintenanceTitle) ? "Maintenance" : Settings.MaintenanceTitle,
            Settings.MaintenanceMessage, deletesData: false));

    /// <summary>
    /// Only the download is awaited. The advertising key arrives in a callback at its own time, so
    /// later steps can't count on it.
    /// </summary>
    private async Task DownloadLiveOps()
    {
        await Fetch(SettingsManager.Instance.DownloadLiveOps);
        UserManager.Instance.GetAdvertisingKey(static (advertisingId, _, error) =>
        {
            UserManager.advertisingKey = advertisingId;
            if (!string.IsNullOrWhiteSpace(error)) OvsDebug.Log($"Error in Advertising Key: {error}");
        });
    }

    private Task RenewPackages() => Read(AddressablesManager.Instance.StartAddressable);

    /// <summary>The new version brings its own tables.</summary>
    private void GoToAppStore()
    {
        // Stored versions and files go before the scene reloads, so that the next start doesn't
        // build on them. The listed platforms open the store link as well; the reload follows on
        // all of them.
        StoredData.ClearPlayerPrefVersionNumbers();
        StoredData.DeleteDataFiles();
        if (Channel.GetPlatformType() is PlatformType.ChinaGame or PlatformType.TapTap
            or PlatformType.TapTap_HaoYou or PlatformType.TapTap_4399
            or PlatformType.ChinaGame_iOS or PlatformType.ChinaGame_PC or PlatformType.ChinaGame_Android)
            WebPages.Open(Configuration.Instance.AppStoreLink);
        ReloadScene(false);
    }
}
