using Orvane.Game.Engine.Config;
using Orvane.Game.Engine.Core.Handlers;
using Orvane.Game.Engine.Shared;
using Orvane.Game.Net.Transport;
using Orvane.Headless;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Net.Transport;

public sealed class SettingsManagerTests
{
    private readonly Bench game = Player.AtHome().Play();
    private readonly List<string> heard = [];

    [Fact]
    public void Settings_offers_and_news_arrive_and_settings_outlive_the_game()
    {
        Ask(settings => settings.DownloadSettings(Handler()));
        Ask(settings => settings.DownloadLiveOps(Handler()));
        Ask(settings => settings.DownloadLimitedCatalogQuantity(Handler()));
        Ask(settings => settings.DownloadNewsDesigns(Handler()));
        Assert.Equal(["DownloadSettings Success", "DownloadLiveOps Success", "DownloadLimitedCatalogQuantity Success",
            "ListAllNewsDesigns Success"], heard);
        Ask(settings =>
        {
            Assert.Equal((true, true, true),
                (settings.settingsDownloaded, settings.liveOpsDownloaded, settings.limitedCatalogQuantityDownloaded));
            Assert.Equal(60, settings.settings.MaxCrews);
            Assert.InRange(settings.liveOps.LimitedCatalogQuantity, 1, 10);
            Assert.NotEqual((SaleType.None, 0), (settings.liveOps.LimitedCatalogType, settings.liveOps.LimitedCatalogArgument));
            Assert.Equal(3, settings.GetNewsLastIndex());
            Assert.Equal(game.Clock.GetUtcNow().Date.AddDays(1), RefreshDateHelper.GetRefresh("SettingsRefresh"));
            settings.settings = new();
            settings.LoadSettings(Handler());
        });
        Ask(settings => Assert.Equal(60, settings.settings.MaxCrews));
    }

    [Fact]
    public void A_stopped_download_is_heard_of_no_more()
    {
        game.Do(() =>
        {
            SettingsManager.Instance.DownloadLiveOps(Handler());
            SettingsManager.Instance.StopDownloadLiveOps();
        });
        game.Run(1);
        Assert.Empty(heard);
    }

    [Fact]
    public void Without_a_server_the_player_is_told_what_failed()
    {
        game.Do(() => Configuration.Begin(Deployment.At("http://127.0.0.1:1")));
        Ask(settings => settings.DownloadSettings(Handler()));
        Assert.Equal(["Connection Failure. from SettingsManager:GetLatestVersion"], heard);
    }

    private void Ask(Action<SettingsManager> action)
    {
        game.Do(() => action(SettingsManager.Instance));
        game.Settle();
    }

    private OvsDownloadCompletionHandler Handler() =>
        new((message, _, _, source) => heard.Add(message + (source.Length > 0 ? $" from {source}" : "")));
}
