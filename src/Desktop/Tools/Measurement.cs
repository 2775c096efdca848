using System.Diagnostics;
using Orvane.Game.Engine.Media;
using Orvane.Game.Galaxy;
using Orvane.Headless;
using Orvane.Model.Records.Crew;
using Orvane.Model.Shared.Wire;
using Orvane.Runtime;

namespace Orvane.Desktop.Tools;

/// <summary>
/// Times frames: of a large ship at home with a full crew, of a battle and of the map. They are compared to frames of an empty window
/// in the same moment, which take 0.3 ms on the machine that the limits come from: so they hold on others, and while those do more.
/// </summary>
internal static class Measurement
{
    private const float Frame = 1 / 60f;
    private const int Rounds = 10, Crew = 30, LargeShip = 101;
    private const string Windows = "empty windows";

    public static int Run()
    {
        using Window window = new("Orvane", 1280, 720, TestServer.Shipped, isSeen: false);
        Player player = Player.AtHome(shipLevel: 10);
        List<OvMainCharacter> aboard = player.All<OvMainCharacter>();
        for (int i = aboard.Count; i < Crew; i++)
        {
            OvMainCharacter twin = OvObject.Deserialize<OvMainCharacter>(aboard[i % aboard.Count].Serialize())!;
            twin.CharacterId = 0;
            player.Save(twin);
        }
        Bench bench = Play(player);
        bench.Show("MainScene");
        Compare(window, "frame without a window", 0.9, 3000, () => bench.Game.Tick(Frame));
        Compare(window, "frame at home", 18, 100, Draw);
        bench.Click("shopButton");
        bench.Run(1);
        Compare(window, "frame with an open panel", 18, 100, Draw);
        MeasureBattle(window);
        MeasureMap(window);
        return 0;

        void Draw()
        {
            bench.Game.Tick(Frame);
            window.Show(bench.Stage);
        }
    }

    /// <summary>A game without sounds: the tools keep a log of them, which would count as memory that the game takes.</summary>
    private static Bench Play(Player player)
    {
        Bench bench = player.PlayAboard();
        bench.Do(static () => SoundManager.Instance.SoundVolume = 0);
        return bench;
    }

    /// <summary>Two large ships in the thick of it, seen from nearby and from afar.</summary>
    private static void MeasureBattle(Window window)
    {
        Bench bench = Play(Player.AtHome(shipLevel: 10));
        // The server would choose another opponent each time. Asked within the game, what the drawing looks up stays in there.
        bench.GoToBattle(bench.Ask(static () => new Fights(LocalServer.DesignTables.Shipped).Draw(seed: 1, Fights.HighestLevel)));
        bench.Run(15);
        // In the game the pictures arrive behind the versus screen.
        do window.Show(bench.Stage);
        while (window.IsLoading);
        double[] times = new double[1200];
        double[] empty = new double[times.Length];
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
            empty[i] = TimeEmpty(window, 1);
        }
        Print("frame of a battle", times.Average() / empty.Average(), Windows, 20);
        Print("the longest of them", times.Max() / empty.Average(), Windows, 90);
        Array.Sort(bytes);
        Print("memory taken by a quiet one", bytes[bytes.Length / 4], "bytes", 0);
    }

    /// <summary>The galaxy map for somebody who knows all of it, and the way there from home.</summary>
    private static void MeasureMap(Window window)
    {
        Bench bench = Play(Player.Aboard(LargeShip));
        bench.Show("MainScene");
        window.Show(bench.Stage);
        bench.Click("mapButton");
        long left = Stopwatch.GetTimestamp();
        do
        {
            long start = Stopwatch.GetTimestamp();
            Draw();
            // Pictures are read meanwhile, so the frames come as they do in the game.
            if (TimeSpan.FromSeconds(Frame) - Stopwatch.GetElapsedTime(start) is { Ticks: > 0 } rest) Thread.Sleep(rest);
        }
        while (bench.Stage.Find<GalaxySceneController>() is not { galaxyMapInitialized: true } || bench.IsShown("transitionBlocker"));
        Print("from home to the galaxy map", Stopwatch.GetElapsedTime(left).TotalSeconds, "s", 0.5);
        bench.Run(3);
        Compare(window, "frame of the map", 18, 100, Draw);

        void Draw()
        {
            bench.Game.Tick(Frame);
            window.Show(bench.Stage);
        }
    }

    /// <summary>
    /// The best of some rounds, so that neither other programs count nor what is compiled only now. Prints also what the frames of the
    /// last one took from the heap.
    /// </summary>
    private static void Compare(Window window, string what, double target, int frames, Action frame)
    {
        double best = double.MaxValue, empty = double.MaxValue;
        long[] bytes = new long[frames];
        for (int round = 0; round < Rounds; round++)
        {
            empty = Math.Min(empty, TimeEmpty(window, frames / Rounds));
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < frames; i++)
            {
                long before = GC.GetAllocatedBytesForCurrentThread();
                frame();
                // A picture that drifts into sight is read once.
                bytes[i] = window.IsLoading ? 0 : GC.GetAllocatedBytesForCurrentThread() - before;
            }
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames);
        }
        Print(what, best / empty, Windows, target);
        Array.Sort(bytes);
        Print("memory taken by most", bytes[frames * 4 / 5], "bytes", 0);
        Print("memory taken on average", bytes.Average(), "bytes", 0);
    }

    /// <summary>Milliseconds for a frame in which nothing is drawn.</summary>
    private static double TimeEmpty(Window window, int frames)
    {
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < frames; i++) window.ShowNothing();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames;
    }

    public static void Print(string what, double value, string unit, double target) =>
        Console.WriteLine($"{what}|{value:0.###}|{target}|{unit}");
}
