using System.Reflection;
using System.Xml.Linq;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Cosmetics;
using Orvane.Game.Engine.Config;
using Orvane.Game.Engine.Core.Handlers;
using Orvane.Game.Engine.Requests;
using Orvane.Game.Engine.Shared;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene.Visit;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Net.Transport.Designs;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Regional.Events.StarParty;
using Orvane.Game.Regional.Guide;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.SeasonPass;
using Orvane.Game.Store;
using Orvane.Game.Tutorial;
using Orvane.LocalServer;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Galaxy;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Records.World;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;
using Orvane.Runtime;

namespace Orvane.Headless;

/// <summary>A new player of the test server, with a clock of their own. Reads and changes what they own, behind the game's back.</summary>
public sealed class Player
{
    private const int HighestLeague = 16;

    private const int Captain = 246, Gas = 2, Minerals = 3, LongLook = 9;
    private const float LongestStart = 60;

    private static readonly HttpClient web = new();

    /// <summary>What the checksums of the server's paths are made of.</summary>
    private static readonly Lazy<Dictionary<string, string?>> recipes = new(() => typeof(GameServer).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public))
        .SelectMany(method => method.GetCustomAttributes<ServesAttribute>()).ToDictionary(mark => mark.Path, mark => mark.Checksum));

    private readonly string deviceKey = Guid.NewGuid().ToString();
    private readonly RestartingServer? server;

    private Player(RestartingServer? server = null)
    {
        this.server = server;
        Address = server?.AddressAt(Clock) ?? TestServer.Instance.AddressAt(Clock);
    }

    private Player(RestartingServer? server, Func<World, LocalServer.Player> welcome) : this(server)
    {
        InWorld(world =>
        {
            LocalServer.Player player = welcome(world);
            player.Save(new Device { DeviceId = World.IdOf(deviceKey) });
            Id = player.Id;
            Token = player.SignIn();
        });
    }

    public int Id { get; private set; }

    /// <summary>The token of the last game that signed in.</summary>
    public string Token { get; private set; } = "";

    public TestClock Clock { get; } = new();
    public DateTime Now => Clock.GetUtcNow().UtcDateTime;

    /// <summary>The server's address for this player's game.</summary>
    public string Address { get; }

    /// <summary>Somebody whom the server doesn't know before they play.</summary>
    public static Player New(RestartingServer? server = null) => new(server);

    /// <summary>
    /// Somebody who has played for a while: a ship of that level that has been fought with, its crew, and half-full stores.
    /// </summary>
    public static Player AtHome(int shipLevel = 1, RestartingServer? server = null) => AtHome(server, world => world.Tables.All<ReadyShip>()
        .FirstOrDefault(ship =>
            ship.ShipUse == (shipLevel == 1 ? "Starter" : "Opponent") && world.Get<ShipDesign>(ship.ShipDesignId).ShipLevel == shipLevel));

    /// <summary>Somebody with that ship of the tables, who has been wherever it gets in.</summary>
    public static Player Aboard(int readyShipId)
    {
        Player player = AtHome(null, world => world.Tables.Find<ReadyShip>(readyShipId));
        List<OvUserStarSystem> known = player.All<OvUserStarSystem>();
        IEnumerable<int> systems = player.See(own =>
            own.World.Tables.All<StarSystemDesign>().Where(system => own.Meets(system.RequirementString))
                .Select(system => system.StarSystemId).ToList());
        foreach (int system in systems)
        {
            OvUserStarSystem knowledge = known.Find(old => old.StarSystemId == system)
                ?? new() { UserId = player.Id, StarSystemId = system };
            knowledge.ExplorationPercentage = 100;
            player.Save(knowledge);
        }
        return player;
    }

    private static Player AtHome(RestartingServer? server, Func<World, ReadyShip?> choose) => new(server, world =>
    {
        ReadyShip plan = choose(world) ?? throw new BenchException("There is no such ship.");
        int shipLevel = world.Get<ShipDesign>(plan.ShipDesignId).ShipLevel;
        int captain = plan.CaptainDesignId == 0 ? Captain : plan.CaptainDesignId;
        LocalServer.Player player = world.Welcome(new OvUser
        {
            Name = $"Captain {Guid.NewGuid().ToString()[..8]}",
            LanguageKey = "en",
            Credits = 200 * shipLevel,
            Trophy = 100 * (shipLevel - 1),
            CreationDate = world.CurrentTime.AddDays(-10 * shipLevel),
            LastLoginDate = world.CurrentTime,
            TutorialStatus = (int)TutorialStep.EndAITutorial,
            TipStatus = long.MaxValue,
            ShipDesignId = plan.ShipDesignId,
            IconSpriteId = world.Get<CharacterDesign>(captain).ProfileSpriteId,
        });
        OvShip ship = Shipyard.HandOver(plan, captain, player);
        player.Save(new SeasonGift { UserSeasonId = player.Change(static _ => { }).UserSeason?.UserSeasonId ?? 0 });
        if (shipLevel == 1) return player;
        player.Save(new OvResearch { ResearchDesignId = LongLook, ShipId = ship.ShipId, ResearchState = ResearchState.Completed });
        ShipDesign hull = world.Get<ShipDesign>(ship.ShipDesignId);
        player.Save(new OvMainItem { ItemDesignId = Gas, Quantity = hull.GasCapacity / 2, ShipId = ship.ShipId });
        player.Save(new OvMainItem { ItemDesignId = Minerals, Quantity = hull.MineralCapacity / 2, ShipId = ship.ShipId });
        return player;
    });

    /// <summary>
    /// A game that this player is signed in to, with the content that all players get and the clock that the server goes by.
    /// </summary>
    public Bench Play()
    {
        Bench bench = SwitchOn();
        string outcome = "";
        bench.Do(() =>
        {
            UserManager.Instance.DownloadUserLogin(new((message, _, _, _) => outcome = message));
        });
        bench.Settle();
        bench.Do(() =>
        {
            Id = UserManager.Instance.userLogin.UserId;
            Token = UserManager.Instance.userLogin.accessToken;
        });
        return Id > 0 ? bench : throw new InvalidOperationException($"The player could not sign in. {outcome}");
    }

    /// <summary>
    /// The game as it starts by itself, from its loading scene to the first one that the player sees. They have read the news.
    /// </summary>
    /// <param name="locale">What the device speaks: so does a new player's game.</param>
    public Bench Start(string locale = "en-US")
    {
        Bench bench = SwitchOn();
        bench.Device.Locale = locale;
        bench.Do(static () => VisitPrompts.newsAlreadyShown = true);
        bench.Stage.Scenes.Load("LoadingScene");
        for (float left = LongestStart; left > 0 && bench.Stage.Scenes.Active.Name is "" or "LoadingScene"; left -= 0.1f) bench.Run(0.1f);
        bench.Do(() =>
        {
            Id = UserManager.Instance.userLogin.UserId;
            Token = UserManager.Instance.userLogin.accessToken;
        });
        return bench;
    }

    /// <summary>A game with what start-up brings: the tables of pictures, rooms, crew and items, and the ship.</summary>
    public Bench PlayAboard()
    {
        Bench bench = Play();
        List<string> faults = [];
        bench.Do(() =>
        {
            // They have read the news and celebrated every league already.
            VisitPrompts.newsAlreadyShown = true;
            bench.Stage.Platform.Prefs.Set(LeagueLevelUpController.STORE_KEY, HighestLeague);
            OvsDownloadCompletionHandler Heard() => new((message, succeeded, _, _) => { if (!succeeded) faults.Add(message); });
            SettingsManager.Instance.DownloadSettings(new((message, succeeded, _, _) =>
            {
                if (succeeded)
                    StoredData.SaveDesignVersionPlayerPref("ServerSettingVersion", SettingsManager.Instance.settings.ServerSettingVersion);
                else faults.Add(message);
            }));
            SettingsManager.Instance.DownloadLiveOps(Heard());
            ActivityConfigManager.Instance.DownloadConfigDesign(new((message, succeeded, _, _) =>
            {
                if (!succeeded) faults.Add(message);
                foreach (Action<OvsDownloadCompletionHandler> download in ActivityDownloads.Shown) download(Heard());
                if (Configuration.isChinaBuild) StarPartyActivityManager.Instance.DownLoadStarPartyData(null, isShowLoading: false);
            }));
            DataUnionManager.Instance.DownloadAllDesigns(new((message, succeeded, _, _) =>
            {
                if (!succeeded) faults.Add(message);
                TaskManager.Instance.DownloadTasks(Heard());
            }));
            SkinManager.Instance.DownloadUserSkins(Heard());
            GalaxyManager.Instance.DownloadUserStarSystems(Heard());
            GalaxyManager.Instance.DownloadMarkerData(Heard());
            AchievementManager.Instance.DownloadAchievements(Heard());
            ProductKeyManager.Instance.DownloadProductKeyDesigns(Heard());
            BattleManager.Instance.GetBattles();
            ShipManager.Instance.DownloadShip(new(ShipManager.Instance.Object, (ship, message, _, _) =>
            {
                if (ship is OvMainShip own) ShipManager.Instance.ResetPlayerShip(own);
                else faults.Add(message);
            }), Id);
        });
        bench.Settle();
        bench.Do(() =>
        {
            ShipManager.Instance.playerOvShip?.InitializeShip();
            TutorialManager.Instance.InitTutorialStatus();
        });
        return faults.Count == 0 ? bench : throw new InvalidOperationException(string.Join('\n', faults));
    }

    private Bench SwitchOn()
    {
        Bench bench = new(new DiskFiles(TestServer.Content), Clock, typeof(SimpleManager).Assembly);
        bench.Do(() =>
        {
            Configuration.Begin(Deployment.At(Address, server?.IsRegional == true));
            DeviceKeyHelper.SetDeviceKey(deviceKey);
        });
        if (Id == 0) return bench;
        // They know the season and where it is, and they have read the handbook.
        bench.Stage.Platform.Prefs.Set(WebViewPanel.ClosedKey, 1);
        bench.Stage.Platform.Prefs.Set(BPIntroMenuPanel.LastSeen,
            See(static own => own.World.Tables.All<SeasonDesign>().Active(own.Now)?.SeasonDesignId ?? 0));
        bench.Stage.Platform.Prefs.Set(BPFirstTimeController.BP_FirstTime_Intro, 0);
        bench.Stage.Platform.Prefs.Set(ChinaGuideManager.CompleteKey, 1);
        return bench;
    }

    /// <summary>The game that was played until now has lost its session.</summary>
    public void SignInElsewhere() => Token = InWorld(world => world.Player(Id).SignIn());

    public T Get<T>() where T : OvObject, new() => InWorld(world => world.Player(Id).Get<T>());

    public T Get<T>(int id) where T : OvObject, new() => InWorld(world => world.Player(Id).Get<T>(id));

    public List<T> All<T>() where T : OvObject, new() => InWorld(world => world.Player(Id).All<T>());

    public T Save<T>(T record) where T : OvObject => InWorld(world => world.Player(Id).Save(record));

    /// <summary>Changes the only record of that kind, or the one with that id, behind the game's back.</summary>
    public void Change<T>(Action<T> change, int? id = null) where T : OvObject, new()
    {
        T record = id is { } known ? Get<T>(known) : Get<T>();
        change(record);
        Save(record);
    }

    /// <summary>They have won so many points in the season, and may have bought its pass.</summary>
    public void GiveSeason(int points, bool hasPass = false) => InWorld(world =>
    {
        LocalServer.Player player = world.Player(Id);
        if (hasPass) player.Change(user =>
        {
            user.UserSeason!.PurchaseVIPStatus = PurchaseVIPStatus.VIP;
            user.UserSeason.PurchaseVIPDate = player.Now.AddSeconds(-1);
        });
        player.Receive(new(CurrencyType.PassPoints, points));
    });

    /// <summary>Looks at the player as the server's answers do.</summary>
    public T See<T>(Func<LocalServer.Player, T> look) => InWorld(world => look(world.Player(Id)));

    /// <summary>Changes the player as the server's answers do.</summary>
    public void Do(Action<LocalServer.Player> change) => InWorld(world => change(world.Player(Id)));

    /// <summary>Until it is disposed of, the server answers nobody: for what happens while a request is under way.</summary>
    public IDisposable HoldAnswers() => new HeldServer(this);

    /// <summary>Pushes a message to this player's game, or to all that listen to a channel.</summary>
    public void Tell(string? channel, string text) => InWorld(world =>
    {
        OvMessage message = new() { MessageString = text };
        if (channel == null) world.Player(Id).Push(message);
        else world.Push(channel, message);
    });

    /// <summary>Pushes a record as it is now.</summary>
    public void TellOf(OvObject record) => InWorld(world => world.Player(Id).PushUpdate(record));

    /// <summary>
    /// Sends a request as this player's game would, with the checksum that its answer wants, and
    /// gives back the reply's root. A token among the values is sent in place of the player's own.
    /// </summary>
    public XElement Ask(string path, params IEnumerable<(string Name, object Value)> values)
    {
        Dictionary<string, string> form = values.Append(("accessToken", Token)).DistinctBy(value => value.Item1)
            .ToDictionary(value => value.Item1, value => $"{value.Item2}");
        if ((recipes.Value.GetValueOrDefault(path) ?? recipes.Value.GetValueOrDefault(path.Replace("/WebApi", ""))) is { } recipe)
        {
            ChecksumKeys keys = new();
            form.TryAdd("clientDateTime", $"{Now:s}");
            form.TryAdd("checksum",
                Checksums.OfText(string.Concat(recipe.Split(' ').Select(name => name == "key" ? keys.Key : form[name])),
                    keys, useNewChecksum: true));
        }
        using HttpResponseMessage reply = web.PostAsync(Address + path, new FormUrlEncodedContent(form)).Result;
        return XElement.Parse(reply.Content.ReadAsStringAsync().Result);
    }

    private T InWorld<T>(Func<World, T> action) => (server?.Running ?? TestServer.Instance).Do(action, Clock).GetAwaiter().GetResult();

    private void InWorld(Action<World> action) => InWorld(world =>
    {
        action(world);
        return true;
    });

    private sealed class HeldServer : IDisposable
    {
        private readonly ManualResetEventSlim isHeld = new(), mayGoOn = new();
        private readonly Task holding;

        public HeldServer(Player player)
        {
            holding = Task.Run(() => player.InWorld(_ =>
            {
                isHeld.Set();
                mayGoOn.Wait();
            }));
            isHeld.Wait();
        }

        public void Dispose()
        {
            mayGoOn.Set();
            holding.Wait();
            isHeld.Dispose();
            mayGoOn.Dispose();
        }
    }
}
