using Orvane.Game.Regional.League.Home;

namespace Orvane.Game.Store.Visitors;

/// <summary>Tells of the regional league, and leads there.</summary>
public sealed class NewLeagueBlimp : Blimp
{
    private const int FromAirship = 0;

    protected override float spawnDelay => 1.5f;

    public override void Visit() => LeagueEntrance.Instance?.OnClickGotoLeagueSceneButton(FromAirship);
}
