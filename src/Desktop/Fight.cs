using System.Diagnostics;
using System.Globalization;
using System.Xml;
using Orvane.Game.Battle.Simulation;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Battle;
using Orvane.Model.Shared.Wire;

namespace Orvane.Desktop;

/// <summary>Fights battles as fast as the machine can, and prints how they went. Nobody sees them.</summary>
internal static class Fight
{
    public const string Usage = """
        tools/fight [--seed S] [--count N] [--level L]   draws two ready-made ships for each battle
        tools/fight FILE                                 fights a stored battle again, as a server has it or one of tests/battles
        tools/fight --spread ROUNDS [--level L]          tells how the ready-made ships of a level do against each other
        tools/fight --renew                              writes down anew how those of tests/battles go. Do it whenever a rule or a
                                                         table is meant to change them, and look at the difference before you commit it
        """;

    /// <summary>The first frames aren't measured: until then ways are looked for and lists grow.</summary>
    private const int SteadyFrom = 1000;

    private const string Stored = "tests/battles";

    private const int HighestLevel = 10;

    public static int Run(string[] wish)
    {
        DesignTables tables = new(Path.Combine(AppContext.BaseDirectory, "content", "designs"));
        Fights fights = new(tables);
        // These tables are read when somebody first asks, which would be in the middle of a battle.
        _ = (tables.All<SpriteDesign>(), tables.All<OvAnimation>());
        if (wish is ["--renew"]) return Renew(fights);
        if (wish is ["--spread", ..]) return Compare(fights, wish);
        Stopwatch time = new();
        List<double> starts = [];
        long frames = 0, steadyFrames = 0, bytes = 0;
        int number = 0;
        foreach (OvBattle battle in Battles(fights, wish))
        {
            long start = Stopwatch.GetTimestamp();
            BattleFrameController fight = fights.Begin(battle);
            starts.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            time.Start();
            fight.RunTo(SteadyFrom);
            long before = GC.GetAllocatedBytesForCurrentThread();
            int steady = fight.currentFrame;
            fight.RunTo(int.MaxValue);
            bytes += GC.GetAllocatedBytesForCurrentThread() - before;
            time.Stop();
            steadyFrames += fight.currentFrame - steady;
            frames += fight.EndFrame;
            Print($"{++number,5} {fight.EndFrame,5} {fight.Outcome,-18} {HullOf(fight.attackingShipEntity!),6:0.##} {HullOf(fight.defendingShipEntity!),6:0.##} {fight.State}  {battle.AttackingShipName} - {battle.DefendingShipName}");
        }
        // The first start also reads tables and compiles.
        double first = starts[0];
        starts.Sort();
        Print($"{frames / time.Elapsed.TotalSeconds:0} frames a second, {(double)bytes / Math.Max(1, steadyFrames):0} bytes a frame, {starts[starts.Count / 2]:0} ms for a start, {first:0} ms for the first");
        return 0;
    }

    private static int Renew(Fights fights)
    {
        foreach (StoredBattle battle in StoredBattle.In(Stored))
            Print($"{battle.Name,-20} {(battle.Renew(fights) ? "goes another way now" : "goes as before")}: {battle.Course[^1]}");
        return 0;
    }

    private static int Compare(Fights fights, string[] wish)
    {
        (int rounds, int? only) = wish switch
        {
            [_, var count] when int.TryParse(count, CultureInfo.InvariantCulture, out int number) => (number, (int?)null),
            [_, var count, "--level", var level] when int.TryParse(count, CultureInfo.InvariantCulture, out int number)
                && int.TryParse(level, CultureInfo.InvariantCulture, out int wanted) => (number, wanted),
            _ => throw new LaunchException(Usage),
        };
        if (rounds < 1 || only is < 1 or > HighestLevel) throw new LaunchException(Usage);
        for (int level = only ?? 1; level <= (only ?? HighestLevel); level++)
        {
            Spread spread = new(fights, level, rounds);
            Print($"Level {level}: {spread.MedianFrames / 40.0:0} seconds, {spread.Draws:0%} draws");
            foreach (ReadyShip ship in spread.Ships)
                Print($"{spread.Wins(ship),8:0%}  {ship.ShipName,-20} {string.Join("  ", spread.Ships.Where(other => other != ship).Select(other => string.Create(CultureInfo.InvariantCulture, $"{spread.Wins(ship, other),4:0%} {other.ShipName}")))}");
        }
        return 0;
    }

    private static IEnumerable<OvBattle> Battles(Fights fights, string[] wish)
    {
        if (wish is [var file] && !file.StartsWith('-')) return [Read(fights, file)];
        int seed = 1, count = 10;
        int? level = null;
        for (int i = 0; i < wish.Length; i += 2)
        {
            if (i + 1 >= wish.Length || !int.TryParse(wish[i + 1], CultureInfo.InvariantCulture, out int value))
                throw new LaunchException(Usage);
            switch (wish[i])
            {
                case "--seed": seed = value; break;
                case "--count": count = value; break;
                case "--level": level = value; break;
                default: throw new LaunchException(Usage);
            }
        }
        if (count < 1 || level is < 1 or > HighestLevel) throw new LaunchException(Usage);
        return Enumerable.Range(0, count).Select(number => fights.Draw(seed + number, level));
    }

    private static OvBattle Read(Fights fights, string file)
    {
        try
        {
            StoredBattle stored = new(file);
            return stored.HasShips ? stored.Record(fights) : OvBattle.Deserialize<OvBattle>(File.ReadAllText(file))!;
        }
        catch (Exception error) when (error is IOException or XmlException or WireException)
        {
            throw new LaunchException($"{file} holds no battle. {error.Message}");
        }
    }

    private static double HullOf(Orvane.Game.Battle.Ship.ShipBattleEntity ship) => Math.Max(0, ship.Hp) / 100;

    private static void Print(FormattableString line) => Console.WriteLine(line.ToString(CultureInfo.InvariantCulture));
}
