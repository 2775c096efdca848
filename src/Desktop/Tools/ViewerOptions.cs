/*
 * Turns a command line into settings and a list of deferred steps. Read walks the arguments once:
 * bare words become names, flags go through Switch, and whatever takes a value goes through
 * SetOption, which either stores a setting or appends an action to Steps. Those actions touch no
 * game while they are read; they wait until somebody calls them, in list order, with a Bench and a
 * Window. ReadSteps sends a later line through the same SetOption into the same list, which it
 * empties first.
 */
using System.Globalization;
using Orvane.Game.Engine.Core.SceneRegistry;
using Orvane.Headless;
using Orvane.Model.Shared.Enums;
using Orvane.Runtime;

namespace Orvane.Desktop.Tools;

/// <summary>What tools/view is asked for.</summary>
internal sealed class ViewerOptions
{
    public const string Usage = """
        Usage: tools/view NAME [FILE]
          --size 1920x1080   another size of the screen
          --click OBJECT     clicks on something first, or on a place such as 640x360; can stand several times
          --type FIELD=TEXT  writes into a field, at its place among the clicks
          --wait SECONDS     lets so much time pass there
          --sleep HOURS      the computer sleeps there for so long
          --hold PLACE       presses there and holds; the next one drags there
          --shot FILE        draws what is seen at its place among the clicks, too
          --key Escape       presses that key there
          --resize 1024x768  gives the window that size there
          --wheel NOTCHES    turns the wheel in the middle of the screen, at its place among the clicks
          --ship NUMBER      the player has a ship of that level, or from 101 on that one of assets/designs/Ships.xml
          --item NUMBER      the player has some of that item of assets/designs/ItemDesigns.xml; can stand several times
          --research NUMBER  the player has finished that research of assets/designs/ResearchDesigns.xml; can stand several times
          --trophies NUMBER  the player has won so many
          --crew NUMBER      everybody aboard has reached that level
          --days NUMBER      so many days later
          --language de      in that language
          --fleet            the player leads a fleet, to which others come within the next days
          --helm 3           at the helm of the best starbase, or with --fleet of a new one; as that rank, from 3 (Lieutenant) to 7
          --season 120       the player has so many points of the season; with 120+ also its premium pass
          --regional         of the regional edition; the player is new there, but has joined its league and fought there
          --league 1         the same, in the league's home: 1 for the ladder, 2 for the brawl
          --new              the player has no ship yet
          --replay           of the battle scene: a battle that the player watches
          --live             then goes on with clicks and the like that are written to it, a line for each picture; one that
                             begins with --restart closes the game and starts it again
          --mission 104      of the story scene: that mission; with an event such as 104:10403, of the scene where crew fight
          --after SECONDS    lets so much time pass at the end; without it, until all that moves has arrived
        """;

    private const int UsualShip = 3, FirstShipWithEmbassy = 5;

    /// <summary>
    /// The scene or template comes first, then the picture's file if one is given. Read lets only
    /// one or two entries through, and Name and File rely on that.
    /// </summary>
    private readonly List<string> names = [];
    /// <summary>
    /// Null until --ship is given, which keeps an explicit number apart from the fallback in Ship.
    /// </summary>
    private int? ship;

    public int Width { get; private set; } = 1280;
    public int Height { get; private set; } = 720;
    /// <summary>
    /// Worked out when asked for and not while parsing, so --fleet and --helm raise the fallback
    /// from 3 to 5 wherever they stand. An explicit --ship 3 still wins.
    /// </summary>
    public int Ship => ship ?? (IsAdmiral || Helm != 0 ? FirstShipWithEmbassy : UsualShip);
    public int Days { get; private set; }
    public int Trophies { get; private set; }
    public int CrewLevel { get; private set; }
    public int Mission { get; private set; } = 1;
    public int MissionEvent { get; private set; }
    /// <summary>
    /// Stays 0 as long as no league is asked for; Read tests for that before it chooses one itself.
    /// </summary>
    public int League { get; private set; }
    public AllianceMembership Helm { get; private set; }
    public int SeasonPoints { get; private set; }
    public bool HasPremiumPass { get; private set; }
    public bool IsReplay { get; private set; }
    public bool IsNew { get; private set; }
    public bool IsLive { get; private set; }
    public bool IsAdmiral { get; private set; }
    public bool IsRegional { get; private set; }
    public float Seconds { get; private set; } = Viewer.DrawnAfter;
    public string Language { get; private set; } = "en";
    public List<int> Items { get; } = [];
    public List<int> Researches { get; } = [];

    /// <summary>Clicks and whatever else happens before the picture, one after the other.</summary>
    public List<Action<Bench, Window>> Steps { get; } = [];

    public string Name => names[0];
    public string File => names.Count == 2 ? names[1] : $"shots/{Name}.png";

    /// <summary>
    /// A missing or malformed value, an unknown option or a wrong count of names ends in a
    /// LaunchException with the usage. When an option is repeated, a setting keeps the later value,
    /// while steps, items and researches add up.
    /// </summary>
    public static ViewerOptions Read(string[] arguments)
    {
        ViewerOptions options = new();
        try
        {
            // Switch is tried first because flags take no value. Otherwise arguments[i] is read
            // before ++i moves on, so option and value are consumed together; that is why the -3
            // of "--wheel -3" isn't taken for an option. An option at the very end runs past the
            // array, which the catch turns into the usage.
            for (int i = 0; i < arguments.Length; i++)
                if (!arguments[i].StartsWith('-')) options.names.Add(arguments[i]);
                else if (!options.Switch(arguments[i])) options.SetOption(arguments[i], arguments[++i]);
        }
        catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException)
        {
            throw new LaunchException(Usage);
        }
        // Has to precede the look at Name below, as names[0] fails on an empty list.
        if (options.names.Count is not (1 or 2)) throw new LaunchException(Usage);
        // There is always one of its games that the player has come for.
        if (options is { League: 0, Name: nameof(GameSceneName.LeagueMainScene) }) options.SetOption("--league", "1");
        return options;
    }

    /// <summary>One line such as "--click Galaxy --wait 2".</summary>
    public IReadOnlyList<Action<Bench, Window>> ReadSteps(string line)
    {
        // The list returned last time is this same one, so its steps must have been run before the
        // next line is read.
        Steps.Clear();
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Words are taken in pairs, so the example above gives two steps. A value can't contain a
        // space, and flags such as --new are unknown to SetOption. An odd word at the end throws
        // IndexOutOfRangeException, which goes to the caller: the catch in Read doesn't cover this
        // method.
        for (int i = 0; i < words.Length; i += 2) SetOption(words[i], words[i + 1]);
        return Steps;
    }

    /// <summary>
    /// Each flag's arm is an assignment whose value is true, so one expression sets it and reports
    /// it as known. False makes Read take the next argument as a value, so a new flag belongs here
    /// and not in SetOption.
    /// </summary>
    private bool Switch(string option) => option switch
    {
        "--replay" => IsReplay = true,
        "--new" => IsNew = true,
        "--live" => IsLive = true,
        "--fleet" => IsAdmiral = true,
        "--regional" => IsRegional = true,
        _ => false,
    };

    private void SetOption(string option, string value)
    {
        switch (option)
        {
            case "--size":
                // Both sides must be above zero and there must be exactly two: 1920, 0x720 and
                // 1x2x3 all throw.
                int[] size = Numbers(value, 'x');
                (Width, Height) = size is [> 0, > 0] ? (size[0], size[1]) : throw new FormatException(value);
                break;
            case "--mission":
                int[] mission = Numbers(value, ':');
                Mission = mission[0];
                // 104:10403 gives mission 104 with event 10403; 104 alone leaves 0, which means no
                // event.
                MissionEvent = mission.ElementAtOrDefault(1);
                break;
            case "--season":
                // The plus is cut off before parsing: 120+ becomes 120 points with the pass, 120
                // the same points without it.
                SeasonPoints = ParseNumber(value.TrimEnd('+'));
                HasPremiumPass = value.EndsWith('+');
                break;
            case "--league":
                // A league implies the regional edition, so --regional needn't be given as well.
                League = ParseNumber(value);
                IsRegional = true;
                break;
            case "--helm": Helm = (AllianceMembership)ParseNumber(value); break;
            case "--after": Seconds = Amount(value); break;
            case "--ship": ship = ParseNumber(value); break;
            case "--item": Items.Add(ParseNumber(value)); break;
            case "--research": Researches.Add(ParseNumber(value)); break;
            case "--days": Days = ParseNumber(value); break;
            case "--crew": CrewLevel = ParseNumber(value); break;
            case "--trophies": Trophies = ParseNumber(value); break;
            case "--language": Language = value; break;
            case "--click": Steps.Add((game, _) => Viewer.Click(game, value, isHeld: false)); break;
            case "--type":
                // Splits at the first equals sign only, so the text may hold more of them:
                // Name=a=b writes a=b into Name.
                if (value.Split('=', 2) is not [var field, var text]) throw new FormatException(value);
                Steps.Add((game, _) => Viewer.Type(game, field, text));
                break;
            case "--wait":
                // Parsed outside the lambda, so that a malformed number fails while reading and
                // not halfway through the steps.
                float seconds = Amount(value);
                Steps.Add((game, _) => game.Run(seconds));
                break;
            case "--sleep":
                // Fractions count: 0.5 is thirty minutes.
                TimeSpan asleep = TimeSpan.FromHours(Amount(value));
                Steps.Add((game, _) => game.Skip(asleep));
                break;
            case "--hold": Steps.Add((game, _) => Viewer.Click(game, value, isHeld: true)); break;
            case "--shot": Steps.Add((game, window) => Viewer.Draw(game, window, value)); break;
            case "--key":
                // Looked up by name regardless of case, so escape finds Escape, and 5 finds
                // Digit5. Array.Find gives the enum's zero value when nothing matches, so zero
                // counts as not found and ends in a LaunchException.
                Key key = KeyOf(value);
                Steps.Add((game, _) => game.Press(key));
                break;
            case "--resize":
                int[] next = Numbers(value, 'x');
                Steps.Add((game, _) => Viewer.Resize(game, next[0], next[1]));
                break;
            case "--wheel":
                float notches = Amount(value);
                Steps.Add((game, _) => Viewer.TurnWheel(game, notches));
                break;
            default: throw new FormatException(option);
        }
    }

    /// <summary>A digit alone is its key, not the key with that number.</summary>
    private static Key KeyOf(string value) => Array.Find(Enum.GetValues<Key>(), key =>
        $"{key}".Equals(value, StringComparison.OrdinalIgnoreCase) || $"{key}" == $"Digit{value}") is var key and not 0
        ? key : throw new LaunchException($"There is no key '{value}'. Keys are called A, 1, F1, Escape, Left or PageUp, for example.");

    private static int ParseNumber(string value) => int.Parse(value, CultureInfo.InvariantCulture);
    /// <summary>
    /// The invariant culture reads 0.5 alike on every computer. NumberStyles.Float leaves out
    /// thousands separators, so 1,5 throws instead of becoming 15.
    /// </summary>
    private static float Amount(string value) => float.Parse(value, NumberStyles.Float, CultureInfo.InvariantCulture);
    private static int[] Numbers(string value, char separator) => [.. value.Split(separator).Select(ParseNumber)];
}
