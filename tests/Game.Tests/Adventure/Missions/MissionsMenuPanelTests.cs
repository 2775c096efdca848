using Orvane.Headless;
using Orvane.Model.Records.Crew;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Tests.Adventure.Missions;

public sealed class MissionsMenuPanelTests
{
    [Fact]
    public void Before_a_fight_captains_read_who_has_to_level_up_to_learn_more()
    {
        Bench game = Player.AtHome(shipLevel: 3).PlayAboard();
        game.ShowPanel("MissionsMenuPanel");
        Assert.False(game.IsShown("learnedOutText"));
        game.Do(static () =>
        {
            OvMainCharacter member = My.Ship.OvMainCharacters.First(static member => member.RoomId != 0);
            member.Level = 1;
            member.Xp = member.MaxXP;
        });
        game.Run(0.1f);
        Assert.StartsWith("1 of your crew learns", game.TextOf("learnedOutText"));
    }

    [Theory]
    [InlineData(-20, "DivisionTournamentMenuPanel(Clone)")]
    [InlineData(-1, "TournamentBattleMenuPanel(Clone)")]
    public void In_the_finals_the_tournament_leads_to_its_battles(int day, string panel)
    {
        Player player = Player.AtHome(shipLevel: 3);
        player.Clock.Move(MonthlyTournament.EndOf(player.Now).AddMonths(1).AddDays(day) - player.Now);
        Bench game = player.PlayAboard();
        game.ShowPanel("MissionsMenuPanel");
        game.Click("tournamentButton");
        game.Run(1);
        Assert.True(game.IsShown(panel));
    }
}
