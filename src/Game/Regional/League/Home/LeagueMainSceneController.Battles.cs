using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;

namespace Orvane.Game.Regional.League.Home;

/// <summary>Leads from a challenge to the battle. Each attack costs arcs, once there is somebody to fight.</summary>
public sealed partial class LeagueMainSceneController
{
    private const string Calling = "获取对战信息中...";

    /// <summary>The number that old clients send.</summary>
    private const int ClientHp = 24;

    /// <summary>Fights for a place in the ranks.</summary>
    public void AcceptLeagueBattle(int targetUserId, int arcs)
    {
        AlertController.ShowWaitPanel(Calling.Translate());
        BattleManager.Instance.CreateLeagueBattle(this.WhileHere(ended => BattleDataAcquired(ended, arcs, RenewArenas)), targetUserId,
            ClientHp);
    }

    /// <summary>Fights for so many points.</summary>
    public void AcceptLeagueBrawlBattle(int useScore, int arcs)
    {
        AlertController.ShowWaitPanel(Calling.Translate());
        BattleManager.Instance.CreateLeagueBrawlBattle(this.WhileHere(ended => BattleDataAcquired(ended, arcs)), useScore, ClientHp);
    }

    /// <summary>Somebody else was quicker: the player sees how the arenas stand now.</summary>
    private static void RenewArenas() =>
        ChinaLeagueManager.Instance.RequestChinaLeagueInfo(ChinaLeagueDataType.RequestChinaLeagueRankInfo, null,
            $"{ChinaLeagueManager.Instance.ChinaLeagueMainData?.LeagueSetting?.Season}", false);

    /// <param name="refused">When the player has read why there is no battle.</param>
    private static void BattleDataAcquired(Outcome ended, int arcs, Action? refused = null)
    {
        AlertController.HideWaitPanel();
        if (!ended.Succeeded)
        {
            AlertController.ShowError(ended.Message, refused);
            return;
        }
        if (ChinaLeagueManager.Instance.ChinaLeagueMainData is { } purse) purse.ElectricArc -= arcs;
        BattleLoading.Begin(BattleManager.Instance.currentBattle!);
    }
}
