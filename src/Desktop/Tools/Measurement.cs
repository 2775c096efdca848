using System.Diagnostics;
using Orvane.Game.Galaxy;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Shared.Wire;
using Orvane.Runtime;

namespace Orvane.Desktop.Tools;

/// <summary>Times the frames of a large ship at home with a full crew and an open panel, with and without a window.</summary>
internal static class Measurement
{
    private const float Frame = 1 / 60f;
    private const int Rounds = 10, Crew = 30, LargeShip = 101;

    public static int Run()
    {
        using Window window = new("Orvane", 1280, 720, new DiskFiles(TestServer.Content), waitsForScreen: false);
        Player player = Player.AtHome(shipLevel: 10);
        List<OvMainCharacter> aboard = player.All<OvMainCharacter>();
        for (int i = aboard.Count; i < Crew; i++)
        {
            OvMainCharacter twin = OvObject.Deserialize<OvMainCharacter>(aboard[i % aboard.Count].Serialize())!;
            twin.CharacterId = 0;
            player.Save(twin);
        }
        Bench bench = player.PlayAboard();
        bench.Show("MainScene");
        bench.Click("shopButton");
        bench.Run(1);
        (double milliseconds, double bytes) = Time(3000, () => bench.Game.Tick(Frame));
        Print("frame without a window", milliseconds, "ms", 0.5);
        Print("memory taken by a quiet one", bytes, "bytes", 0);
        (milliseconds, bytes) = Time(100, () =>
        {
            bench.Game.Tick(Frame);
            window.Show(bench.Stage);
        });
        Print("frame in a window of 1280x720", milliseconds, "ms", 8);
        Print("memory taken by a quiet one", bytes, "bytes", 0);
        MeasureBattle(window);
        MeasureMap(window);
        return 0;
    }

    /// <summary>Two large ships in the thick of it, seen from nearby and from afar.</summary>
    private static void MeasureBattle(Window window)
    {
        Player player = Player.AtHome(shipLevel: 10);
        // The opponents of newcomers don't last long enough.
        player.Change<OvUser>(static user => user.PVPAttackWins = 10);
        Bench bench = player.PlayAboard();
        bench.GoToBattle();
        bench.Run(15);
        // In the game the pictures arrive behind the versus screen.
        do window.Show(bench.Stage);
        while (window.IsLoading);
        double[] times = new double[1200];
        long[] bytes = new long[times.Length];
        for (int i = 0; i < times.Length; i++)
        {
            if (i == times.Length / 2) bench.Click("changeViewButton");
            long start = Stopwatch.GetTimestamp();
            long before = GC.GetAllocatedBytesForCurrentThread();
            bench.Game.Tick(Frame);
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
            window.Show(bench.Stage);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Print("frame of a battle in that window", times.Average(), "ms", 16);
        Print("the longest of them", times.Max(), "ms", 33);
        Array.Sort(bytes);
        Print("memory taken by a quiet one", bytes[bytes.Length / 4], "bytes", 0);
    }

    /// <summary>The galaxy map for somebody who knows all of it, and the way there from home.</summary>
    private static void MeasureMap(Window window)
    {
        Bench bench = Player.Aboard(LargeShip).PlayAboard();
        bench.Show("MainScene");
        window.Show(bench.Stage);
        bench.Click("mapButton");
        double seconds = 0;
        do seconds += Math.Max(Frame, Time(1, Draw, rounds: 1).Milliseconds / 1000);
        while (bench.Stage.Find<GalaxySceneController>() is not { galaxyMapInitialized: true } || bench.IsShown("transitionBlocker"));
        Print("from home to the galaxy map", seconds, "s", 0.5);
        bench.Run(3);
        (double milliseconds, double bytes) = Time(100, Draw);
        Print("frame of the map", milliseconds, "ms", 8);
        Print("memory taken by a quiet one", bytes, "bytes", 0);

        void Draw()
        {
            bench.Game.Tick(Frame);
            window.Show(bench.Stage);
        }
    }

    /// <summary>
    /// The best of some rounds, so that neither other programs count nor what is compiled only now, and what most frames of the last
    /// one took: now and then somebody on the ship thinks of something new.
    /// </summary>
    private static (double Milliseconds, double Bytes) Time(int frames, Action frame, int rounds = Rounds)
    {
        double best = double.MaxValue;
        long[] bytes = new long[frames];
        for (int round = 0; round < rounds; round++)
        {
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < frames; i++)
            {
                long before = GC.GetAllocatedBytesForCurrentThread();
                frame();
                bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
            }
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Array.Sort(bytes);
        return (best / frames, bytes[frames / 2]);
    }

    public static void Print(string what, double value, string unit, double target) =>
        Console.WriteLine($"{what}|{value:0.###}|{target}|{unit}");
}
