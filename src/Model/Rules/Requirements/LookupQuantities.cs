using Orvane.Model.Records.Account;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Rules.Requirements;

/// <summary>Counts among the records of whoever plays here.</summary>
public sealed class LookupQuantities(OvShip? ship, OvUser? user) : PlayerQuantities(ship, user)
{
    protected override IReadOnlyList<OvResearch> Researches => Lookups.Current.ListOf<OvResearch>();
    protected override IEnumerable<OvSystemMarker> Markers => Lookups.Current.ListOf<OvSystemMarker>();
    protected override IEnumerable<UserSkin> Skins => Lookups.Current.ListOf<UserSkin>();
}
