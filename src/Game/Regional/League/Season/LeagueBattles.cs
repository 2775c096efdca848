using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Starlog;

namespace Orvane.Game.Regional.League.Season;

/// <summary>The player's last battles in a game of the league. Those in which somebody attacked them can be watched.</summary>
public sealed class LeagueBattles : Component
{
    private const int Shown = 10;

    private ScrollList battleItemTrans = null!;
    private SceneObject noBattlesText = null!;

    /// <summary>Fetches the battles before it shows them.</summary>
    public void Load(ChinaLeagueGameType game)
    {
        AlertController.ShowWaitPanel();
        BattleManager.Instance.GetChinaLeagueBattles(_ =>
        {
            AlertController.HideWaitPanel();
            if (this.Exists()) ShowFetched();
        }, Shown, 0, game);
    }

    /// <summary>Shows the battles that were fetched last.</summary>
    public void ShowFetched()
    {
        StarlogEntry[] battles = [.. StarlogEntry.Of(BattleManager.Instance.GetChinaLeagueBattleList())
            .Select(static entry => entry with { IsOfRegionalLeague = true })];
        battleItemTrans.Show(battles);
        noBattlesText.Active = battles.Length == 0;
    }
}
