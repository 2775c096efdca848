using System.Diagnostics;
using System.Xml.Linq;
using Orvane.Headless;
using Orvane.Model.Records.Account;

namespace Orvane.Desktop.Tools;

/// <summary>Times the server while a hundred players play at once, and what one of them notices of the others.</summary>
internal static class Crowd
{
    private const int Players = 100, Strangers = 5000;
    private static readonly TimeSpan time = TimeSpan.FromSeconds(4), pause = TimeSpan.FromSeconds(1);

    /// <summary>What the game asks while somebody plays. The number is another player's.</summary>
    private static readonly (string Path, Func<int, (string, object)[]> Values)[] visit =
    [
        ("/UserService/HeartBeat4", static _ => []),
        ("/RoomService/CollectAllResources", static _ => [("itemType", "None"), ("collectDate", "2026-03-03T12:00:00")]),
        ("/UserService/ConvertRidudivToItem", static _ => [("itemDesignId", 3), ("itemQuantity", 1)]),
        ("/ShipService/InspectShip2", static other => [("userId", other)]),
        ("/LadderService/ListUsersByRanking", static _ => [("from", 1), ("to", 20)]),
        ("/UserService/ListFriends", static _ => []),
    ];

    public static int Run()
    {
        using RestartingServer server = new(isQuick: true);
        Player[] players = [.. Enumerable.Range(0, Players).Select(_ => Player.AtHome(server: server))];
        foreach (Player player in players) player.Change<OvUser>(static user => user.Credits = 100_000);
        Play(players[..1], TimeSpan.Zero);
        double[] alone = Play(players[..1], TimeSpan.Zero);
        Measurement.Print("answer for the only player", Median(alone), "ms", 5);
        server.Running.Do(static world =>
        {
            for (int i = 0; i < Strangers; i++) world.Welcome(new OvUser { Name = $"Stranger {i}", Trophy = i, ShipDesignId = 101 });
            return true;
        }).Wait();
        Play(players[..1], TimeSpan.Zero);
        Measurement.Print($"the same with {Strangers} accounts", Median(Play(players[..1], TimeSpan.Zero)), "ms", 5);
        Measurement.Print("the same beside 99 who play", Median(Play(players, pause)), "ms", 10);
        Measurement.Print("each of 100 who never rest", time.TotalMilliseconds / Play(players, TimeSpan.Zero).Length, "ms", 1.27);
        return 0;
    }

    /// <summary>How long each answer took, in milliseconds.</summary>
    /// <param name="more">What they ask besides.</param>
    public static double[] Play(Player[] players, TimeSpan pause, params string[] more)
    {
        (string Path, Func<int, (string, object)[]> Values)[] asked =
            [.. visit, .. more.Select(static path => (path, (Func<int, (string, object)[]>)(static _ => [])))];
        long start = Stopwatch.GetTimestamp();
        return [.. players.Select((player, place) => Task.Factory.StartNew(() =>
        {
            List<double> waits = [];
            // They don't all begin at once.
            Thread.Sleep(pause * place / players.Length);
            for (int step = place; Stopwatch.GetElapsedTime(start) < time; step++)
            {
                (string path, Func<int, (string, object)[]> values) = asked[step % asked.Length];
                long begin = Stopwatch.GetTimestamp();
                XElement reply = player.Ask(path, values(players[(place + step) % players.Length].Id));
                waits.Add(Stopwatch.GetElapsedTime(begin).TotalMilliseconds);
                if (reply.Refusal() is { } refusal) throw new InvalidOperationException($"{path}: {refusal}");
                Thread.Sleep(pause);
            }
            return waits;
        }, TaskCreationOptions.LongRunning)).ToArray().SelectMany(waits => waits.Result)];
    }

    public static double Median(double[] waits) => waits.Order().ElementAt(waits.Length / 2);
}
