using System.Diagnostics;
using System.Xml;
using Orvane.Game.Battle.Simulation;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Battle;
using Orvane.Model.Shared.Wire;

namespace Orvane.Desktop.Tools;

/// <summary>Fights battles as fast as the machine can, and prints how they went. Nobody sees them.</summary>
internal static class Fight
{
    public const string Usage = """
        tools/fight [--seed S] [--count N] [--level L]   draws two ready-made ships for each battle, and adds up whether all damage
                                                         that was given is what the report says was received
        tools/fight FILE                                 fights a stored battle again, as a server has it or one of tests/battles
        tools/fight --spread ROUNDS [--level L]          tells how the ready-made ships of a level do against each other, and whether
                                                         a weapon never fires or somebody waits long for a lift; 17 make 1020 battles
        tools/fight --orders ROUNDS [--level L]          tells how often the ships of a level win with each set of ready-made orders, and
                                                         how often without any
        tools/fight --captain ROUNDS [--level L]         tells how often the ships of a level win when a sensible player commands, and
                                                         how often when they only watch
        tools/fight --missions ROUNDS [--level L]        tells the same of all fights in missions, by captains for whom they have just
                                                         opened, and of raids; crew on foot fight on "Auto" first, then by hand
        tools/fight --strength ROUNDS [--level L] [--design ID]
                                                         tells what each room, ability and thing is worth against the level below, or
                                                         against doing without: in hulls, and in battles won without it -> with it. Then
                                                         which make no difference, lose battles, or decide too many alone; 5 rounds of one
                                                         family take seconds
        tools/fight --crew ROUNDS [--level L] [--design ID]
                                                         tells the same of everybody at their post on ships of a level, against nobody
                                                         there, and how often they use their ability; 2 rounds take a minute
        tools/fight --rarities ROUNDS [--level L]        tells how often ships of a level win when all their crew are of one rarity, in the
                                                         same trades and fully trained, and which rarity is hardly better than the one
                                                         before; 20 rounds of a level take a minute
        tools/fight --builds COUNT [--level L]           draws so many ships that captains of a level could have built, and tells how
                                                         often the best win against sensible captains; 500 take four minutes
        tools/fight --renew                              writes down anew how those of tests/battles go. Do it whenever a rule or a
                                                         table is meant to change them, and look at the difference before you commit it.
                                                         If it is the code that changes them, raise Rulebook.CodeVersion, too: players' old
                                                         battles would end another way
        """;

    /// <summary>The first frames aren't measured: until then ways are looked for and lists grow.</summary>
    private const int SteadyFrom = 1000;

    private const string Stored = "tests/battles";

    public static int Run(string[] wish)
    {
        DesignTables tables = DesignTables.Shipped;
        Fights fights = new(tables);
        // These tables are read when somebody first asks, which would be in the middle of a battle.
        _ = (tables.All<SpriteDesign>(), tables.All<OvAnimation>());
        if (wish is ["--renew"]) return Renew(fights);
        if (wish is [var file] && !file.StartsWith('-')) return Run(fights, [Read(fights, file)]);
        Dictionary<string, int> numbers = new() { ["--seed"] = 1, ["--count"] = 10, ["--level"] = 0, ["--design"] = 0 };
        foreach (string trial in Trials.All.Keys) numbers[trial] = 0;
        NumberOptions.Read(wish, Usage, numbers);
        int level = numbers["--level"];
        if (numbers["--count"] < 1 || level is < 0 or > Fights.HighestLevel || numbers.Values.Min() < 0) throw new LaunchException(Usage);
        foreach ((string option, Func<Trials, int, int> run) in Trials.All)
            if (numbers[option] > 0) return run(new(fights, tables, level, numbers["--design"]), numbers[option]);
        return Run(fights, Enumerable.Range(numbers["--seed"], numbers["--count"])
            .Select(seed => fights.Draw(seed, level == 0 ? null : level)));
    }

    private static int Run(Fights fights, IEnumerable<OvBattle> battles)
    {
        Stopwatch time = new();
        List<double> starts = [];
        long frames = 0, steadyFrames = 0, bytes = 0;
        int number = 0;
        bool isEven = true;
        foreach (OvBattle battle in battles)
        {
            long start = Stopwatch.GetTimestamp();
            BattleFrameController fight = fights.Begin(battle);
            starts.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            DamageBalance damage = new(fight);
            time.Start();
            fight.RunTo(SteadyFrom);
            long before = GC.GetAllocatedBytesForCurrentThread();
            int steady = fight.currentFrame;
            fight.RunTo(int.MaxValue);
            bytes += GC.GetAllocatedBytesForCurrentThread() - before;
            time.Stop();
            steadyFrames += fight.currentFrame - steady;
            frames += fight.EndFrame;
            Console.WriteLine($"{++number,5} {fight.EndFrame,5} {fight.Outcome,-18} {fight.attackingShipEntity!.HullPoints,6:0.##} "
                + $"{fight.defendingShipEntity!.HullPoints,6:0.##} {fight.State}  {battle.AttackingShipName} - {battle.DefendingShipName}");
            if (damage.IsEven) continue;
            isEven = false;
            Console.WriteLine($"      {damage.Given:0.##} points of damage were given, but the report says that {damage.Received:0.##} were received.");
        }
        // The first start also reads tables and compiles.
        double first = starts[0];
        starts.Sort();
        Console.WriteLine($"{frames / time.Elapsed.TotalSeconds:0} frames a second, "
            + $"{(double)bytes / Math.Max(1, steadyFrames):0} bytes a frame, "
            + $"{starts[starts.Count / 2]:0} ms for a start, {first:0} ms for the first");
        return isEven ? 0 : 1;
    }

    private static int Renew(Fights fights)
    {
        foreach (StoredBattle battle in StoredBattle.In(Stored))
            Console.WriteLine($"{battle.Name,-20} {(battle.Renew(fights) ? "goes another way now" : "goes as before")}: "
                + $"{battle.Course[^1]}");
        return 0;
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
}
