using System.Security.Cryptography;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Rules.Requirements;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>A player, and what they own: every id that a request names is looked up here, so that it is theirs.</summary>
public sealed partial class Player
{
    private (int Version, OvMainShip? Ship)? assembled;

    internal Player(World world, int id)
    {
        World = world;
        Id = id;
        Lookups = new PlayerLookups(this);
    }

    public int Id { get; }

    /// <summary>The one in which they ask; null for a player who is only spoken of.</summary>
    public Session? Session { get; internal set; }

    public World World { get; }

    /// <summary>What rules come to for this player.</summary>
    internal Lookups Lookups { get; }

    public DateTime Now => World.CurrentTime;

    /// <summary>How far their game has followed what its rooms make for battles, for a request that begins with that.</summary>
    internal DateTime SeesAmmunitionUntil { get => field == default ? Now : field; set; }

    /// <summary>
    /// The ship with all that is aboard, for rules and for a look. Its rooms, crew and items are the player's own records and
    /// can be saved; what is the ship's own is changed in <c>Get&lt;OvShip&gt;()</c>. What it holds and can do follows from its
    /// owner's research, whoever asks.
    /// </summary>
    public OvMainShip Ship => ShipIfAny ?? throw new Refusal(World.Missing);

    internal OvMainShip? ShipIfAny
    {
        get
        {
            if (assembled?.Version != World.Version) assembled = (World.Version, Assemble());
            return assembled.Value.Ship;
        }
    }

    /// <summary>
    /// What belongs to a player always goes by their own research, ship and account. Only where rules know of no record, as in
    /// <c>design.IsResearched</c>, the one who asks counts; for another player say so:
    /// <code>using Player.Scope rules = defender.Rules();</code>
    /// </summary>
    public Scope Rules()
    {
        Scope scope = new(Lookups.Current);
        Lookups.Current = Lookups;
        return scope;
    }

    /// <summary>What a player has exactly one of, such as the ship.</summary>
    public T Get<T>() where T : OvObject, new() => All<T>().FirstOrDefault() ?? throw new Refusal(World.Missing);

    public T Get<T>(long id) where T : OvObject, new() => Find<T>(id) ?? throw new Refusal(World.Missing);

    public T? Find<T>(long id) where T : OvObject, new()
    {
        World.CatchUp(this, typeof(T));
        return World.Find<T>(id) is { } found && World.HolderIdOf(found) == OwnerOf(typeof(T)) ? found : null;
    }

    /// <summary>All that they own of that kind, oldest first; what is numbered by <see cref="World.IdOf"/> comes in no order.</summary>
    public List<T> All<T>() where T : OvObject, new()
    {
        World.CatchUp(this, typeof(T));
        return World.List<T>(OwnerOf(typeof(T)));
    }

    /// <summary>
    /// Keeps the record as it is now, as this player's: a new one gets its
    /// number. Another player's is refused: see <see cref="World.Give"/>.
    /// </summary>
    public T Save<T>(T record) where T : OvObject
    {
        World.Save(record, OwnerOf(record.GetType()));
        return record;
    }

    public void Delete(OvObject record) => World.Delete(record, OwnerOf(record.GetType()));

    /// <summary>Whether they have what a requirement of the tables asks for, such as "shiplevel>=5".</summary>
    public bool Meets(string requirement)
    {
        using Scope rules = Rules();
        return ExpressionHelper.EvaluateForPlayer(requirement);
    }

    /// <summary>
    /// Leaves slow work to a worker, so that nobody else waits for it, and goes on with its result. What was saved before is kept. The
    /// work reads what was looked up before it, and changes nothing of that. What follows gets the player as they are by then.
    /// </summary>
    public Reply Later<T>(Func<T> work, Func<Player, T, Reply> book) => World.Later(work, (world, result) => book(world.Asker!, result));

    internal string Language => World.Find<OvUser>(Id)?.LanguageKey ?? Phrasebooks.English;

    /// <summary>
    /// The text in the player's own language where somebody has written it down, else as it stands. "{0}" is the first value, which may be
    /// a text of the tables; what players call something stands as it is.
    /// </summary>
    public string Say(string text, params object?[] values) => World.Tables.Say(text, Language,
        [.. values.Select(value => value is string name && NeighborNames.IsGiven(World, name) ? new GivenName(name) : value)]);

    /// <summary>Tells the player's running game. What is kept it finds again, should it not hear this.</summary>
    public void Push(OvMessage message)
    {
        message.ToUserId = Id;
        World.Push(ChannelNames.OfUser(Id), message);
    }

    /// <summary>
    /// Tells the player's running game of a record that it can't ask for any more. Of a room it takes the construction's start, of a
    /// ship the dates; a user is taken whole.
    /// </summary>
    public void PushUpdate(OvObject record) => Push(new()
    {
        MessageType = MessageType.System,
        ActivityType = ActivityType.ModelUpdate,
        // The game undoes escapes in it.
        ActivityArgument = record.Serialize().Replace("\\", "\\\\", StringComparison.Ordinal),
    });

    /// <summary>The account, for a change: what is counted by the day begins anew with each.</summary>
    public OvUser Today
    {
        get
        {
            OvUser user = Get<OvUser>();
            if (user.UpdateDate.Date < Now.Date) BeginDay(user);
            // A clock that was set back and forward begins no day twice.
            if (user.UpdateDate < Now) user.UpdateDate = Now;
            SeasonBook.TurnPage(this, user);
            return user;
        }
    }

    /// <summary>
    /// Begins a session on a device and ends those on others. The token is known to the client alone; here only its digest is kept.
    /// </summary>
    /// <param name="helmsman">The member of the fleet who steers, when this is its starbase.</param>
    public string SignIn(long deviceId = 0, int helmsman = 0)
    {
        // What the device sent before it signed in anew still comes with its last token, however long it has played with that.
        List<Session> sessions = All<Session>();
        Session? last = sessions.MaxBy(static session => session.BeginDate);
        foreach (Session session in sessions)
        {
            session.IsOver = true;
            if (session.DeviceId != deviceId || session != last && session.BeginDate < Now.AddHours(-1)) Delete(session);
            else Save(session);
        }
        World.ForgetChanges(this);
        string token = NewToken();
        Save(new Session { SessionId = World.IdOf(token), DeviceId = deviceId, HelmsmanId = helmsman, BeginDate = Now });
        return token;
    }

    /// <summary>The device signs this player in from now on. The token spares it the password.</summary>
    public string Trust(Device device)
    {
        string token = NewToken();
        device.RefreshId = World.IdOf(token);
        device.TrustDate = Now;
        World.Give(device, this);
        return token;
    }

    /// <summary>A token that nobody can guess.</summary>
    internal static string NewToken() => new Guid(RandomNumberGenerator.GetBytes(16)).ToString();

    private void BeginDay(OvUser user)
    {
        user.ServerFreeRidudivReceivedToday = user.ServerDailyRewardStatus = user.ServerDailyChallengeWinStreak = 0;
        user.ServerDrawsUsedToday = user.ServerTaskRerollCount = 0;
        user.ServerDailyPVPAttacks = user.ServerTotalBattleSearches = user.ServerTournamentBonusScore = 0;
        user.SituationOccurrencesString = user.DailyMissionsAttemptedString = "";
        user.ActivatedPromotionsString = IdList.Format([.. user.ActivatedPromotions.Where(id =>
            World.Find<OvPromotionDesign>(id)?.HasFlag(PromotionDesignFlag.SinglePurchasePerDay) != true)]);
        // A challenge that comes again is another one, even if the prizes of the last one were never fetched.
        if (World.Find<ChallengeDesign>(user.LastChallengeDesignId) is { } last && !user.HasJoined(last)) user.LastChallengeDesignId = 0;
    }

    private OvMainShip? Assemble()
    {
        if (All<OvShip>() is not [var own, ..]) return null;
        OvMainShip ship = new();
        ship.CopyFrom(own);
        ship.OvMainItems.Replace([.. All<OvMainItem>(), .. PurseAboard(own.ShipId)]);
        ship.OvMainRooms.Replace(All<OvMainRoom>());
        ship.OvMainCharacters.Replace(All<OvMainCharacter>());
        Dictionary<int, OvItem> items = ship.Items.ToDictionary(item => item.ItemId);
        foreach (OvRoom room in ship.Rooms) room.ModuleItems = Those(room.ModuleItemIds);
        // Guests wear what is theirs.
        foreach (OvCharacter member in ship.Characters)
            member.EquippedItems = [.. member.EquippedItemIds
                .Select(id => items.GetValueOrDefault(id) ?? member.GetItemByItemId(id)).OfType<OvItem>()];
        return ship;

        List<OvItem> Those(List<int> ids) => [.. ids.Where(items.ContainsKey).Select(id => items[id])];
    }

    /// <summary>Ends <see cref="Rules"/>.</summary>
    public readonly ref struct Scope(Lookups? last)
    {
        public void Dispose()
        {
            if (last != null) Lookups.Current = last;
        }
    }
}
