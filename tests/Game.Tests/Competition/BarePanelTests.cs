using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Store;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Competition;

public sealed class BarePanelTests
{
    [Fact]
    public void Panels_open_and_close_while_their_tables_are_empty()
    {
        HomeVisit visit = new(shipLevel: 3);
        visit.Do(static () =>
        {
            LeagueManager.Instance.OnParsingDesignFromUnionContainer(new() { LeagueContainer = new() });
            TournamentManager.Instance.OnParsingDesignFromUnionContainer(new() { DivisionDesignsContainer = new() });
            ChallengeManager.Instance.OnParsingDesignFromUnionContainer(new() { ChallengeDesignContainer = new() });
            RewardManager.Instance.OnParsingDesignFromUnionContainer(new() { RewardDesignsContainer = new() });
            Assert.Empty(LeagueManager.Instance.Leagues);
        });
        string[] panels = ["LeagueMenuPanel", "LegendaryPvPMenuPanel", "ShareReplayFriendPanel", "TournamentMenuPanel",
            "TournamentBattleMenuPanel", "TournamentRewardShopMenuPanel", "DivisionTournamentMenuPanel", "ChallengeMenuPanel"];
        foreach (string panel in panels)
        {
            visit.Game.ShowPanel(panel);
            Assert.True(visit.Game.IsShown($"{panel}(Clone)"), panel);
            visit.Do(static () => MenuPanelController.CloseAllMenuPanels());
            visit.Game.Run(1);
            Assert.False(visit.Game.IsShown($"{panel}(Clone)"), panel);
        }
        Assert.DoesNotContain(visit.Game.Log, static line => line.Level > LogLevel.Info);
    }
}
