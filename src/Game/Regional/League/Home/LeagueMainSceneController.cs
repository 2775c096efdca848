using Orvane.Game.Home.Scene;

namespace Orvane.Game.Regional.League.Home;

/// <summary>The league's home: a ship of its own, and the way to the league's battles. Nobody visits the player here.</summary>
public sealed partial class LeagueMainSceneController : MainSceneController
{
    /// <summary>Null outside the league's home.</summary>
    public static new LeagueMainSceneController? Instance => MainSceneController.Instance as LeagueMainSceneController;

    protected override GameSceneName SceneName => GameSceneName.LeagueMainScene;

    protected override string Music =>
        ChinaLeagueManager.Instance.currChinaLeagueGameType == ChinaLeagueGameType.BrawlGame
            ? "ChinaBrawlBattleBGM" : "ChinaLeagueBattleBGM";

    protected override float HeadHeight => 20;

    protected override void ReportArrival() { }

    protected override void ReceivePlayer() { }
}
