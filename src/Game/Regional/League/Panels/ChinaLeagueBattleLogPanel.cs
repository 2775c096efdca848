namespace Orvane.Game.Regional.League.Panels;

/// <summary>The last battles of the game that the player is in. Whoever opens it has fetched them.</summary>
public sealed class ChinaLeagueBattleLogPanel : MenuPanel
{
    private LeagueBattles battles = null!;

    protected override void Start() => battles.ShowFetched();
}
