using Orvane.Game.Regional.Channel.Switches;

namespace Orvane.Game.Tests.Regional.Channel.Switches;

public sealed class LiveSwitchTests : IAsyncLifetime
{
    private ChangingServer server = null!;

    public async ValueTask InitializeAsync() => server = await ChangingServer.Start(isRegional: true);

    public ValueTask DisposeAsync() => server.DisposeAsync();

    [Fact]
    public void The_operator_opens_activities_by_their_places_and_closes_none_while_somebody_plays()
    {
        Bench game = new(TestServer.Shipped, server.Clock, typeof(ActivityConfigManager).Assembly);
        game.Do(() => Configuration.Begin(Deployment.At(server.Address, isRegional: true)));
        Fetch(game, "/open");
        game.Do(static () =>
        {
            ActivityConfigManager switches = ActivityConfigManager.Instance;
            Assert.Equal([ChinaActivityType.Theme, ChinaActivityType.PurchasePanel],
                switches.isShowAcTypeIcon.Where(kind => kind.Value).Select(kind => kind.Key));
            Assert.Equal([ActivityID.ThemeTask, ActivityID.BoostingGift],
                switches.isShowAcId.Where(activity => activity.Value).Select(activity => activity.Key));
            Assert.Equal(12, switches.isShowAcId.Count);
            Assert.Equal((true, false), (switches.GetIsCDK(), switches.GetIsUGC()));
        });
        Fetch(game, "/damaged");
        Fetch(game, "/closed");
        game.Do(static () => Assert.True(ActivityConfigManager.Instance.isShowAcTypeIcon[ChinaActivityType.Theme]));
    }

    private void Fetch(Bench game, string day)
    {
        bool succeeded = false;
        game.Do(() =>
        {
            FeatureManager.ApiUrl = server.Address + day;
            ActivityConfigManager.Instance.DownloadConfigDesign(ended => succeeded = ended.Succeeded);
        });
        game.Settle();
        Assert.True(succeeded);
    }
}
