using Orvane.Game.Galaxy;
using Orvane.Model.Records.Galaxy;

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
}
