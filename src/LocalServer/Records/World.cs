using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Everything on this server, for the length of one answer: the game's tables and the records of all players. Each record
/// exists once in it: what one method changes, the next one sees. Only what is saved is kept.
/// </summary>
public sealed partial class World : Lookups
{
    /// <summary>The owner of what belongs to no player.</summary>
    private const int Nobody = 0;

    internal const string Missing = "That isn't there any more.", NotHere = "This can't be done here.";
    internal const string NotRegional = "The usual edition is played here. Please start the game without --regional.";

    private Store? open;
    private readonly Dictionary<(string Kind, long Id), (OvObject Record, int Owner)> known = [];
    private readonly HashSet<(string Kind, long Id)> changed = [];

    /// <summary>Owners on a stage, each with their next number.</summary>
    private readonly Dictionary<int, int> stages = [];

    /// <summary>Each record as it was last read or saved, to find what is changed but not saved.</summary>
    private readonly Dictionary<OvObject, OvObject> saved = new(ReferenceEqualityComparer.Instance);

    /// <summary>The players by what their ships belong to: their own id, or that of a layout in the league.</summary>
    private readonly Dictionary<int, Player> players = [];

    internal World(Store store, DesignTables tables, Hub hub, ServerOptions options, DateTime now)
    {
        open = store;
        Hub = hub;
        Tables = tables;
        Options = options;
        CurrentTime = new DateTime(now.Ticks - now.Ticks % TimeSpan.TicksPerSecond, DateTimeKind.Utc);
        Fraction = now - CurrentTime;
    }

    public DesignTables Tables { get; }
    public ServerOptions Options { get; }

    /// <summary>The moment of this answer, in whole seconds.</summary>
    public override DateTime CurrentTime { get; }

    /// <summary>How much later it is already. Games tell the price of a wait by the very moment, and a second can cost a ridudiv.</summary>
    internal TimeSpan Fraction { get; }

    /// <summary>The player who asks; null when anybody may. The rules that apply to a record are its owner's, whoever asks.</summary>
    public Player? Asker { get; internal set; }

    public override bool IsRegional => Options.IsRegional;

    public override Setting Setting => field ??= SettingAnswers.Compose(this);

    internal Random BattleLuck => field ??= Options.BattleLuck(CurrentTime);

    internal Hub Hub { get; }

    private Store Store =>
        open ?? throw new InvalidOperationException("This answer has been given: look up before it what slow work needs, "
            + "and after it what is changed.");

    /// <summary>What is to be told once the answer's changes are kept.</summary>
    internal List<(string Channel, OvMessage Message)> Pushed { get; } = [];

    /// <summary>Goes up with every change aboard of a ship.</summary>
    internal int Version { get; private set; }

    public Player Player(int id) => players.TryGetValue(id, out Player? known) && known.Id == id ? known : players[id] = new(this, id);

    /// <summary>
    /// A player who owns things for the length of this answer only. Nothing of it is kept, so it can be made for a mere look.
    /// </summary>
    /// <param name="firstNumber">That of their first record, so that the next look finds the same.</param>
    internal Player Stage(int id, int firstNumber)
    {
        stages.Add(id, firstNumber);
        return Player(id);
    }

    internal bool IsOnStage(int owner) => stages.ContainsKey(owner);

    /// <summary>A new player with this account.</summary>
    public Player Welcome(OvUser user)
    {
        user.Id = Store.NextId();
        // The first day's offer can be had on that day.
        user.RidudivFromTill -= TillHours.FillsInDay;
        Save(user, user.Id);
        return Player(user.Id);
    }

    /// <summary>The player is gone, with everything that was theirs.</summary>
    public void Forget(Player player) => Forget([player.Id, .. player.All<Layout>().Select(layout => layout.LayoutId)]);

    /// <summary>The player is gone, and nobody can read of them in the file any more.</summary>
    public void Erase(Player player)
    {
        Forget(player);
        Store.Wipe();
    }

    /// <summary>Forgets only what is aboard of the layout's ship.</summary>
    internal void Forget(Layout layout) => Forget([layout.LayoutId]);

    private void Forget(HashSet<int> owners)
    {
        foreach (int owner in owners) changed.UnionWith(Store.DeleteOf(owner));
        foreach (((string Kind, long Id) key, (OvObject record, int owner)) in known.ToArray())
        {
            if (!owners.Contains(owner)) continue;
            known.Remove(key);
            saved.Remove(record);
        }
        Version++;
    }

    /// <summary>Whose token it is.</summary>
    public Player PlayerOf(string token)
    {
        Session session = Find<Session>(IdOf(token)) ?? throw new Refusal("Please sign in again.", ErrorCode.CriticalError);
        Player player = OwnerOf(session);
        player.Session = session;
        return player;
    }

    /// <summary>Tells all who listen to a channel now, such as "public-en" or "market". It is kept nowhere.</summary>
    public void Push(string channel, OvMessage message)
    {
        // What is told again is as old as before.
        if (message.MessageDate == default) message.MessageDate = CurrentTime;
        Pushed.Add((channel, message));
    }

    /// <summary>Tells all who listen how far many are together with a task.</summary>
    internal void PushTask(string channel, OvObject task) => Push(channel, new()
    {
        MessageType = MessageType.Task,
        ActivityType = ActivityType.ModelUpdate,
        Argument = task.GetType().Name,
        ActivityArgument = task.Serialize(),
    });

    /// <summary>That of whoever asks without having signed in.</summary>
    internal string Language { get; set; } = Phrasebooks.English;

    /// <summary>A text as the player reads it who asks: see <see cref="Player.Say"/>.</summary>
    public string Say(string text, params object?[] values) => Asker?.Say(text, values) ?? Tables.Say(text, Language, values);

    /// <summary>
    /// What a captain has done runs over the screen of everybody who plays the regional edition now, in their own language. Whoever has
    /// blocked them hears nothing of it.
    /// </summary>
    public void Announce(int captain, string news, params object?[] values)
    {
        foreach (int reader in Hub.Readers.Where(reader => !FriendAnswers.HasBlocked(Player(reader), captain)))
            Push(Hub.Notices, new() { ToUserId = reader, MessageString = Player(reader).Say(news, values) });
    }

    /// <summary>Whose record it is.</summary>
    public Player OwnerOf(OvObject record) =>
        HolderOf(record) ?? throw new InvalidOperationException($"This {record.GetType().Name} has never been saved.");

    public override Lookups Of(OvObject record) => HolderOf(record)?.Lookups ?? this;

    /// <summary>The design or the record of that id, whoever owns it.</summary>
    public T? Find<T>(long id) where T : OvObject, new()
    {
        Kind kind = Kind.Of(typeof(T));
        if (kind.IsTable) return Tables.Find<T>(id);
        if (known.TryGetValue((kind.Name, id), out (OvObject Record, int Owner) entry)) return (T)entry.Record;
        return Store.Find(kind.Name, id) is { } row ? (T)Remember(kind, row) : null;
    }

    public override T? Find<T>(int id) where T : class => Find<T>((long)id);

    public override IReadOnlyList<T> ListOf<T>() => Kind.Of(typeof(T)).IsTable ? Tables.All<T>() : [];

    public T Get<T>(long id) where T : OvObject, new() => Find<T>(id) ?? throw new Refusal(Missing);

    /// <summary>Like <see cref="Player.Later"/>, where nobody has signed in yet.</summary>
    public Reply Later<T>(Func<T> work, Func<World, T, object> book) =>
        new() { Awaited = new(Asker?.Lookups ?? this, () => work(), (world, result) => book(world, (T)result!)) };

    /// <summary>
    /// The records of all players, oldest first. Each is read for it,
    /// so what is many is better asked for in one of the next ways.
    /// </summary>
    public List<T> All<T>() where T : OvObject, new() => List<T>(null);

    /// <summary>
    /// The records with that value in the field by which their kind is
    /// looked up (see <see cref="Kind"/>), such as the tasks of a fleet.
    /// </summary>
    public List<T> All<T>(object mark) where T : OvObject, new()
    {
        Kind kind = Kind.Of(typeof(T));
        if (kind.MarkField == null)
            throw new InvalidOperationException($"Nobody looks up {typeof(T).Name} by a field. "
                + $"If that is to be, name the field in {nameof(Kind)}.");
        return Hold<T>(kind, Store.ListBy(kind.Name, mark));
    }

    /// <summary>
    /// What everybody may see of all records of that kind, in no order and ready in memory. It has to be the same for everybody, and
    /// nobody changes it.
    /// </summary>
    public IEnumerable<T> Shown<T>(Func<T, T?> show) where T : OvObject, new() => Store.Gallery.All(this, show);

    public T? Shown<T>(long id, Func<T, T?> show) where T : OvObject, new() => Store.Gallery.Find(this, id, show);

    /// <summary>The ids of what this answer has written or deleted.</summary>
    internal long[] Changed<T>() => [.. changed.Where(record => record.Kind == Kind.Of(typeof(T)).Name).Select(record => record.Id)];

    /// <summary>What the asker was told when they asked the same before; null when it is new or has changed nothing.</summary>
    internal string? AnswerTo(string number) =>
        Asker is { } player && number.Length > 0 ? Store.AnswerTo(player.Id, number) : null;

    internal void KeepAnswer(string number, string text)
    {
        if (Asker is { } player && number.Length > 0 && Store.IsChanging) Store.KeepAnswer(player.Id, number, text, CurrentTime);
    }

    public override void Warn(string text) => Options.OnWarning(text);

    /// <summary>The id of what is found by a text, such as a device key: a digest, so that the text itself needn't be kept.</summary>
    public static long IdOf(string text) =>
        BinaryPrimitives.ReadInt64LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes(text))) & long.MaxValue;

    internal int NextId() => Store.NextId();

    /// <summary>A number for a record of that owner, or for what is kept within one.</summary>
    internal int NextId(int owner) => stages.ContainsKey(owner) ? stages[owner]++ : Store.NextId();

    /// <summary>Whose record it is, in whatever form; null when nobody has it yet.</summary>
    internal Player? HolderOf(OvObject record)
    {
        if (HolderIdOf(record) is not { } id) return null;
        return players.TryGetValue(id, out Player? holder) ? holder
            : IsRegional && Find<Layout>(id) is { } layout ? InLayout(layout) : Player(id);
    }

    internal int? HolderIdOf(OvObject record)
    {
        Kind kind = Kind.Of(record.GetType());
        return known.TryGetValue((kind.Name, kind.IdOf(record)), out (OvObject Record, int Owner) entry) ? entry.Owner : null;
    }

    /// <summary>The layout's owner, aboard the ship that belongs to it.</summary>
    internal Player InLayout(Layout layout) =>
        players.TryGetValue(layout.LayoutId, out Player? known) ? known : players[layout.LayoutId] = new(this, OwnerOf(layout), layout);

    internal List<T> List<T>(int? owner) where T : OvObject, new()
    {
        Kind kind = Kind.Of(typeof(T));
        if (kind.IsTable) throw new InvalidOperationException($"{typeof(T).Name} is in the game's tables: ask World.Tables for it.");
        if (owner is { } one && IsOnStage(one))
            return [.. known.Where(entry => entry.Key.Kind == kind.Name && entry.Value.Owner == one).OrderBy(entry => entry.Key.Id)
                .Select(entry => (T)entry.Value.Record)];
        return Hold<T>(kind, Store.List(kind.Name, owner));
    }
}
