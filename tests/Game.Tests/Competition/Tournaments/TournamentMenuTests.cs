/*
 * Opens the division tournament panel from home and checks that its rules mention stars, which
 * needs the home scene loaded first.
 */
using Orvane.Game.Competition.Tournaments;

namespace Orvane.Game.Tests.Competition.Tournaments;

public sealed class TournamentMenuTests
{
    [Fact]
    public void Whoever_opens_the_tournament_reads_its_rules()
    {
        Bench game = Player.AtHome(5).Start();
        game.RunUntilHome();
        game.Do(static () => DivisionTournamentMenuPanel.Open());
        game.Run(1);
        Assert.Contains("stars", game.TextOf("rulesText"));
    }
}
