using Orvane.Game.Adventure;
using Orvane.Game.Adventure.Story;
using Orvane.Game.Battle.Service;
using Orvane.Game.SeasonPass;
using Orvane.Model.Designs;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Tests.Home.Scene;

public sealed class NewDayTests
{
    [Fact]
    public void Whoever_stays_at_home_over_midnight_soon_has_what_the_calendar_brings_and_can_go_on()
    {
        HomeVisit visit = new(shipLevel: 10, prepare: static player => player.Clock.Move(new DateTime(2026, 3, 31, 23, 0, 0) - player.Now));
        // A new season, a Friday with its votes, and a Monday with its challenge.
        foreach (int day in new[] { 1, 3, 6 })
        {
            visit.Game.Skip(new DateTime(2026, 4, day, 0, 1, 5) - visit.Player.Now);
            visit.Game.Settle(4);
            Assert.All(DesignTableCatalog.Tables.Where(static table => table.IsDaily), table => Assert.Equal(
                (table.Name, visit.Player.See(own => own.World.Tables.VersionOf(table.Table))),
                (table.Name, visit.Ask(() => StoredData.GetDesignVersion(table.Version)))));
            Assert.Equal(visit.Player.See(static own =>
                (own.World.Tables.All<SeasonDesign>().Active(own.Now)!.SeasonDesignId,
                    own.World.Tables.All<ChallengeDesign>().First(challenge => challenge.IsOpen(own.Now)).ChallengeDesignId)),
                visit.Ask(static () => (SeasonManager.Instance.CurrentActiveSeasonDesign!.SeasonDesignId,
                    ChallengeManager.Instance.CurrentChallenge!.ChallengeDesignId)));
        }
        MissionDesign vote = visit.Ask(static () =>
            MissionManager.Instance.GetAllValidMissions().First(static mission => mission.HasFlag(MissionDesignFlag.Votes)));
        visit.Do(() => StorySceneController.Enter(new ToldMission(vote)));
        visit.Game.RunUntil(() => visit.Game.Stage.Find<StoryTeller>() is { IsTelling: true }, seconds: 20);
    }
}
