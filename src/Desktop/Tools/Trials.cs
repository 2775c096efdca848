/*
 * Measures by repeated battles how much ships, builds, orders, things, crews and commands matter,
 * and prints a table for each question. The dictionary All leads from an option to one private
 * method, which gets the number of rounds, or of builds. Each of them hands the fighting to a
 * trial class, prints its shares of wins and, where it judges, gathers faults as lines of text.
 * Those that judge end with 1 if there is any fault, while Try, Visit and Command only show
 * numbers and answer 0. The level and the design chosen for the whole object narrow what is tried.
 */
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Desktop.Tools;

/// <summary>
/// Fights the same battles again and again, to tell what ships, commands, orders, things and people are worth. Each trial takes its number
/// of rounds, and answers 1 when it has found a fault.
/// </summary>
/// <param name="chosenLevel">0 for all.</param>
/// <param name="design">The one thing or person that is meant; 0 for all.</param>
internal sealed class Trials(Fights fights, DesignTables tables, int chosenLevel, int design)
{
    /// <summary>Ships of this level have all kinds of stations.</summary>
    private const int UsualLevel = 6;

    /// <summary>Among so many, chance alone finds a fault with some. Whatever seems to have one fights so much longer.</summary>
    private const int RoundsInDoubt = 4;

    /// <summary>They are over in no time.</summary>
    private const int FightsOnFoot = 20;

    /// <summary>What a crew of the next rarity wins more, at least.</summary>
    private const double LeastStep = 0.04;

    /// <summary>By the options that ask for them.</summary>
    public static readonly IReadOnlyDictionary<string, Func<Trials, int, int>> All = new Dictionary<string, Func<Trials, int, int>>
    {
        ["--spread"] = static (trials, rounds) => trials.Compare(rounds),
        ["--captain"] = static (trials, rounds) => trials.Command(rounds),
        ["--strength"] = static (trials, rounds) => trials.WeighThings(rounds),
        ["--crew"] = static (trials, rounds) => trials.WeighCrew(rounds),
        ["--rarities"] = static (trials, rounds) => trials.WeighRarities(rounds),
        ["--missions"] = static (trials, rounds) => trials.Visit(rounds),
        ["--builds"] = static (trials, count) => trials.Build(count),
        ["--orders"] = static (trials, rounds) => trials.Try(rounds),
    };

    /// <summary>
    /// With 0 these are the levels from 1 to Fights.HighestLevel, with 4 it is 4 alone.
    /// </summary>
    private IEnumerable<int> Levels => chosenLevel == 0 ? Enumerable.Range(1, Fights.HighestLevel) : [chosenLevel];

    /// <summary>Answers 1 when something is wrong with one of the ships.</summary>
    private int Compare(int rounds)
    {
        List<string> faults = [];
        int battles = 0;
        foreach (int level in Levels)
        {
            // The spread holds the results of one level; the table and the faults below are both
            // read from it.
            Spread spread = new(fights, level, rounds);
            // The cast makes this a division of fractions; rounding to whole seconds is left to
            // the printing.
            double seconds = spread.MedianFrames / (double)BattleMath.FramesPerSecond;
            Console.WriteLine($"Level {level}: {seconds:0} seconds, {spread.Draws:0%} draws");
            foreach (ReadyShip ship in spread.Ships)
            {
                // A ship isn't set against itself. The query runs only when string.Join asks for
                // its lines.
                IEnumerable<string> wins = spread.Ships.Where(other => other != ship)
                    .Select(other => $"{spread.Wins(ship, other),4:0%} {other.ShipName}");
                // First comes the ship's share of wins against all, then its share against each
                // other ship.
                Console.WriteLine($"{spread.Wins(ship),8:0%}  {ship.ShipName,-20} {string.Join("  ", wins)}");
            }
            battles += spread.Battles;
            faults.AddRange(spread.Uneven.Select(ship => $"{ship.ShipName} wins {spread.Wins(ship):0%} on level {level}."));
            faults.AddRange(spread.SilentWeapons.Select(static weapon => $"This weapon had power and never fired: {weapon}."));
            // A wait of exactly Spread.LongWait already counts as a fault.
            if (spread.LongestWait >= Spread.LongWait)
                faults.Add($"On level {level} somebody waited {spread.LongestWait} seconds for a lift.");
        }
        // Battles and faults are summed over all the levels, so this comes after the loop.
        Console.WriteLine($"{battles} battles, {faults.Count} faults");
        foreach (string fault in faults) Console.WriteLine(fault);
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>Answers 1 when chance has built a ship that wins too much.</summary>
    private int Build(int count)
    {
        List<string> faults = [];
        foreach (int level in Levels)
        {
            // The code below counts on at least one build here, with the strongest in front.
            BuildTrial.Result[] best = [.. new BuildTrial(fights, tables, level).Best(count)];
            Console.WriteLine($"Level {level}: the best of {count}");
            foreach (BuildTrial.Result build in best)
                Console.WriteLine($"{build.Wins,8:0%} ±{build.Doubt:0%}  {build.Ship.ShipName,-26} {build.Describe(tables)}");
            // Only the first build is judged. The others are printed for comparison, so a level
            // adds one fault at most.
            if (best[0].IsTooGood) faults.Add($"Wins {best[0].Wins:0%} on level {level}: {best[0].Ship.ShipName}");
        }
        return Tell(faults);
    }

    /// <summary>
    /// Prints what each order book is worth beside the same fights without it. It judges nothing,
    /// so it finds no faults.
    /// </summary>
    private int Try(int rounds)
    {
        foreach (int level in Levels)
        {
            OrderTrial trial = new(fights, tables, level, rounds);
            Console.WriteLine($"Level {level}: without orders, with them");
            // Books are grouped by the type of room they are for. A group without a type is
            // printed as "Crew".
            foreach (IGrouping<RoomType?, ItemDesign> books in trial.Offers)
            {
                // Fighting without a book is measured once for the group, and stands beside each
                // of its books as the same baseline.
                double without = trial.Wins(null, books.Key);
                foreach (ItemDesign book in books)
                    Console.WriteLine($"{without,8:0%} {trial.Wins(book, books.Key),5:0%}  "
                        + $"{books.Key?.ToString() ?? "Crew",-12} {book.ItemDesignName}");
            }
        }
        return 0;
    }

    /// <summary>Answers 1 when something makes no difference, or too much of one, or loses battles.</summary>
    private int WeighThings(int rounds)
    {
        StrengthTrial trial = new(fights);
        List<string> faults = [];
        // Most captains differ only in their looks.
        foreach (Strength each in Strength.All(tables).Where(IsMeant).DistinctBy(static tried => tried.Title))
        {
            // The copy made by "with" carries the chosen level; without one, the strength keeps
            // the level it came with.
            Strength tried = chosenLevel == 0 ? each : each with { Level = chosenLevel };
            StrengthTrial.Worth worth = trial.Measure(tried, rounds);
            // Nothing is said of what had no fights. What changed none is passed over only if a
            // level was chosen and it isn't aboard there; with level 0 IsAboard answers true, and
            // it is reported below.
            if (worth.Fights == 0 || (worth.Changed == 0 && !IsAboard(tried))) continue;
            // A suspicion is checked with four times the rounds, 400 in place of 100. The second
            // result replaces the first, so only it is printed and judged.
            if (worth.IsFault) worth = trial.Measure(tried, RoundsInDoubt * rounds);
            Console.WriteLine($"{worth.Changed,5} of {worth.Fights,-5} {worth.Gain,6:+0.00;-0.00} ±{worth.Doubt:0.00}  {worth.Odds}  "
                + tried.Title);
            // One thing can bring several faults: this one, and those that Judge finds in its
            // odds.
            if (worth.Changed == 0) faults.Add($"Makes no difference: {tried.Title}");
            faults.AddRange(Judge(worth.Odds, tried.Title));
        }
        return Tell(faults);

        // The design may be a family or a single id. Rows of RoomDesigns must have the chosen
        // level themselves, the rest are lifted to it above: with level 4 a room of level 3 is
        // left out, but an item of level 3 is tried as one of level 4.
        bool IsMeant(Strength tried) => (design == 0 || tried.Family == design || tried.Id == design)
            && (chosenLevel == 0 || tried.Level == chosenLevel || tried.Table != "RoomDesigns");

        // Before there are boarders, much is of no use, and no captain has it.
        bool IsAboard(Strength tried) => chosenLevel == 0 || trial.IsAboard(tried, chosenLevel);
    }

    /// <summary>Answers 1 when somebody loses battles, decides them alone, or hardly uses their ability.</summary>
    private int WeighCrew(int rounds)
    {
        // This trial doesn't go through the levels: 0 means level 6 here, and not all.
        int level = chosenLevel == 0 ? UsualLevel : chosenLevel;
        // Both trials have the same level, and differ only in their rounds. The longer one is
        // asked only about people who seem to have a fault.
        CrewTrial trial = new(fights, tables, level, rounds), longer = new(fights, tables, level, RoundsInDoubt * rounds);
        List<string> faults = [];
        foreach (CharacterDesign person in trial.People.Where(person => design == 0 || person.CharacterDesignId == design))
        {
            // Somebody for whom there is no measurement is left out without a line.
            if (trial.Measure(person) is not { } worth) continue;
            // Whoever could be measured in the short trial is expected to be measurable in the
            // long one, hence the "!".
            if (worth.IsFault) worth = longer.Measure(person)!.Value;
            string name = person.CharacterDesignName;
            Console.WriteLine($"{worth.Gain,6:+0.00;-0.00} ±{worth.Doubt:0.00}  {worth.Odds}  uses it in {worth.Used,4:0%}  "
                + $"{person.Trade,-8} {person.Rarity,-10} {person.SpecialAbilityType,-32} {name}");
            faults.AddRange(Judge(worth.Odds, name));
            // Seldom using the ability is a fault of its own, even if the odds are in order.
            if (worth.IsSeldomUsed) faults.Add($"Uses the ability in {worth.Used:0%} of the battles: {name}");
        }
        return Tell(faults);
    }

    /// <summary>Answers 1 when a crew of the next rarity isn't felt.</summary>
    private int WeighRarities(int rounds)
    {
        List<string> faults = [];
        foreach (int level in Levels)
        {
            RarityTrial trial = new(fights, tables, level, rounds);
            Console.WriteLine($"Level {level}: battles won by a crew of one rarity, and against the one before");
            // Starts anew on each level, so that rarities are compared only within one.
            bool[]? before = null;
            foreach (Rarity rarity in trial.Rarities)
            {
                // One entry for each battle, true when it was won.
                bool[] wins = trial.Fight(rarity);
                // Battles are paired by their place in the arrays, so Fight has to keep their
                // order the same for all rarities. The first rarity is paired with itself, which
                // shows a difference of 0.
                Odds odds = new([.. wins.Zip(before ?? wins, static (with, without) => new Odds.Pair(with, without))]);
                // This is the standard error of a share: half of 400 battles won gives the root of
                // 0.25 / 400, which is 0.025 or 2.5%.
                double doubt = Math.Sqrt(odds.With * (1 - odds.With) / wins.Length);
                Console.WriteLine($"{odds.With,8:0.0%} ±{doubt:0.0%}  {odds.With - odds.Without,6:+0.0%;-0.0%} ±{odds.Doubt:0.0%}  {rarity}");
                // The first rarity has nothing before it and isn't judged. A step from 50% to 53%
                // is 0.03, less than LeastStep, and so a fault; a drop is one too.
                if (before != null && odds.With - odds.Without < LeastStep) faults.Add($"Hardly felt on level {level}: {rarity}, {odds}");
                // The next rarity is held against this one, and not against the lowest.
                before = wins;
            }
        }
        return Tell(faults);
    }

    /// <summary>
    /// Both faults can come from the same odds. The checks run when the caller's AddRange goes
    /// through them.
    /// </summary>
    private static IEnumerable<string> Judge(Odds odds, string title)
    {
        if (odds.DecidesAlone) yield return $"Decides battles alone: {title}, {odds}";
        if (odds.IsLoss) yield return $"Loses battles: {title}, {odds}";
    }

    /// <summary>
    /// Turns the gathered faults into output and the exit code: an empty list prints nothing and
    /// gives 0.
    /// </summary>
    private static int Tell(List<string> faults)
    {
        foreach (string fault in faults) Console.WriteLine(fault);
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>
    /// Tries the ships and ground fights of the missions, and the ships of the fleets, with and
    /// without a player's commands.
    /// </summary>
    private int Visit(int rounds)
    {
        // A level without missions gives an empty group here, so only the fleets' ships are fought
        // on it.
        ILookup<int, MissionFight> waiting = MissionFight.All(tables).ToLookup(static fight => fight.Level);
        IEnumerable<int> starbases = tables.All<Fleet>().Select(static fleet => fleet.ShipId).Where(static ship => ship != 0);
        foreach (int level in Levels)
        {
            // Several missions may send the same ship. Grouped by ship, it is fought once, and its
            // line names all of them.
            ILookup<int, string> places = waiting[level].Where(static fight => fight.Step.ShipId != 0)
                .ToLookup(static fight => fight.Step.ShipId, static fight => fight.Title);
            ReadyShip[] ships = [.. places.Select(static place => place.Key).Concat(starbases).Select(id => tables.Find<ReadyShip>(id)!)];
            CaptainTrial trial = new(fights, level, rounds, ships);
            Console.WriteLine($"Level {level}: without commands, with them");
            // A ship that no mission of this level sends comes from a fleet, and is called "Raid".
            foreach (ReadyShip ship in ships)
                Console.WriteLine($"{Tell(trial.Wins(enemy: ship))}  {ship.ShipName,-20} "
                    + string.Join(", ", places[ship.ShipId].DefaultIfEmpty("Raid")));
            GroundTrial crews = new(fights, tables, level);
            // Fights on foot take 20 times the rounds: 10 rounds make 200 of them.
            foreach (MissionFight fight in waiting[level].Where(static fight => fight.IsOnFoot))
            {
                (double auto, double byHand, double turns) = crews.Measure(fight.Step.EventXmlString, FightsOnFoot * rounds);
                Console.WriteLine($"{Tell((auto, byHand))}  {$"On foot, {turns:0} turns",-20} {fight.Title}");
            }
        }
        return 0;
    }

    /// <summary>
    /// Shows what commanding is worth, for all ships together, for each ship, and for each ship
    /// against each other one.
    /// </summary>
    private int Command(int rounds)
    {
        foreach (int level in Levels)
        {
            CaptainTrial trial = new(fights, level, rounds);
            Console.WriteLine($"Level {level}: without commands, with them");
            Console.WriteLine($"{Tell(trial.Wins())}  All");
            foreach (ReadyShip ship in trial.Ships)
            {
                // Inside this loop "fights" is the text of the pairings, and no longer the Fights
                // that the trials are made with.
                IEnumerable<string> fights = trial.Ships.Where(other => other != ship)
                    .Select(other => $"{Tell(trial.Wins(ship, other))} {other.ShipName,-20}");
                Console.WriteLine($"{Tell(trial.Wins(ship))}  {ship.ShipName,-20} {string.Join("  ", fights)}");
            }
        }
        return 0;
    }

    /// <summary>
    /// The first share is for fights that were only watched, the second for those with commands.
    /// The widths keep the columns of Visit and Command in line.
    /// </summary>
    private static string Tell((double Watching, double Commanding) wins) => $"{wins.Watching,8:0%} {wins.Commanding,5:0%}";
}
