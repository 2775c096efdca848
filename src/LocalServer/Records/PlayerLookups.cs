using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;

namespace Orvane.LocalServer;

/// <summary>The world as one player has it: their account, their ship and their research decide what rules come to.</summary>
internal sealed class PlayerLookups(Player player) : Lookups
{
    public override bool IsRegional => player.World.IsRegional;
    public override bool IsAtStarbase => player.IsStarbase;
    public override bool IsInLeague => player.League > 0;
    public override DateTime CurrentTime => player.World.CurrentTime;
    public override OvUser? CurrentUser => player.Find<OvUser>(player.Id);
    public override OvMainShip? PlayerShip => player.ShipIfAny;
    public override Setting? Setting => player.World.Setting;

    /// <summary>A record that nobody has yet will be this player's.</summary>
    public override Lookups Of(OvObject record) => player.World.HolderOf(record)?.Lookups ?? this;

    public override T? Find<T>(int id) where T : class => player.World.Find<T>((long)id);

    public override IReadOnlyList<T> ListOf<T>() => Kind.Of(typeof(T)).IsTable ? player.World.Tables.All<T>() : player.All<T>();

    public override string Translate(string text) => player.Say(text);

    public override string Translate(string text, params object?[] values) => player.Say(text, values);

    public override void Warn(string text) => player.World.Warn(text);
}
