using System.Globalization;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;

namespace Orvane.Game.Regional.League.Home;

/// <summary>
/// From a challenge to the battle. The texts are what the server wants to know of it, with a bar between them: the league's game, and
/// what the attack costs in arcs.
/// </summary>
public sealed partial class LeagueMainSceneController
{
    private const string Calling = "获取对战信息中...";

    /// <summary>Fights for a place in the ranks.</summary>
    public void AcceptLeagueBattle(int targetuserid, string leagueStrs, int clientHp)
    {
        AlertController.ShowWaitPanel(Calling.Translate());
        BattleManager.Instance.CreateLeagueBattle(this.WhileHere<string>(static ended => BattleDataAcquired(ended, RenewArenas)), targetuserid, leagueStrs, clientHp, 0);
    }

    /// <summary>Fights for so many points.</summary>
    public void AcceptLeagueBrawlBattle(int useScore, string leagueStrs, int clientHp)
    {
        AlertController.ShowWaitPanel(Calling.Translate());
        BattleManager.Instance.CreateLeagueBrawlBattle(this.WhileHere<string>(static ended => BattleDataAcquired(ended)), useScore, leagueStrs, clientHp, 0);
    }

    /// <summary>Somebody else was quicker: the player sees how the arenas stand now.</summary>
    private static void RenewArenas() => ChinaLeagueManager.Instance.RequestChinaLeagueInfo(ChinaLeagueDataType.RequestChinaLeagueRankInfo, null,
        $"{ChinaLeagueManager.Instance.ChinaLeagueMainData?.LeagueSetting?.Season}", false);

    /// <param name="refused">When the player has read why there is no battle.</param>
    private static void BattleDataAcquired(Outcome<string> ended, Action? refused = null)
    {
        AlertController.HideWaitPanel();
        if (!ended.Succeeded)
        {
            AlertController.ShowAlert("Oops".Translate(), ended.Message, true, refused);
            return;
        }
        if (ended.Value.Split('|') is [_, var cost] && int.TryParse(cost, CultureInfo.InvariantCulture, out int arcs) && ChinaLeagueManager.Instance.ChinaLeagueMainData is { } purse) purse.ElectricArc -= arcs;
        BattleLoading.Begin(BattleManager.Instance.currentBattle!);
    }
}
