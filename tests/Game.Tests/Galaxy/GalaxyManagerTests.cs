using Orvane.Game.Adventure;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Galaxy;
using Orvane.Game.Net.Account;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Tests.Galaxy;

public sealed partial class GalaxyManagerTests
{
    [Fact]
    public void What_the_server_refuses_to_list_stays_known()
    {
        Bench game = Player.AtHome(shipLevel: 4).PlayAboard();
        int refusals = 0;
        int[] before = [];
        game.Do(() =>
        {
            GalaxyManager.Instance.StoreMarker(new() { StarSystemMarkerId = 1 });
            SituationManager.Instance.UpdateSituation(new Situation { SituationId = 1 });
            MissionManager.Instance.Complete([new() { MissionEventId = 1 }]);
            before = Known();
            UserManager.Instance.userLogin.accessToken = "nobody's";
            GalaxyManager.Instance.DownloadUserStarSystems(Heard);
            GalaxyManager.Instance.DownloadMarkerData(Heard);
            SituationManager.Instance.DownloadSituations(Heard);
            MissionManager.Instance.DownloadCompletedMissionEvents(Heard);
            TaskManager.Instance.DownloadTasks(Heard);
        });
        game.Settle();
        Assert.Equal(5, refusals);
        Assert.DoesNotContain(0, before);
        Assert.Equal(before, game.Ask(Known));

        void Heard(Outcome ended) => refusals += ended.Succeeded ? 0 : 1;
        static int[] Known() =>
        [
            GalaxyManager.Instance.GetAllUserStarSystems().Count, GalaxyManager.Instance.galaxyMap.GetAllSystemMarkers().Count,
            SituationManager.Instance.Situations.Count, MissionManager.Instance.completedMissionEventDict.Count,
            TaskManager.Instance.GetAllObjectiveTasks().Count,
        ];
    }

    [Fact]
    public void The_sign_of_a_mission_goes_when_it_is_done()
    {
        Player player = Player.AtHome(shipLevel: 10);
        player.Change<OvUser>(static user => user.CompletedMissionDesignIds = [MissionOffers.BootCamp]);
        player.Know(1);
        player.Rest(1);
        Bench game = player.PlayAboard();
        int[] before = game.Ask(Signs);
        Assert.NotEmpty(before);
        game.Do(() => My.User.CompletedMissionDesignIds = [.. My.User.CompletedMissionDesignIds, before[0]]);
        Assert.DoesNotContain(before[0], game.Ask(Signs));

        static int[] Signs()
        {
            GalaxyManager.Instance.CreateFakeMissionMarkers();
            return [.. GalaxyManager.Instance.galaxyMap.GetAllSystemMarkers().Where(static marker => marker.IsFakeMarker)
                .Select(static marker => marker.MissionDesignId)];
        }
    }

    [Fact]
    public void Staying_at_a_star_opens_the_way_to_the_next()
    {
        Player player = Player.AtHome(shipLevel: 4);
        player.Know(1);
        player.Save(new OvUserStarSystem { UserId = player.Id, StarSystemId = 2 });
        player.Rest(2);
        Bench game = player.PlayAboard();
        Assert.Equal(-1, game.Ask(static () => GalaxyManager.Instance.GetTravelTimeFromToStarSystem(2, 3)));
        player.Clock.Move(TimeSpan.FromHours(1));
        Assert.Equal(119, game.Ask(static () => GalaxyManager.Instance.GetTravelTimeFromToStarSystem(2, 3)));
    }
}
