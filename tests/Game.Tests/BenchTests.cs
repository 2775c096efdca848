using System.Collections;

namespace Orvane.Game.Tests;

public sealed class BenchTests
{
    [Fact]
    public void Game_time_stands_still_while_the_server_answers()
    {
        Player player = Player.AtHome();
        Bench game = player.Play();
        Asker asker = game.Stage.Create("asker").Add<Asker>();
        DateTime before = player.Now;
        asker.Run(asker.Ask(player.Address + "/SettingService/GetLatestVersion4"));
        game.Settle();
        Assert.Contains("GetLatestSetting", asker.Answer);
        Assert.InRange(player.Now - before, TimeSpan.Zero, TimeSpan.FromSeconds(0.15));
    }

    [Fact]
    public void A_test_of_waiting_can_let_time_pass()
    {
        Bench game = Player.AtHome().Play();
        TaskCompletionSource silence = new();
        using IDisposable entry = game.Game.UnderWay.Add(silence.Task);
        game.WaitsForAnswers = false;
        double before = game.Stage.Clock.Now;
        game.Run(61);
        Assert.Equal(61, game.Stage.Clock.Now - before, 0.1);
        Assert.False(game.Game.UnderWay.IsEmpty);
    }

    private sealed class Asker : Component
    {
        private static readonly HttpClient web = new();

        public string Answer { get; private set; } = "";

        public IEnumerator Ask(string address)
        {
            Task<string> sending = web.GetStringAsync(address);
            using IDisposable entry = GameRun.Current.UnderWay.Add(sending);
            while (!sending.IsCompleted) yield return Wait.Seconds(0.1f);
            Answer = sending.Result;
        }
    }
}
