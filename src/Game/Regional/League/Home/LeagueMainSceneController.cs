using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Home.Scene;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Regional.League.Home;

/// <summary>The league's home: a ship of its own, and the way to the league's battles. Nobody visits the player here.</summary>
public sealed class LeagueMainSceneController : MainSceneController
{
    private const string Calling = "获取对战信息中...";

    /// <summary>The number that old clients send.</summary>
    private const int ClientHp = 24;

    /// <summary>Null outside the league's home.</summary>
    public static new LeagueMainSceneController? Instance => MainSceneController.Instance as LeagueMainSceneController;

    protected override GameSceneName SceneName => GameSceneName.LeagueMainScene;

    protected override string Music =>
        ChinaLeagueManager.Instance.currChinaLeagueGameType == ChinaLeagueGameType.BrawlGame
            ? "ChinaBrawlBattleBGM" : "ChinaLeagueBattleBGM";

    protected override float HeadHeight => 20;

    /// <summary>Fights for a place in the ranks.</summary>
    public void AcceptLeagueBattle(ChinaLeagueRankDesign arena)
    {
        if (!IsReady()) return;
        BattleManager.Instance.CreateLeagueBattle(
            this.WaitForAnswer(ended => BattleDataAcquired(ended, arena.NeedElectricArcCount, RenewArenas), Calling.Translate()),
            arena.UserId, arena.Ranking, ClientHp);
    }

    /// <summary>Fights for so many points.</summary>
    public void AcceptLeagueBrawlBattle(int useScore, int arcs)
    {
        if (!IsReady()) return;
        BattleManager.Instance.CreateLeagueBrawlBattle(
            this.WaitForAnswer(ended => BattleDataAcquired(ended, arcs), Calling.Translate()), useScore, ClientHp);
    }

    protected override void ReportArrival() { }

    protected override void ReceivePlayer() { }

    private static bool IsReady()
    {
        bool isReady = LeagueRules.CanFight(My.Ship);
        if (!isReady) AlertController.ShowError("Your ship needs a reactor or somebody aboard before it can fight.".Translate());
        return isReady;
    }

    /// <summary>Somebody else was quicker: the player sees how the arenas stand now.</summary>
    private static void RenewArenas() =>
        ChinaLeagueManager.Instance.RequestChinaLeagueInfo(ChinaLeagueDataType.RequestChinaLeagueRankInfo, null,
            $"{ChinaLeagueManager.Instance.ChinaLeagueMainData?.LeagueSetting?.Season}", isautoClose: false);

    /// <param name="refused">When the player has read why there is no battle.</param>
    private static void BattleDataAcquired(Outcome ended, int arcs, Action? refused = null)
    {
        if (!ended.Succeeded)
        {
            AlertController.ShowError(ended.Message, refused);
            return;
        }
        ChinaLeagueManager.Instance.ChinaLeagueMainData?.ElectricArc -= arcs;
        BattleLoading.Begin(BattleManager.Instance.currentBattle!);
    }
}
