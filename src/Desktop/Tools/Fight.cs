using System.Diagnostics;
using System.Xml;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Battle;
using Orvane.Model.Shared.Enums;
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
        tools/fight --strength ROUNDS [--design ID]      tells what each room, ability and thing is worth against the level below, or
                                                         against doing without, and which of them make no difference; 5 rounds of one
                                                         family take seconds
        tools/fight --crew ROUNDS [--level L] [--design ID]
                                                         tells what everybody is worth at their post on ships of a level, at crew levels
                                                         1, 12 and 40, against nobody there
        tools/fight --renew                              writes down anew how those of tests/battles go. Do it whenever a rule or a
                                                         table is meant to change them, and look at the difference before you commit it
        """;

    /// <summary>The first frames aren't measured: until then ways are looked for and lists grow.</summary>
    private const int SteadyFrom = 1000;

    private const string Stored = "tests/battles";

    private const int HighestLevel = 10;

    /// <summary>Ships of this level have all kinds of stations.</summary>
    private const int UsualLevel = 6;

    private static readonly int[] crewLevels = [1, 12, 40];

    /// <summary>They are over in no time.</summary>
    private const int FightsOnFoot = 20;

    public static int Run(string[] wish)
    {
        DesignTables tables = new(Path.Combine(AppContext.BaseDirectory, "content", "designs"));
        Fights fights = new(tables);
        // These tables are read when somebody first asks, which would be in the middle of a battle.
        _ = (tables.All<SpriteDesign>(), tables.All<OvAnimation>());
        if (wish is ["--renew"]) return Renew(fights);
        if (wish is [var file] && !file.StartsWith('-')) return Run(fights, [Read(fights, file)]);
        Dictionary<string, int> numbers = NumberOptions.Read(wish, Usage,
            new()
            {
                ["--seed"] = 1, ["--count"] = 10, ["--level"] = 0,
                ["--spread"] = 0, ["--orders"] = 0, ["--captain"] = 0, ["--missions"] = 0, ["--strength"] = 0, ["--design"] = 0,
                ["--crew"] = 0,
            });
        int level = numbers["--level"], rounds = numbers["--spread"], trials = numbers["--orders"], matches = numbers["--captain"];
        int visits = numbers["--missions"];
        if (numbers["--count"] < 1 || level is < 0 or > HighestLevel || numbers.Values.Min() < 0)
            throw new LaunchException(Usage);
        IEnumerable<int> levels = level == 0 ? Enumerable.Range(1, HighestLevel) : [level];
        if (rounds > 0) return Compare(fights, rounds, levels);
        if (matches > 0) return Command(levels.Select(each => (each, new CaptainTrial(fights, each, matches))));
        if (numbers["--strength"] > 0) return Weigh(fights, tables, numbers["--strength"], numbers["--design"]);
        if (numbers["--crew"] > 0)
            return Weigh(new CrewTrial(fights, tables, level == 0 ? UsualLevel : level, numbers["--crew"]), numbers["--design"]);
        if (visits > 0) return Visit(fights, tables, visits, levels);
        if (trials > 0) return Try(levels.Select(each => (each, new OrderTrial(fights, tables, each, trials))));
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
            Console.WriteLine($"{++number,5} {fight.EndFrame,5} {fight.Outcome,-18} {HullOf(fight.attackingShipEntity!),6:0.##} "
                + $"{HullOf(fight.defendingShipEntity!),6:0.##} {fight.State}  {battle.AttackingShipName} - {battle.DefendingShipName}");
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

    /// <summary>Answers 1 when something is wrong with one of the ships.</summary>
    private static int Compare(Fights fights, int rounds, IEnumerable<int> levels)
    {
        List<string> faults = [];
        int battles = 0;
        foreach (int level in levels)
        {
            Spread spread = new(fights, level, rounds);
            Console.WriteLine($"Level {level}: {spread.MedianFrames / 40.0:0} seconds, {spread.Draws:0%} draws");
            foreach (ReadyShip ship in spread.Ships)
            {
                IEnumerable<string> wins = spread.Ships.Where(other => other != ship)
                    .Select(other => $"{spread.Wins(ship, other),4:0%} {other.ShipName}");
                Console.WriteLine($"{spread.Wins(ship),8:0%}  {ship.ShipName,-20} {string.Join("  ", wins)}");
            }
            battles += spread.Battles;
            faults.AddRange(spread.Uneven.Select(ship => $"{ship.ShipName} wins {spread.Wins(ship):0%} on level {level}."));
            faults.AddRange(spread.SilentWeapons.Select(static weapon => $"This weapon had power and never fired: {weapon}."));
            if (spread.LongestWait >= Spread.LongWait)
                faults.Add($"On level {level} somebody waited {spread.LongestWait} seconds for a lift.");
        }
        Console.WriteLine($"{battles} battles, {faults.Count} faults");
        foreach (string fault in faults) Console.WriteLine(fault);
        return faults.Count == 0 ? 0 : 1;
    }

    private static int Try(IEnumerable<(int Level, OrderTrial Trial)> trials)
    {
        foreach ((int level, OrderTrial trial) in trials)
        {
            Console.WriteLine($"Level {level}: without orders, with them");
            foreach (IGrouping<RoomType?, ItemDesign> books in trial.Offers)
            {
                double without = trial.Wins(null, books.Key);
                foreach (ItemDesign book in books)
                    Console.WriteLine($"{without,8:0%} {trial.Wins(book, books.Key),5:0%}  "
                        + $"{books.Key?.ToString() ?? "Crew",-12} {book.ItemDesignName}");
            }
        }
        return 0;
    }

    /// <summary>Answers 1 when something makes no difference.</summary>
    private static int Weigh(Fights fights, DesignTables tables, int rounds, int design)
    {
        StrengthTrial trial = new(fights, tables);
        List<string> idle = [];
        foreach (Strength tried in Strength.All(tables).Where(tried => design == 0 || tried.Family == design || tried.Id == design))
        {
            StrengthTrial.Worth worth = trial.Measure(tried, rounds);
            if (worth.Fights == 0) continue;
            Console.WriteLine($"{worth.Changed,5} of {worth.Fights,-5} {worth.Gain,6:+0.00;-0.00} ±{worth.Doubt:0.00}  {tried.Title}");
            if (worth.Changed == 0) idle.Add(tried.Title);
        }
        foreach (string title in idle) Console.WriteLine($"Makes no difference: {title}");
        return idle.Count == 0 ? 0 : 1;
    }

    /// <summary>Answers 1 when somebody is worth no more than an empty chair.</summary>
    private static int Weigh(CrewTrial trial, int design)
    {
        List<string> idle = [];
        Console.WriteLine($"{string.Join("", crewLevels.Select(static level => $"{"Lv." + level,13}"))} ability used");
        foreach (CharacterDesign person in trial.People.Where(person => design == 0 || person.CharacterDesignId == design))
        {
            CrewTrial.Worth[] worth = [.. crewLevels.Select(level => trial.Measure(person, level))];
            Console.WriteLine($"{string.Join("", worth.Select(static at => $"{at.Gain,7:+0.00;-0.00} ±{at.Doubt:0.00}"))} "
                + $"{worth[^1].Used,6:0%}  {person.Trade,-8} {person.Rarity,-10} {person.CharacterDesignName}");
            if (worth[^1].Gain <= 0) idle.Add(person.CharacterDesignName);
        }
        foreach (string name in idle) Console.WriteLine($"No better than nobody: {name}");
        return idle.Count == 0 ? 0 : 1;
    }

    private static int Visit(Fights fights, DesignTables tables, int rounds, IEnumerable<int> levels)
    {
        ILookup<int, MissionFight> waiting = MissionFight.All(tables).ToLookup(static fight => fight.Level);
        IEnumerable<int> starbases = tables.All<Fleet>().Select(static fleet => fleet.ShipId).Where(static ship => ship != 0);
        foreach (int level in levels)
        {
            ILookup<int, string> places = waiting[level].Where(static fight => fight.Step.ShipId != 0)
                .ToLookup(static fight => fight.Step.ShipId, static fight => fight.Title);
            ReadyShip[] ships = [.. places.Select(static place => place.Key).Concat(starbases).Select(id => tables.Find<ReadyShip>(id)!)];
            CaptainTrial trial = new(fights, level, rounds, ships);
            Console.WriteLine($"Level {level}: without commands, with them");
            foreach (ReadyShip ship in ships)
                Console.WriteLine($"{Tell(trial.Wins(enemy: ship))}  {ship.ShipName,-20} "
                    + string.Join(", ", places[ship.ShipId].DefaultIfEmpty("Raid")));
            GroundTrial crews = new(fights, tables, level);
            foreach (MissionFight fight in waiting[level].Where(static fight => fight.IsOnFoot))
                Console.WriteLine($"{Tell(crews.Wins(fight.Step.EventXmlString, FightsOnFoot * rounds))}  {"On foot",-20} {fight.Title}");
        }
        return 0;
    }

    private static int Command(IEnumerable<(int Level, CaptainTrial Trial)> trials)
    {
        foreach ((int level, CaptainTrial trial) in trials)
        {
            Console.WriteLine($"Level {level}: without commands, with them");
            Console.WriteLine($"{Tell(trial.Wins())}  All");
            foreach (ReadyShip ship in trial.Ships)
            {
                IEnumerable<string> fights = trial.Ships.Where(other => other != ship)
                    .Select(other => $"{Tell(trial.Wins(ship, other))} {other.ShipName,-20}");
                Console.WriteLine($"{Tell(trial.Wins(ship))}  {ship.ShipName,-20} {string.Join("  ", fights)}");
            }
        }
        return 0;
    }

    private static string Tell((double Watching, double Commanding) wins) => $"{wins.Watching,8:0%} {wins.Commanding,5:0%}";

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

    private static double HullOf(ShipBattleEntity ship) => Math.Max(0, ship.Hp) / 100;
}
