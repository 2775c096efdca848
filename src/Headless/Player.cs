using System.Reflection;
using System.Xml.Linq;
using Orvane.LocalServer;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Galaxy;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;

namespace Orvane.Headless;

/// <summary>A new player of the test server, with a clock of their own. Reads and changes what they own, behind the game's back.</summary>
public sealed partial class Player
{
    private const int Captain = 246, Gas = 2, Minerals = 3, LongLook = 9;

    private static readonly HttpClient web = new() { Timeout = Bench.LongestAnswer };

    /// <summary>What the checksums of the server's paths are made of.</summary>
    private static readonly Lazy<Dictionary<string, string?>> recipes = new(() => typeof(GameServer).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public))
        .SelectMany(method => method.GetCustomAttributes<ServesAttribute>()).ToDictionary(mark => mark.Path, mark => mark.Checksum));

    private readonly RestartingServer? server;
    private readonly GameServer? shared;

    private Player(RestartingServer? server = null)
    {
        this.server = server;
        if (server == null) shared = TestServer.Instance;
        Address = server?.AddressAt(Clock) ?? shared!.AddressAt(Clock);
    }

    private Player(RestartingServer? server, Func<World, LocalServer.Player> welcome) : this(server)
    {
        InWorld(world =>
        {
            LocalServer.Player player = welcome(world);
            player.Save(new Device { DeviceId = World.IdOf(DeviceKey) });
            Id = player.Id;
            Token = player.SignIn();
        });
    }

    /// <summary>All that a game can ask the server.</summary>
    internal static IEnumerable<string> Paths => recipes.Value.Keys;

    public int Id { get; private set; }

    /// <summary>The token of the last game that signed in.</summary>
    public string Token { get; private set; } = "";

    /// <summary>All that the last answer has changed, as its reply tells the game.</summary>
    public XElement Changes { get; private set; } = new(ChangeSpan.Records);

    /// <summary>That of the device on which they play.</summary>
    public string DeviceKey { get; } = $"{Guid.NewGuid()}";

    public TestClock Clock { get; } = new();
    public DateTime Now => Clock.GetUtcNow().UtcDateTime;

    /// <summary>The server's address for this player's game.</summary>
    public string Address { get; }

    /// <summary>Somebody whom the server doesn't know before they play.</summary>
    public static Player New(RestartingServer? server = null) => new(server);

    /// <summary>Somebody who has an account there, and comes at that time with a new device.</summary>
    public static Player Known(int id, RestartingServer server, DateTime now)
    {
        Player player = new(server, world => world.Player(id));
        player.Clock.Move(now - player.Now);
        return player;
    }

    /// <summary>
    /// Somebody who has played for a while: a ship of that level that has been fought with, its crew, and half-full stores.
    /// </summary>
    public static Player AtHome(int shipLevel = 1, RestartingServer? server = null, RoomType? room = null) =>
        AtHome(server, world => world.Tables.All<ReadyShip>().FirstOrDefault(ship =>
            ship.ShipUse == (shipLevel == 1 ? "Starter" : "Opponent") && world.Get<ShipDesign>(ship.ShipDesignId).ShipLevel == shipLevel
            && (room is not { } wanted || ship.Rooms.Exists(its => world.Get<RoomDesign>(its.RoomDesignId).RoomType == wanted))));

    /// <summary>Somebody with that ship of the tables, who has been wherever it gets in.</summary>
    public static Player Aboard(int readyShipId)
    {
        Player player = AtHome(null, world => world.Tables.Find<ReadyShip>(readyShipId));
        player.ExploreAll();
        return player;
    }

    /// <summary>They have been to every star where their ship gets in.</summary>
    public void ExploreAll()
    {
        List<OvUserStarSystem> known = All<OvUserStarSystem>();
        IEnumerable<int> systems = See(static own =>
            own.World.Tables.All<StarSystemDesign>().Where(system => own.Meets(system.RequirementString))
                .Select(static system => system.StarSystemId).ToList());
        foreach (int system in systems)
        {
            OvUserStarSystem knowledge = known.Find(old => old.StarSystemId == system) ?? new() { UserId = Id, StarSystemId = system };
            knowledge.ExplorationPercentage = 100;
            Save(knowledge);
        }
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
            // Whatever their ship, the till pays for a first pack.
            RidudivFromTill = -500,
            LastLoginDate = world.CurrentTime,
            LastHeartBeatDate = world.CurrentTime.AddHours(-1),
            TutorialStatus = (int)TutorialStep.EndAITutorial,
            TipStatus = long.MaxValue,
            ShipDesignId = plan.ShipDesignId,
            IconSpriteId = world.Get<CharacterDesign>(captain).ProfileSpriteId,
        });
        OvShip ship = Shipyard.HandOver(plan, captain, player);
        // Visitors come to those alone who expect them.
        player.Save(new LastVisit { Date = DateTime.MaxValue.Date });
        player.Save(new SeasonGift { UserSeasonId = player.Change(static _ => { }).UserSeason?.UserSeasonId ?? 0 });
        if (shipLevel == 1) return player;
        foreach (OvMainRoom room in player.All<OvMainRoom>().Where(static room => room.RoomDesign!.UsesCharges))
        {
            room.CapacityUsed = 0;
            player.Save(room);
        }
        player.Save(new OvResearch { ResearchDesignId = LongLook, ShipId = ship.ShipId, ResearchState = ResearchState.Completed });
        ShipDesign hull = world.Get<ShipDesign>(ship.ShipDesignId);
        player.Save(new OvMainItem { ItemDesignId = Gas, Quantity = hull.GasCapacity / 2, ShipId = ship.ShipId });
        player.Save(new OvMainItem { ItemDesignId = Minerals, Quantity = hull.MineralCapacity / 2, ShipId = ship.ShipId });
        return player;
    });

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

    /// <summary>From now on somebody may be at the door before the player is home.</summary>
    public void ExpectVisitors() => Change<LastVisit>(visit => visit.Date = Now);

    /// <summary>They have won so many points in the season, and may have bought its pass.</summary>
    public void GiveSeason(int points, bool hasPass = false) => InWorld(world =>
    {
        LocalServer.Player player = world.Player(Id);
        if (hasPass) player.Change(user =>
        {
            user.UserSeason!.PurchaseVIPStatus = PurchaseVIPStatus.VIP;
            user.UserSeason.PurchaseVIPDate = player.Now.AddSeconds(-1);
        });
        player.Receive(new(CurrencyType.PassPoints, points), Rest.Comes);
    });

    /// <summary>Looks at the player as the server's answers do.</summary>
    public T See<T>(Func<LocalServer.Player, T> look) => InWorld(world => look(world.Player(Id)));

    /// <summary>Changes the player as the server's answers do.</summary>
    public void Do(Action<LocalServer.Player> change) => InWorld(world => change(world.Player(Id)));

    public T Do<T>(Func<LocalServer.Player, T> change) => See(change);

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
        if (recipes.Value.GetValueOrDefault(path) is { } recipe)
        {
            ChecksumKeys keys = new();
            form.TryAdd("clientDateTime", $"{Now:s}");
            form.TryAdd("checksum",
                Checksums.OfText(string.Concat(recipe.Split(' ').Select(name => name == "key" ? keys.Key : form[name])),
                    keys, useNewChecksum: true));
        }
        using FormUrlEncodedContent body = new(form);
        return Post(path, body);
    }

    public XElement Post(string pathAndQuery, HttpContent body)
    {
        using HttpResponseMessage reply = web.PostAsync(Address + pathAndQuery, body).Result;
        XElement root = XElement.Parse(reply.Content.ReadAsStringAsync().Result);
        // Whoever asks reads what is meant for them, as the game does.
        Changes = root.Element(ChangeSpan.Records) ?? new(ChangeSpan.Records);
        if (Changes.Parent != null) Changes.Remove();
        return root;
    }

    private T InWorld<T>(Func<World, T> action) => (shared ?? server!.Running).Do(action, Clock).GetAwaiter().GetResult();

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
