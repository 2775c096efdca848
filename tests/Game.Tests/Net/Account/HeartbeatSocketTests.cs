using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Net.Account;

public sealed class HeartbeatSocketTests
{
    [Fact]
    public void Beats_can_go_over_a_socket_that_stays_open()
    {
        Player player = Player.AtHome();
        Bench game = player.PlayAboard();
        game.LoadScene("MainScene");
        game.Do(() =>
        {
            SettingsManager.Instance.settings.Flags = (long)SettingFlags.UseHeartbeatWebsocket;
            HeartbeatManager.Instance.InitializeHeartbeat(false);
        });
        game.Run(62);
        game.Do(() => Assert.Equal(("2", true), (HeartbeatManager.Instance.heartBeat?.number, HeartbeatManager.Instance.webSocket?.State == System.Net.WebSockets.WebSocketState.Open)));
        Assert.Equal(player.Now.AddSeconds(-1), player.Get<OvUser>().LastHeartBeatDate, TimeSpan.FromSeconds(2));
        game.Game.Close();
    }
}
