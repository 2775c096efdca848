using Orvane.Game.Galaxy;

namespace Orvane.Game.Tests.Galaxy;

public sealed partial class GalaxyManagerTests
{
    [Fact]
    public void Markers_are_renewed_on_the_map_and_only_new_ones_are_told()
    {
        Benches.With();
        GalaxyManager galaxy = GalaxyManager.Instance;
        galaxy.ParseSystemMarkers("""<StarSystemMarkers><StarSystemMarker StarSystemMarkerId="1" Title="old" /></StarSystemMarkers>""");

        List<OvSystemMarker> found = galaxy.ParseSystemMarkers("""
            <StarSystemMarkers>
              <StarSystemMarker StarSystemMarkerId="1" Title="new" /><StarSystemMarker StarSystemMarkerId="2" />
            </StarSystemMarkers>
            """, returnOnlyNew: true);

        Assert.Equal(2, Assert.Single(found).StarSystemMarkerId);
        Assert.Equal(["new", ""], galaxy.galaxyMap.GetAllSystemMarkers().Select(marker => marker.Title));
    }

    [Fact]
    public void What_the_player_knows_is_kept_once_for_each_star_and_outlasts_the_map()
    {
        Benches.With();
        GalaxyManager galaxy = GalaxyManager.Instance;
        galaxy.ParseUserStarSystems("""
            <UserStarSystems>
              <UserStarSystem StarSystemId="3" ExplorationPercentage="10" /><UserStarSystem StarSystemId="3" ExplorationPercentage="20" />
            </UserStarSystems>
            """);
        galaxy.ParseUserMarkers("""<UserMarkers><UserMarker UserMarkerId="7" UserId="1" StarSystemMarkerId="2" /></UserMarkers>""");
        galaxy.ParseSystemMarker("""<StarSystemMarker StarSystemMarkerId="2" />""");
        galaxy.ClearAllData();

        Assert.Empty(galaxy.galaxyMap.GetAllSystemMarkers());
        Assert.Equal(20, Assert.Single(galaxy.GetAllUserStarSystems()).ExplorationPercentage);
        Assert.Equal(7, galaxy.GetUserMarkerByUserIdAndStarSystemMarkerId(1, 2)?.UserMarkerId);
    }
}
