using Orvane.Game.Net.Transport;

namespace Orvane.Game.Tests.Net.Transport;

public sealed partial class SettingsManagerTests
{
    private const string Good = "";

    private readonly Bench game = Player.AtHome().Play();
    private readonly List<string> heard = [];

    [Fact]
    public void Settings_and_offers_arrive_and_settings_outlive_the_game()
    {
        Ask(settings => settings.DownloadSettings(Hear));
        Ask(settings => settings.DownloadLiveOps(Hear));
        Ask(settings => settings.DownloadLimitedCatalogQuantity(Hear));
        Assert.Equal([Good, Good, Good], heard);
        Ask(settings =>
        {
            Assert.Equal((true, true, true),
                (settings.settingsDownloaded, settings.liveOpsDownloaded, settings.limitedCatalogQuantityDownloaded));
            Assert.Equal(60, settings.settings.MaxCrews);
            Assert.InRange(settings.liveOps.LimitedCatalogQuantity, 1, 10);
            Assert.NotEqual((SaleType.None, 0), (settings.liveOps.LimitedCatalogType, settings.liveOps.LimitedCatalogArgument));
            Assert.Equal(game.Clock.GetUtcNow().Date.AddDays(1), RefreshDateHelper.GetRefresh("SettingsRefresh"));
            settings.settings = new();
            settings.LoadSettings(Hear);
        });
        Ask(settings => Assert.Equal(60, settings.settings.MaxCrews));
    }

    [Fact]
    public void Without_a_server_the_player_is_told_what_failed()
    {
        game.Do(() => Configuration.Begin(Deployment.At("http://127.0.0.1:1")));
        Ask(settings => settings.DownloadSettings(Hear));
        Assert.Equal(["Connection Failure."], heard);
    }

    private void Ask(Action<SettingsManager> action)
    {
        game.Do(() => action(SettingsManager.Instance));
        game.Settle();
    }

    private void Hear(Outcome ended) => heard.Add(ended.Message);
}
