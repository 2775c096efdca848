using Orvane.Model.Records.Account;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Progress;
using Orvane.Model.Rules.Requirements;

namespace Orvane.LocalServer;

/// <summary>Counts among what a player owns here, whoever asks.</summary>
internal sealed class StoredQuantities(Player player) : PlayerQuantities(player.ShipIfAny, player.Find<OvUser>(player.Id))
{
    protected override IReadOnlyList<OvResearch> Researches => player.All<OvResearch>();
    protected override IEnumerable<OvSystemMarker> Markers => player.All<OvSystemMarker>();
    protected override IEnumerable<UserSkin> Skins => player.All<UserSkin>();
}
