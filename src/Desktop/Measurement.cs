using System.Diagnostics;
using Orvane.Headless;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>Times the frames of the player's home with a panel open, with and without a window.</summary>
internal static class Measurement
{
    private const float Frame = 1 / 60f;
    private const int Rounds = 10;

    public static int Run()
    {
        using Window window = new("Orvane", 1280, 720, new DiskFiles(TestServer.Content), waitsForScreen: false);
        Bench bench = Player.AtHome(shipLevel: 3).Play();
        bench.Show("MainScene");
        bench.Open("ShipPanel");
        (double milliseconds, double bytes) = Time(3000, () => bench.Game.Tick(Frame));
        Print("frame without a window", milliseconds, "ms", 0.5);
        Print("memory taken by it", bytes, "bytes", 0);
        (milliseconds, bytes) = Time(100, () =>
        {
            bench.Game.Tick(Frame);
            window.Show(bench.Stage);
        });
        Print("frame in a window of 1280x720", milliseconds, "ms", 8);
        Print("memory taken by it", bytes, "bytes", 0);
        return 0;
    }

    /// <summary>
    /// The best of some rounds, so that neither other programs count nor what is compiled only now, and the memory of the
    /// last one.
    /// </summary>
    private static (double Milliseconds, double Bytes) Time(int frames, Action frame)
    {
        double best = double.MaxValue;
        long bytes = 0;
        for (int round = 0; round < Rounds; round++)
        {
            bytes = GC.GetAllocatedBytesForCurrentThread();
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < frames; i++) frame();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        }
        return (best / frames, bytes / (double)frames);
    }

    private static void Print(string what, double value, string unit, double target) =>
        Console.WriteLine($"{what}|{value:0.###}|{target}|{unit}");
}
