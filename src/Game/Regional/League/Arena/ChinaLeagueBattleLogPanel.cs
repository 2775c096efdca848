using Orvane.Game.Regional.League.Season;

namespace Orvane.Game.Regional.League.Arena;

/// <summary>The player's last battles in the league. Whoever opens it has fetched them.</summary>
public sealed class ChinaLeagueBattleLogPanel : MenuPanel
{
    private LeagueBattles battles = null!;

    protected override void Start() => battles.ShowFetched();
}
