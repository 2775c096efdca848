using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Net.Transport;
using Orvane.Game.Social.News;

namespace Orvane.Game.Tests.Social.News;

public sealed class NewsLogTests
{
    /// <summary>In hours from the beginning of the finals.</summary>
    [Fact]
    public void The_tournament_is_announced_to_the_day()
    {
        Player player = Player.AtHome();
        Bench game = player.PlayAboard();
        int finals = game.Ask(static () => SettingsManager.Instance.settings.TournamentFinalDuration * 24);
        (int Hours, string Told)[] cases =
        [
            (-74, "4 days until * Tournament starts!"), (-20, "* Tournament starts tomorrow!"), (-3, "* Tournament starts today!"),
            (5, "* Tournament has started!"), (20, "* Tournament has started!"), (finals - 131, "5 days until * Tournament ends!"),
            // On the player's wall it is 5:30 hours later.
            (finals - 30, "* Tournament ends tomorrow!"), (finals - 10, "* Tournament ends today!"),
            (finals - 2, "* Tournament ends today!"),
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
