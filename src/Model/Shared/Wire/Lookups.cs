using Orvane.Model.Designs.Galaxy;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Galaxy;
using Orvane.Model.Shared.BattleReports;
using Orvane.Model.Shared.Payloads;

namespace Orvane.Model.Shared.Wire;

/// <summary>
/// How records reach designs, owners and the time. The game's managers answer on one side, the server's tables on the
/// other, a dictionary in tests. What only one side knows is virtual here and answers none.
/// </summary>
public abstract partial class Lookups
{
    private static readonly AsyncLocal<Lookups?> current = new();

    /// <summary>The lookups that count here and now: set by the game's run and by the server's dispatcher.</summary>
    public static Lookups Current
    {
        get => current.Value ?? throw new InvalidOperationException("No lookups are set here: Lookups.Current is async-local.");
        set => current.Value = value;
    }

    public PayloadKeys PayloadKeys { get; init; } = new();

    /// <summary>The picture that only the game's makers wear; 0 for none.</summary>
    public int AdministratorIconSpriteId { get; init; }

    /// <summary>Where players write to when the server names no address.</summary>
    public string SupportEmail { get; init; } = "support@orvane.example";

    /// <summary>The regional edition is played.</summary>
    public virtual bool IsRegional => false;

    /// <summary>The server's clock.</summary>
    public abstract DateTime CurrentTime { get; }

    /// <summary>The time by which rules of a battle go: in a replay, that of the battle it repeats.</summary>
    public DateTime BattleTime => CurrentBattle is { isReplay: true } battle ? battle.BattleDate : CurrentTime;

    /// <summary>The player: in the game who is signed in, on the server who asks.</summary>
    public virtual OvUser? CurrentUser => null;

    /// <summary>That player's own ship.</summary>
    public virtual OvMainShip? PlayerShip => null;

    /// <summary>The ship of an adventure, which fights without a battle.</summary>
    public virtual OvShip? TestPlayerShip => null;

    /// <summary>The battle that runs.</summary>
    public virtual OvBattle? CurrentBattle => null;

    /// <summary>What has happened in it so far.</summary>
    public virtual BattleReport? CurrentBattleReport => null;

    public virtual Setting? Setting => null;

    /// <summary>The player visits the fleet's starbase, where everything is paid with supplies.</summary>
    public virtual bool IsAtStarbase => false;

    /// <summary>The player is aboard their ship for the regional league.</summary>
    public virtual bool IsInLeague => false;

    /// <summary>A developer looks at what the store has, whoever may buy it.</summary>
    public virtual bool ShowsAllOffers => false;

    /// <summary>
    /// The world as the record's owner has it: their research, account and ship count for what is
    /// theirs, whoever asks. A game goes by its own player's all the time; a server has many players.
    /// </summary>
    public virtual Lookups Of(OvObject record) => this;

    /// <summary>
    /// The design or record of a class by its id. For an unknown id: none, or the placeholder that the game shows for it.
    /// </summary>
    public abstract T? Find<T>(int id) where T : OvObject, new();

    /// <summary>All designs of a class in the order of their table, or all records of it that the player has.</summary>
    public virtual IReadOnlyList<T> ListOf<T>() where T : OvObject, new() => [];

    /// <summary>The picture of that name. Only the game shows any.</summary>
    public virtual SpriteDesign? FindSprite(string key) => null;

    /// <summary>The ways between star systems that are open to the player's ship.</summary>
    public virtual StarMap ShipWays => StarMap.OfShips(this);

    /// <summary>The ways of what travels the galaxy by itself and gets in everywhere.</summary>
    public virtual StarMap MarkerWays => new(ListOf<StarSystemLinkDesign>());

    /// <summary>What the player has done at a marker of the galaxy map.</summary>
    public virtual UserMarker? FindUserMarker(int starSystemMarkerId) => null;

    /// <summary>A text of the game in the player's language.</summary>
    public virtual string Translate(string text) => text;

    /// <summary>Fills the places for values in the translated text; "{0}" is the first.</summary>
    public virtual string Translate(string text, params object?[] values) =>
        string.Format(LanguageFormat.English, Translate(text), values);

    /// <summary>Tells the developers of a fault in the data that the game can live with.</summary>
    public virtual void Warn(string text) { }

    /// <summary>A newer copy of the player's account has been merged into the held one.</summary>
    public virtual void OnUserMerged(OvUser user) { }
}
