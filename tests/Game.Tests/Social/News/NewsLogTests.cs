using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Social.News;
using Orvane.Headless;

namespace Orvane.Game.Tests.Social.News;

public sealed class NewsLogTests
{
    private readonly Player player = Player.AtHome();
    private readonly Bench game;

    public NewsLogTests() => game = player.PlayAboard();

    /// <summary>Hours from the beginning of the finals.</summary>
    [Theory]
    [InlineData(-74, "4 days until the finals of the * Tournament begin!")]
    [InlineData(-20, "The finals of the * Tournament begin tomorrow!")]
    [InlineData(5, "The finals of the * Tournament have begun!")]
    [InlineData(30, "* days until * Tournament ends!")]
    public void The_tournament_is_announced_to_the_day(int hours, string expected)
    {
        DateTime start = game.Ask(static () => TournamentManager.Instance.TournamentStartDate);
        // From the middle of next month all these moments are still to come.
        player.Clock.Move(start.AddMonths(1) - player.Now);
        start = game.Ask(static () => TournamentManager.Instance.TournamentStartDate);
        player.Clock.Move(start.AddHours(hours) - player.Now);
        string told = game.Ask(() =>
        {
            AnnouncementsMenuNewsLog line = game.Stage.Templates.Create(nameof(AnnouncementsMenuNewsLog), game.Stage.Create("news"))
                .Get<AnnouncementsMenuNewsLog>()!;
            line.ShowTournamentCalender();
            return line.text.Value;
        });
        Assert.Matches($"^{expected.Replace("*", "\\w+")}$", told);
    }
}
