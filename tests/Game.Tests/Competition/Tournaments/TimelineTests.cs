using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Engine.Menus;
using Orvane.Game.Home.Scene;
using Orvane.Headless;

namespace Orvane.Game.Tests.Competition.Tournaments;

public sealed class TimelineTests
{
    /// <summary>June has nine days of preseason, and each phase a quarter of the line.</summary>
    [Theory]
    [InlineData(1, 1 / 9.0)]
    [InlineData(2, 1 / 9.0)]
    [InlineData(10, 1)]
    [InlineData(21, 2 + 4 / 7.0)]
    [InlineData(30, 3 + 6 / 7.0)]
    public void Each_phase_has_its_part_of_the_line(int day, double quarters) => Assert.Equal(quarters / 4, TournamentTimeline.ShareAt(new(2026, 6, day), 7), 4);

    [Fact]
    public void Whoever_opens_the_tournament_reads_its_rules()
    {
        Bench game = Player.AtHome(5).Start();
        for (int i = 0; i < 60 && game.Stage.Find<MainSceneController>() is not { gameReady: true }; i++) game.Run(0.5f);
        game.Game.Do(static () => DivisionTournamentMenuPanel.Open());
        game.Run(1);
        Assert.Contains("stars", game.TextOf("rulesText"));
    }
}
