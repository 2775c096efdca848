using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Social.News;
using Orvane.Headless;

namespace Orvane.Game.Tests.Social.News;

public sealed class NewsLogTests
{
    /// <summary>In hours from the beginning of the finals.</summary>
    [Fact]
    public void The_tournament_is_announced_to_the_day()
    {
        Player player = Player.AtHome();
        Bench game = player.PlayAboard();
        (int Hours, string Told)[] cases =
        [
            (-74, "4 days until the finals of the * Tournament begin!"), (-20, "The finals of the * Tournament begin tomorrow!"),
            (5, "The finals of the * Tournament have begun!"), (30, "* days until * Tournament ends!"),
        ];
        Assert.All(cases, known =>
        {
            DateTime start = game.Ask(static () => TournamentManager.Instance.TournamentStartDate);
            // From the middle of next month all these moments are still to come.
            player.Clock.Move(start.AddMonths(1) - player.Now);
            start = game.Ask(static () => TournamentManager.Instance.TournamentStartDate);
            player.Clock.Move(start.AddHours(known.Hours) - player.Now);
            string told = game.Ask(() =>
            {
                AnnouncementsMenuNewsLog line = game.Stage.Templates.Create(nameof(AnnouncementsMenuNewsLog), game.Stage.Create("news"))
                    .Get<AnnouncementsMenuNewsLog>()!;
                line.ShowTournamentCalender();
                return line.text.Value;
            });
            Assert.Matches($"^{known.Told.Replace("*", "\\w+")}$", told);
        });
    }
}
