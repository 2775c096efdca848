using Orvane.Game.Regional.League;
using Orvane.Game.Regional.League.Layouts;

namespace Orvane.Game.Tests.Regional.League.Layouts;

public sealed class LayoutTests
{
    [Theory]
    [InlineData(ShipLayout.recommendIndex, false, false, false, "use")]
    [InlineData(1, false, false, false, "save")]
    [InlineData(1, false, true, true, "save")]
    [InlineData(1, true, true, false, "defend")]
    [InlineData(1, true, true, true, "")]
    [InlineData(1, true, false, true, "save use")]
    [InlineData(1, true, false, false, "save use defend")]
    public void What_can_be_done_depends_on_what_a_layout_is_for(int index, bool isSaved, bool isInUse, bool isDefence, string offered)
    {
        ShipLayout layout = new(index, isSaved ? DateTime.UnixEpoch : null, isInUse, isDefence);
        (bool, string)[] actions = [(layout.CanBeSaved, "save"), (layout.CanBeUsed, "use"), (layout.CanDefend, "defend")];
        Assert.Equal(offered, string.Join(' ', actions.Where(static action => action.Item1).Select(static action => action.Item2)));
    }

    [Fact]
    public void A_ship_is_saved_defends_and_is_used_in_place_of_the_first()
    {
        using RestartingServer server = new(isRegional: true);
        Player player = Player.AtHome(4, server);
        Bench game = player.PlayAboard();
        player.JoinLeague(game);
        game.GoToLeague(ChinaLeagueGameType.LeagueGame);
        Open();
        // Until another one is chosen, the ship in use defends.
        Assert.Equal((false, false), (game.IsShown("useBtn"), game.IsShown("defendBtn")));
        Choose(2);
        foreach (string button in new[] { "saveBtn", "okButton", "defendBtn", "okButton" })
        {
            game.Click(button);
            game.Settle(1);
        }
        Assert.Equal((1, 2), InUse());
        game.Click("useBtn");
        game.Settle(5);
        Assert.Equal((2, 2), InUse());
        Open();
        Assert.False(game.IsShown("useBtn"));

        // The server boards the first ship again, and the game doesn't hear of it at once.
        Choose(1);
        server.Loses = static path => path.Contains("UseSaveIndex", StringComparison.Ordinal);
        game.Click("useBtn");
        game.Settle(1);
        server.Loses = static _ => false;
        game.Settle(10);
        Assert.Equal(1, InUse().Item1);
        Assert.Empty(new Books(game, player).Compare());

        // Each way to the recommended ship leads through a question.
        foreach (string news in new[] { "is a new copy", "is as you left it" })
        {
            Open();
            Choose(ShipLayout.recommendIndex);
            game.Click("useBtn");
            game.Run(1);
            Assert.Contains(news, game.TextOf("OptionPanel(Clone)/content"));
            game.Click("okButton");
            game.Settle(5);
            Open();
            Choose(1);
            game.Click("useBtn");
            game.Settle(5);
        }

        void Open()
        {
            game.Do(static () => LeagueMenus.Open<ChinaLeagueShipListPanel>());
            game.Run(1);
        }

        void Choose(int index)
        {
            game.Do(() =>
                game.Stage.Find<ChinaLeagueShipListPanel>()!.Object.GetAllBelow<ShipLayoutItem>()
                    .Single(card => card.Record.Index == index).Pick());
            game.Run(0.2f);
        }

        (int, int) InUse() =>
            game.Ask(() =>
                (ChinaLeagueManager.Instance.GetCurUseShipLayoutIndex(), ChinaLeagueManager.Instance.GetDefendShipLayoutIndex()));
    }
}
