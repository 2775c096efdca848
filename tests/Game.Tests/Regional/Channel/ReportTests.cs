using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Tests.Regional.Channel;

public sealed class ReportTests
{
    [Fact]
    public async Task The_operator_hears_what_players_do_but_not_the_key_of_their_device()
    {
        await using ChangingServer server = await ChangingServer.Start(isRegional: true);
        Bench game = new(TestServer.Shipped, server.Clock, typeof(BaseChannelSDK).Assembly);
        string key = "";
        game.Do(() =>
        {
            Configuration.Begin(Deployment.At(server.Address, isRegional: true) with
            {
                OperatorStatistics = server.Address + Operator.Heard,
                Channel = PlatformType.ChinaGame_Android,
            });
            key = DeviceKeyHelper.GetDeviceKey();
            BaseChannelSDK.Instance.ReportPlatformUserLoginInfo(BuriedPointEnum.LoadingSDK);
        });
        game.Settle();
        game.Do(static () => BaseChannelSDK.Instance.ReportStarPartyBuriedPoint(BuriedPointEnum.ClickStarPartyWish, 7));
        game.Settle();
        string[] reports = [.. Operator.Reports];
        Assert.Equal(2, reports.Length);
        Assert.StartsWith("2 ", reports[0]);
        Assert.EndsWith(" ChinaGame_Android", reports[0]);
        Assert.DoesNotContain(key, reports[0]);
        Assert.Equal("604 7 True", reports[1]);
    }
}
