using System.Collections.Concurrent;
using System.Numerics;
using System.Text.RegularExpressions;
using Orvane.Game;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Engine.Menus;
using Orvane.Game.Engine.Popups;
using Orvane.Game.Entities;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.League.Home;
using Orvane.Headless;
using Orvane.Model.Shared.Enums;
using Orvane.Runtime;

namespace Orvane.Desktop.Tools;

/// <summary>
/// Plays without sense: clicks on whatever can be clicked, mostly on what it has used least. Now and then it lets hours pass, doesn't wait
/// for answers, is turned down, closes the game, loses the server or is changed behind the game's back, of which the game hears badly. One
/// answer in ten gets lost, some come late. Errors are faults, and so is whatever game and server don't agree on.
/// </summary>
internal sealed partial class Roamer
{
    private const float Frame = 1 / 60f, BetweenClicks = 0.1f, Pause = 0.4f, LongPause = 2, BattlePause = 30;
    private const int Mesh = 16, Remembered = 12, LongestSleep = 9, LongestAbsence = 30, LongestWork = 40, LongestDelay = 20,
        LongestStandstill = 20, ManyThings = 8;

    private static readonly string[] words = ["12", "Zorblax", "a", "", "{Hi}"];

    private readonly Random dice;
    private readonly Player player;
    private readonly RestartingServer server;
    private readonly string language;
    private readonly AllianceMembership helm;
    private readonly ChinaLeagueGameType league;
    private readonly Dictionary<string, int> used = [];
    private readonly HashSet<string> told = [], opened = [];
    private readonly ConcurrentQueue<string> complaints = new(), thwarted = new(), wishes = new();
    private readonly Queue<string> way = new();
    private readonly Onlooker onlooker;
    private Bench game;
    private Books books;
    private PriceReader prices;
    private int read, diligence, standstill;
    private string last = "";
    private string[] lastOffers = [];
    private string wayThere = "";

    /// <summary>Never starts the game anew, which only another process does.</summary>
    public bool StaysOn { private get; init; }

    public int ThingsUsed => used.Count;
    public int Faults => told.Count;

    /// <summary>The panels that have been open.</summary>
    public IReadOnlySet<string> Opened => opened;

    private bool IsAtHelm => game.Ask(static () => UserManager.stationLogin || My.User.UserType == UserType.UserTypeAlliance);
    private string Way => string.Join("\n    ", way);

    public Roamer(int seed, Bench game, Player player, RestartingServer server, string language = "en",
        AllianceMembership helm = default, ChinaLeagueGameType league = default)
    {
        dice = new(seed);
        this.game = game;
        this.player = player;
        this.server = server;
        this.language = language;
        onlooker = new(language);
        this.helm = helm;
        this.league = league;
        books = new(game, player);
        prices = new(game);
        server.OnComplaint = complaints.Enqueue;
        server.Loses = LosesAnswer;
        server.Holds = HoldAnswer;
        BadLine.Give(game, dice);
    }

    public void Step()
    {
        TakeHelm();
        GoToLeague();
        Dictionary<string, (SceneObject Item, Vector2 Place)> offers = Look();
        if (offers.Count == 0)
        {
            game.Run(Pause);
            return;
        }
        NoteStandstill([.. offers.Keys]);
        // Whoever sees nothing come of it presses again.
        string name = server.Late > 0 && offers.ContainsKey(last) && dice.Next(3) == 0 ? last : Choose(offers.Keys);
        last = name;
        used[name] = used.GetValueOrDefault(name) + 1;
        way.Enqueue(name);
        while (way.Count > Remembered) way.Dequeue();
        try
        {
            Try(offers[name].Item, offers[name].Place);
            MeetChance();
        }
        catch (Exception fault) when (fault is not TimeoutException)
        {
            ReportFault(fault.ToString());
        }
        while (thwarted.TryDequeue(out string? wish)) way.Enqueue(wish);
        ReportFaults();
        opened.UnionWith(game.Stage.FindAll<MenuPanel>().Where(static panel => panel.isShown)
            .Select(static panel => PanelNames.Of(panel.GetType())));
    }

    private void Try(SceneObject item, Vector2 place)
    {
        if (dice.Next(20) == 0) RefuseNext();
        prices.Look(server.Late > 0);
        // The worst moment is the one in which something is asked for.
        bool closesAtOnce = !StaysOn && dice.Next(200) == 0;
        Use(item, place, closesAtOnce);
        if (closesAtOnce) StartAnew();
        foreach (string payment in prices.FindHidden()) ReportFault(payment);
    }

    /// <summary>What happens between two clicks: sleep, other panels, errands, bad luck, a new start.</summary>
    private void MeetChance()
    {
        if (dice.Next(150) == 0) game.Skip(TimeSpan.FromHours(dice.Next(1, LongestSleep)));
        if (dice.Next(30) == 0) OpenPanel();
        if (dice.Next(40) == 0) GoOnErrand();
        // By single clicks no battle would come to its end.
        if (dice.Next(8) == 0 && game.Stage.Find<BattleSceneController>() != null) game.Run(BattlePause);
        if (dice.Next(50) == 0) Suffer();
        if (dice.Next(300) == 0) LoseServer();
        // Whoever has left comes back.
        if (!StaysOn && (game.Game.IsEnding || dice.Next(200) == 0)) StartAnew();
    }

    private void ReportFaults()
    {
        foreach (string difference in books.CompareAtRest()) ReportFault(difference);
        for (; read < game.Log.Count; read++)
            if (game.Log[read].Level == LogLevel.Error) ReportFault(game.Log[read].Text);
        while (complaints.TryDequeue(out string? complaint)) ReportFault($"The server complains: {complaint}");
        foreach (string sight in onlooker.Look(game.Stage, game.Ask(MenuPanelController.GetVisibleMenuPanel))) ReportFault(sight);
    }

    /// <summary>Where nothing but the same few things can be used for long, a player is stuck.</summary>
    private void NoteStandstill(string[] offers)
    {
        if (offers.Length > 2 || server.Late > 0 || !offers.All(lastOffers.Contains))
        {
            standstill = 0;
            wayThere = Way;
        }
        // It leads out of what goes on until the player chooses, such as a place for a new room.
        else if (++standstill == LongestStandstill / 2) game.Press(Key.Escape);
        else if (standstill == LongestStandstill)
            ReportFault($"There is no way on from {string.Join(" and ", offers)}\n  since\n    {wayThere}");
        lastOffers = offers;
    }

    /// <summary>Mostly what was used least. But much is only done when somebody stays at a panel until the end.</summary>
    private string Choose(ICollection<string> offers)
    {
        string[] within = diligence-- > 0
            ? [.. offers.Where(static offer => (offer.Contains("/menuPanel/") || offer.StartsWith("StoryScene", StringComparison.Ordinal))
                && !Closers().IsMatch(offer))] : [];
        return within.Length > 0 ? within[dice.Next(within.Length)]
            : offers.MinBy(offer => (used.GetValueOrDefault(offer) + Pause) * dice.NextDouble())!;
    }

    /// <summary>Whoever is to steer goes back to the helm as soon as they are home.</summary>
    private void TakeHelm()
    {
        if (helm == 0 || !game.IsHome || IsAtHelm) return;
        way.Enqueue("(to the helm)");
        try
        {
            player.TakeHelm(game, helm);
            books = new(game, player);
        }
        catch (TimeoutException)
        {
            way.Enqueue("(not let in)");
        }
    }

    /// <summary>Whoever came for the league doesn't stay at home for long.</summary>
    private void GoToLeague()
    {
        if (league == 0 || !game.IsHome || dice.Next(50) != 0 || game.Ask(static () => UserManager.leagueLogin)) return;
        way.Enqueue("(to the league)");
        CloseMenus();
        // The scene may be about to change.
        if (!game.IsHome || game.Ask(static () => LeagueEntrance.Instance == null)) return;
        try
        {
            game.GoToLeague(league);
        }
        catch (TimeoutException)
        {
            way.Enqueue("(not let in)");
        }
    }

    /// <summary>All that a click would reach, each with one place on it.</summary>
    private Dictionary<string, (SceneObject Item, Vector2 Place)> Look()
    {
        Dictionary<string, (SceneObject, Vector2)> offers = [];
        Dictionary<SceneObject, string> names = [];
        bool isIdle = dice.Next(20) == 0;
        for (float y = Mesh / 2; y < game.Stage.Screen.Height; y += Mesh)
            for (float x = Mesh / 2; x < game.Stage.Screen.Width; x += Mesh)
            {
                if (game.Stage.DrawList.Pick(new(x, y)) is not { } hit || hit.GetAbove<Control>() is { IsUsable: false }
                    || !isIdle && IsAdornment(hit)) continue;
                SceneObject item = hit.GetAbove<Control>()?.Object ?? hit;
                if (!names.TryGetValue(item, out string? name)) names[item] = name = NameOf(item);
                // Whoever looks for words in the wrong language stays with theirs.
                if (language != "en" && name.Contains("/LanguagePanel", StringComparison.Ordinal)) continue;
                if (!offers.ContainsKey(name) || dice.Next(Remembered) == 0) offers[name] = (item, new(x, y));
            }
        return offers;
    }

    /// <summary>Rows of a list, crew and what others own count as one: there is more to see than to read them all.</summary>
    private string NameOf(SceneObject item)
    {
        if (item.GetAbove<EntityPicture>() is { Entity: not RoomMainEntity } picture)
            return $"{game.Stage.Scenes.Active.Name}/{picture.Entity?.GetType().Name}";
        string name = item.Get<IListRow>() is { } row ? row.GetType().Name
            : item.Parent is { Children.Count: > ManyThings } parent && parent.Name.EndsWith("Container", StringComparison.Ordinal) ? "one"
            : Digits().Replace(item.Name, "#");
        return item.Parent is { Parent: not null } ? $"{NameOf(item.Parent)}/{name}" : name;
    }

    /// <summary>A click on it would do nothing.</summary>
    private static bool IsAdornment(SceneObject hit) => hit.GetAbove<Canvas>() is { Kind: CanvasKind.Overlay }
        && hit.GetAbove<Control>() == null && hit.GetAbove<EventTrigger>() == null;

    private void Use(SceneObject item, Vector2 place, bool isLast = false)
    {
        item.Get<TextField>()?.Value = words[dice.Next(words.Length)];
        Vector2 end = dice.Next(12) == 0 ? place + new Vector2(dice.Next(-200, 200), dice.Next(-200, 200)) : place;
        // Impatient players click again before there is an answer.
        bool isImpatient = isLast || dice.Next(15) == 0;
        game.WaitsForAnswers = !isImpatient;
        wishes.Clear();
        for (int i = isImpatient ? 3 : 1; i > 0; i--) Press(place, end);
        game.WaitsForAnswers = true;
        if (isLast) return;
        if (!isImpatient && dice.Next(4) == 0) PressAgain(end);
        game.Run(dice.Next(4) == 0 ? LongPause : Pause);
        if (dice.Next(40) != 0) return;
        game.Press(Key.Escape);
        // What has gone by it is drawn for a frame more.
        game.Run(Pause);
    }

    private void Press(Vector2 place, Vector2 end)
    {
        foreach ((Vector2 at, bool isDown) in new[]
            { (place, false), (place, true), ((place + end) / 2, true), (end, true), (end, false) })
        {
            game.Stage.Pointer.Set(at, isDown);
            game.Run(Frame);
        }
    }

    /// <summary>Some always click twice. By then the answer is there, and what was done once would be done and paid again.</summary>
    private void PressAgain(Vector2 place)
    {
        game.Run(BetweenClicks);
        string[] first = [.. wishes];
        wishes.Clear();
        Press(place, place);
        game.Run(BetweenClicks);
        foreach (string path in first.Intersect(wishes).Where(static path => !InARow().IsMatch(path)))
            ReportFault($"A double click sends {path} twice");
    }

    /// <summary>Some panels are hard to come by.</summary>
    private void OpenPanel()
    {
        // At the helm there is no way to most of them.
        if (!game.IsHome || IsAtHelm) return;
        string[] choice = dice.Next(2) == 0 ? PanelNames.Free : PanelNames.AboutOwn;
        string panel = choice[dice.Next(choice.Length)];
        if (!game.Stage.Templates.Has(panel)
            || PanelNames.OfLeagueShip.Contains(panel) && !game.Ask(static () => UserManager.leagueLogin)) return;
        way.Enqueue($"({panel} opens)");
        try
        {
            if (dice.Next(3) != 0) game.ShowPanel(panel);
            else if (new Reopener(game, player, dice).FindOld(panel) is { } old) ReportFault(old);
            diligence = dice.Next(LongestWork);
        }
        catch (NoSampleException) { }
    }

    private void GoOnErrand()
    {
        if (!game.IsHome) return;
        CloseMenus();
        // A battle may have been on its way.
        if (!game.IsHome) return;
        try
        {
            new Errands(game, dice, way.Enqueue).GoOnOne();
        }
        catch (BenchException)
        {
            way.Enqueue("(the errand ends: home was built anew on the way)");
        }
        // What was bought on the way had its price there.
        for (int i = 0; i < 2 * LongestDelay && server.Late > 0; i++) game.Run(1);
        diligence = LongestWork;
    }

    /// <summary>The way that players know. What neither goes by it nor asks first is a fault.</summary>
    private void CloseMenus()
    {
        for (int i = 0; i < ManyThings && game.Ask(MenuPanelController.GetVisibleMenuPanel) is { } top; i++)
        {
            bool hasAsked = false;
            for (int j = 0; j < 5 && top.isShown; j++)
            {
                game.Press(Key.Escape);
                game.Run(LongPause);
                hasAsked |= game.Ask(static () => AlertController.CoversScreen);
            }
            if (!top.isShown) continue;
            // Some wait for the answer.
            if (!hasAsked && server.Late == 0) ReportFault($"{top.Object} doesn't go by Escape.");
            break;
        }
        game.Do(static () =>
        {
            AlertController.CloseAllAlertPanels();
            GalaxyTransitionController.AtHome(MenuPanelController.CloseAllMenuPanels);
        });
        game.Run(2 * LongPause);
    }

    /// <summary>Each fault once, with the way to it.</summary>
    private void ReportFault(string fault)
    {
        if (told.Add(Digits().Replace(fault.Split('\n')[0], "#")))
            Console.WriteLine($"{fault}\n  in {game.Stage.Scenes.Active.Name} after\n    {Way}\n");
    }

    /// <summary>Each click means another reward, or another rocket in a rack's queue, however quick it is.</summary>
    [GeneratedRegex("/Collect|/BuyMissile")]
    private static partial Regex InARow();

    [GeneratedRegex("(close|back|cancel)Button$|uiGreyScreen$|shield$")]
    private static partial Regex Closers();

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();
}
