using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;
using System.Text.RegularExpressions;
using Orvane.Game;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Service;
using Orvane.Game.Engine.Config.Languages;
using Orvane.Game.Engine.Menus;
using Orvane.Game.Engine.Menus.Input;
using Orvane.Game.Engine.Menus.Lists;
using Orvane.Game.Engine.Popups;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Rooms.Home;
using Orvane.Game.Galaxy;
using Orvane.Game.Gallery;
using Orvane.Game.Home.Crew.Merging;
using Orvane.Game.Home.Crew.Training;
using Orvane.Game.Home.Menus.Repairs;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Regional.League.Layouts;
using Orvane.Game.Regional.League.Supplies;
using Orvane.Headless;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;
using Orvane.Runtime;

namespace Orvane.Desktop.Tools;

/// <summary>
/// Plays without sense: clicks on whatever can be clicked, mostly on what it has used least. Now and then it lets hours pass, doesn't wait
/// for answers, is turned down, starts the game anew, loses the server or is changed behind the game's back, of which the game hears badly.
/// Errors are faults, and so is whatever game and server don't agree on.
/// </summary>
internal sealed partial class Roamer
{
    public const string Usage = """
        tools/roam [--seed S] [--level L] [--clicks N] [--fleet 1] [--regional 1] [--league 1] [--helm R] [--german 1] [--rich 1]
            [--unused 1]
          levels go from 1 to 10, in a fleet from 3; 0 is somebody new; leagues are 1, the ladder, and 2, the brawl;
          ranks at the helm of the fleet's starbase go from 3, the Lieutenant, to 7, the Fleet Admiral;
          the rich have some of everything, most researches, a crew of veterans, and have been everywhere
          unused lists the panels that never opened and the requests that were never sent
        """;
    private const float Frame = 1 / 60f, Pause = 0.4f, LongPause = 2, BattlePause = 30;
    private const int Mesh = 16, Remembered = 6, Purse = 20_000, SomeItems = 5, LongestSleep = 9, LongestAbsence = 30, LongestWork = 40,
        LongestStandstill = 20, ManyThings = 8, TrophiesOfLevel = 500;

    private static readonly string[] words = ["12", "Zorblax", "a", ""];

    private static readonly Type[] everyPanel = [.. typeof(Panels).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(MenuPanel)) && !type.IsAbstract && type.Namespace != typeof(KitGallery).Namespace)];

    private static readonly Type[] panels = [.. everyPanel
        .Where(static type => !type.GetInterfaces()
            .Any(static face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IAbout<>)))];

    /// <summary>The templates of all that open without being told what they are about.</summary>
    public static readonly string[] PanelNames = [.. panels.Select(TemplateOf).Order(StringComparer.Ordinal)];

    private static readonly string[] ownPlaces = ["Home.", "Ai", "Store.Shop", "Social.Fleet"];

    /// <summary>What a room or somebody of the crew can do: the way there is longer than a few clicks by chance.</summary>
    private static readonly string[] panelsAboutOwn = [.. everyPanel.Except(panels)
        .Where(static type => ownPlaces.Any(place => type.Namespace!.StartsWith($"Orvane.Game.{place}", StringComparison.Ordinal))
            // As samples, these are about what the player doesn't have.
            && type != typeof(CrewMergeTransition) && type != typeof(TrainingResultsMenuPanel)
            && !type.IsAssignableTo(typeof(EjectionMenuPanel)))
        .Select(TemplateOf)];

    /// <summary>They change the ship that the player has in the league. At home that would be the wrong one.</summary>
    private static readonly string[] panelsOfLeagueShip = [.. panels.Where(static type =>
        type.Namespace == typeof(ChinaLeagueShipListPanel).Namespace || type.Namespace == typeof(ChinaLeagueDailyDeliveryPanel).Namespace)
        .Select(TemplateOf)];

    private readonly Random dice;
    private readonly Player player;
    private readonly RestartingServer server;
    private readonly string language;
    private readonly AllianceMembership helm;
    private readonly ChinaLeagueGameType league;
    private readonly Dictionary<string, int> used = [];
    private readonly HashSet<string> told = [], opened = [];
    private readonly ConcurrentQueue<string> complaints = new(), refused = new();
    private readonly Queue<string> way = new();
    private readonly Onlooker onlooker;
    private Bench game;
    private Books books;
    private PriceReader prices;
    private int read, diligence, standstill;
    private string[] lastOffers = [];
    private string wayThere = "";

    /// <summary>Never starts the game anew, which only another process does.</summary>
    public bool StaysOn { private get; init; }

    private bool IsHome => game.Stage.Find<MainSceneController>() is { gameReady: true };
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
        BadLine.Give(game, dice);
    }

    public static int Run(string[] wish)
    {
        Dictionary<string, int> numbers = NumberOptions.Read(wish, Usage, new()
        {
            ["--seed"] = 1, ["--level"] = 5, ["--clicks"] = 3000, ["--fleet"] = 0, ["--regional"] = 0, ["--league"] = 0, ["--helm"] = 0,
            ["--german"] = 0, ["--rich"] = 0, ["--unused"] = 0,
        });
        using RestartingServer server = new(isRegional: numbers["--regional"] + numbers["--league"] != 0, new BattleJudge(),
            battleLuck: new(numbers["--seed"]));
        string language = numbers["--german"] != 0 ? "de" : "en";
        int level = numbers["--level"];
        // Fleets are founded in an embassy.
        RoomType? embassy = numbers["--fleet"] + numbers["--helm"] != 0 ? RoomType.Council : null;
        Player player = level == 0 ? Player.New(server) : Player.AtHome(level, server, embassy);
        if (numbers["--rich"] != 0 && level != 0) Enrich(player);
        AllianceMembership helm = (AllianceMembership)numbers["--helm"];
        if (helm != 0) player.FoundStarbase("The Wet Paint");
        Bench game = level == 0 ? player.Start(language)
            : Begin(player, language, numbers["--fleet"] != 0, (ChinaLeagueGameType)numbers["--league"]);
        Roamer roamer = new(numbers["--seed"], game, player, server, language, helm, (ChinaLeagueGameType)numbers["--league"]);
        for (int i = 0; i < numbers["--clicks"]; i++) roamer.Step();
        if (numbers["--unused"] != 0)
        {
            foreach (string panel in everyPanel.Select(TemplateOf).Except(roamer.opened).Order(StringComparer.Ordinal))
                Console.WriteLine($"Never opened: {panel}");
            foreach (string path in server.Unasked.Order(StringComparer.Ordinal)) Console.WriteLine($"Never asked: {path}");
        }
        int battles = player.All<OvBattle>().Count(static battle => battle.ClientEndFrame > 0);
        Console.WriteLine($"{roamer.used.Count} things used, {battles} battles ended, {roamer.told.Count} faults.");
        return roamer.told.Count == 0 ? 0 : 1;
    }

    private static string TemplateOf(Type panel) => panel.GetCustomAttribute<TemplateAttribute>()?.Name ?? panel.Name;

    private static void Enrich(Player player)
    {
        player.ExploreAll();
        player.Do(Enrich);
    }

    private static void Enrich(LocalServer.Player own)
    {
        int ship = own.Ship.ShipId;
        // Researches that make better ammunition change what is in store: those are left to the player.
        IReadOnlyCollection<ItemDesign> items = [.. own.World.Tables.All<ItemDesign>()];
        foreach (ResearchDesign design in own.World.Tables.All<ResearchDesign>()
            .Where(design => !own.All<OvResearch>().Exists(held => held.ResearchDesignId == design.ResearchDesignId)
                && items.All(item => item.RequiredResearchDesignId != design.ResearchDesignId)))
            own.Save(new OvResearch { ResearchDesignId = design.ResearchDesignId, ShipId = ship, ResearchState = ResearchState.Completed });
        foreach (ItemDesign design in items
            .Where(design => design.RequiredResearchDesignId == 0
                && !own.All<OvMainItem>().Exists(held => held.ItemDesignId == design.ItemDesignId)))
            own.Save(new OvMainItem { ItemDesignId = design.ItemDesignId, Quantity = SomeItems, ShipId = ship });
        foreach (OvMainCharacter member in own.All<OvMainCharacter>())
        {
            member.Level = CrewLevels.Highest;
            own.Save(member);
        }
        // By them the server finds captains who can beat the player.
        own.Change(user => user.Trophy = TrophiesOfLevel * own.Ship.ShipDesign!.ShipLevel);
    }

    private static Bench Begin(Player player, string language, bool isAdmiral, ChinaLeagueGameType league)
    {
        player.Change<OvUser>(user =>
        {
            user.Credits = Purse;
            user.LanguageKey = language;
        });
        if (isAdmiral && player.Found("The Wet Paint").Attribute("errorMessage") is { } refusal) throw new LaunchException(refusal.Value);
        Bench game = player.PlayAboard();
        game.Do(() =>
        {
            LocalizationManager.Instance.ChangeLanguage(language);
            _ = OvsInputManager.Instance;
            PusherManager.Instance.SetupPusher();
        });
        if (league != 0)
        {
            player.FightInLeague().JoinLeague(game);
            return game.GoToLeague(league);
        }
        game.Show("MainScene");
        return game;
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
        string name = Choose(offers.Keys);
        used[name] = used.GetValueOrDefault(name) + 1;
        way.Enqueue(name);
        while (way.Count > Remembered) way.Dequeue();
        try
        {
            if (dice.Next(20) == 0) RefuseNext();
            prices.Look();
            Use(offers[name].Item, offers[name].Place);
            foreach (string payment in prices.FindHidden()) ReportFault(payment);
            if (dice.Next(150) == 0) game.Skip(TimeSpan.FromHours(dice.Next(1, LongestSleep)));
            if (dice.Next(30) == 0) OpenPanel();
            if (dice.Next(40) == 0) GoOnErrand();
            // By single clicks no battle would come to its end.
            if (dice.Next(8) == 0 && game.Stage.Find<BattleSceneController>() != null) game.Run(BattlePause);
            if (dice.Next(50) == 0) Suffer();
            if (dice.Next(300) == 0) LoseServer();
            // Whoever has left comes back.
            if (!StaysOn && (game.Game.IsEnding || dice.Next(400) == 0)) StartAnew();
        }
        catch (Exception fault) when (fault is not TimeoutException)
        {
            ReportFault(fault.ToString());
        }
        while (refused.TryDequeue(out string? wish)) way.Enqueue(wish);
        foreach (string difference in books.Compare(Way)) ReportFault(difference);
        for (; read < game.Log.Count; read++)
            if (game.Log[read].Level == LogLevel.Error) ReportFault(game.Log[read].Text);
        while (complaints.TryDequeue(out string? complaint)) ReportFault($"The server complains: {complaint}");
        foreach (string sight in onlooker.Look(game.Stage, game.Ask(MenuPanelController.GetVisibleMenuPanel))) ReportFault(sight);
        opened.UnionWith(game.Stage.FindAll<MenuPanel>().Where(static panel => panel.isShown)
            .Select(static panel => TemplateOf(panel.GetType())));
    }

    /// <summary>Where nothing but the same few things can be used for long, a player is stuck.</summary>
    private void NoteStandstill(string[] offers)
    {
        if (offers.Length > 2 || !offers.All(lastOffers.Contains))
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
        if (helm == 0 || !IsHome || IsAtHelm) return;
        way.Enqueue("(to the helm)");
        player.TakeHelm(game, helm);
        books = new(game, player);
    }

    /// <summary>Whoever came for the league doesn't stay at home for long.</summary>
    private void GoToLeague()
    {
        if (league == 0 || !IsHome || dice.Next(50) != 0 || game.Ask(static () => UserManager.leagueLogin)) return;
        way.Enqueue("(to the league)");
        CloseMenus();
        if (!IsHome) return;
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

    private void Use(SceneObject item, Vector2 place)
    {
        item.Get<TextField>()?.Value = words[dice.Next(words.Length)];
        Vector2 end = dice.Next(12) == 0 ? place + new Vector2(dice.Next(-200, 200), dice.Next(-200, 200)) : place;
        // Who is impatient clicks again before there is an answer.
        bool isImpatient = dice.Next(15) == 0;
        game.WaitsForAnswers = !isImpatient;
        for (int i = isImpatient ? 3 : 1; i > 0; i--)
            foreach ((Vector2 at, bool isDown) in new[]
                { (place, false), (place, true), ((place + end) / 2, true), (end, true), (end, false) })
            {
                game.Stage.Pointer.Set(at, isDown);
                game.Run(Frame);
            }
        game.WaitsForAnswers = true;
        game.Run(dice.Next(4) == 0 ? LongPause : Pause);
        if (dice.Next(40) == 0) game.Press(Key.Escape);
    }

    /// <summary>Some panels are hard to come by.</summary>
    private void OpenPanel()
    {
        // At the helm there is no way to most of them.
        if (!IsHome || IsAtHelm) return;
        string[] choice = dice.Next(2) == 0 ? PanelNames : panelsAboutOwn;
        string panel = choice[dice.Next(choice.Length)];
        if (!game.Stage.Templates.Has(panel)
            || panelsOfLeagueShip.Contains(panel) && !game.Ask(static () => UserManager.leagueLogin)) return;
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
        if (!IsHome) return;
        CloseMenus();
        // A battle may have been on its way.
        if (!IsHome) return;
        try
        {
            new Errands(game, dice, way.Enqueue).GoOnOne();
        }
        catch (BenchException)
        {
            way.Enqueue("(the errand ends: home was built anew on the way)");
        }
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
                hasAsked |= game.Ask(static () => AlertController.IsAnyAlertOpen);
            }
            if (!top.isShown) continue;
            if (!hasAsked) ReportFault($"{top.Object} doesn't go by Escape.");
            break;
        }
        game.Do(static () =>
        {
            AlertController.CloseAllAlertPanels();
            GalaxyTransitionController.AtHome(MenuPanelController.CloseAllMenuPanels);
        });
        game.Run(2 * LongPause);
    }

    /// <summary>Something happens elsewhere.</summary>
    private void Suffer()
    {
        if (player.All<OvShip>().Count == 0) return;
        way.Enqueue("(fate strikes)");
        player.Do(own => Fate.Strike(own, dice));
    }

    /// <summary>The server says no to the next thing that the player wants to change.</summary>
    private void RefuseNext()
    {
        int wishes = 0;
        server.Refuses = path =>
        {
            if (Harmless().IsMatch(path) || Interlocked.Increment(ref wishes) != 1) return false;
            refused.Enqueue($"({path} is refused)");
            return true;
        };
    }

    /// <summary>It is back some clicks later, at the same address.</summary>
    private void LoseServer()
    {
        way.Enqueue("(the server stops)");
        server.Stop();
        try
        {
            for (int i = dice.Next(1, 4); i > 0 && Look().Values.ToList() is { Count: > 0 } offers; i--)
            {
                (SceneObject item, Vector2 place) = offers[dice.Next(offers.Count)];
                way.Enqueue($"{item}");
                Use(item, place);
            }
        }
        finally
        {
            server.Restart();
        }
        AwaitNotices();
        way.Enqueue("(the server is back)");
    }

    /// <summary>Whoever was away for long has been attacked.</summary>
    private void StartAnew()
    {
        way.Enqueue("(the game starts anew)");
        player.Clock.Move(TimeSpan.FromHours(dice.Next(LongestAbsence)));
        game = player.Start(language);
        books = new(game, player);
        prices = new(game);
        BadLine.Give(game, dice);
        read = 0;
        AwaitNotices();
    }

    /// <summary>
    /// Game time flies: without this, hours would pass before the game hears what the server tells by itself. A game that is loading
    /// listens when it is done, for which it needs that time.
    /// </summary>
    private void AwaitNotices()
    {
        if (game.Stage.Scenes.Active.Name != "LoadingScene" && game.Ask(static () => PusherManager.Instance.IsPusherInitialized))
            game.Await(() => game.Ask(static () => PusherManager.Instance.IsSubscribed(ChannelNames.OfUser(My.User.Id))));
    }

    /// <summary>Each fault once, with the way to it.</summary>
    private void ReportFault(string fault)
    {
        if (told.Add(Digits().Replace(fault.Split('\n')[0], "#")))
            Console.WriteLine($"{fault}\n  in {game.Stage.Scenes.Active.Name} after\n    {Way}\n");
    }

    [GeneratedRegex("(close|back|cancel)Button$|uiGreyScreen$|shield$")]
    private static partial Regex Closers();

    /// <summary>What only asks or signs in, and what the game does before it is told and puts right at its next start.</summary>
    [GeneratedRegex("/(assets/|List|Get|Search|Check|Query|PriceHistory)|Login|Auth|[Hh]eart[Bb]eat|GenerateKey|[.]php|CollectResources|NotNew|ActionMessage")]
    private static partial Regex Harmless();

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();
}
