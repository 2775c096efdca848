using Orvane.Headless;

namespace Orvane.Runtime.Tests;

public sealed class GameRunTests
{
    private static readonly PerRun<string> player = new(() => "nobody");

    private sealed class Greeter : Component
    {
        public string Seen { get; private set; } = "";
        protected override void Update() => Seen = player.Value;
    }

    [Fact]
    public void Two_games_on_one_thread_keep_apart()
    {
        Bench first = Benches.With();
        Bench second = Benches.With();
        first.Do(() => player.Value = "Una");
        Greeter[] greeters = [first.Stage.Create("a").Add<Greeter>(), second.Stage.Create("a").Add<Greeter>()];
        first.Run(0.05f);
        second.Run(0.05f);
        Assert.Equal(["Una", "nobody"], greeters.Select(greeter => greeter.Seen));
    }

    /// <summary>A value whose making needs so many others that the table has to grow.</summary>
    [Fact]
    public void A_value_that_makes_others_keeps_them_all()
    {
        _ = Benches.With();
        PerRun<int>[] parts = new PerRun<int>[3000];
        PerRun<int> whole = new(() =>
        {
            foreach (PerRun<int> part in parts) part.Value = 7;
            return parts.Length;
        });
        for (int i = 0; i < parts.Length; i++) parts[i] = new();
        Assert.Equal(3000, whole.Value);
        Assert.All(parts, part => Assert.Equal(7, part.Value));
    }

    [Fact]
    public void After_a_games_code_all_is_current_that_was_before()
    {
        AsyncLocal<string> entered = new();
        GameRun other = new(Benches.With().Stage.Platform) { Entering = () => entered.Value = "other" };
        GameRun mine = Benches.With().Game;
        entered.Value = "mine";
        other.Do(() => Assert.Equal((other, "other"), (GameRun.Current, entered.Value)));
        Assert.Equal((mine, "mine"), (GameRun.Current, entered.Value));
    }

    [Fact]
    public async Task A_thousand_requests_that_await_never_see_another_players_game()
    {
        GameRun[] games = Enumerable.Range(0, 10).Select(_ => Benches.With().Game).ToArray();
        Task<bool>[] requests = Enumerable.Range(0, 1000).Select(index => Task.Run(() =>
        {
            Task<bool>? request = null;
            games[index % 10].Do(() => request = Ask($"player {index % 10}"));
            return request!;
        })).ToArray();
        while (!requests.All(request => request.IsCompleted))
        {
            foreach (GameRun game in games) game.Tick(0.01f);
            await Task.Yield();
        }
        Assert.All(requests, request => Assert.True(request.Result));

        static async Task<bool> Ask(string name)
        {
            player.Value = name;
            for (int step = 0; step < 5; step++)
            {
                // Sometimes back on the main thread, sometimes on a worker.
                await Task.Run(() => { }).ConfigureAwait(step % 2 == 0);
                if (player.Value != name) return false;
            }
            return true;
        }
    }

    [Fact]
    public void An_await_in_the_game_comes_back_to_its_main_thread_in_a_frame()
    {
        Bench bench = Benches.With();
        List<string> steps = [];
        TaskCompletionSource answer = new();
        bench.Do(() => _ = Fetch());
        Assert.Equal(["asked"], steps);
        Task.Run(answer.SetResult);
        bench.Await(() => steps.Count == 2);
        Assert.Equal(["asked", $"answered on {Environment.CurrentManagedThreadId}"], steps);

        async Task Fetch()
        {
            steps.Add("asked");
            await answer.Task;
            steps.Add($"answered on {Environment.CurrentManagedThreadId}");
        }
    }
}
