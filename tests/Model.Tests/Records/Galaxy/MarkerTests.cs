/*
 * Checks star system markers, whose state comes partly from the marker itself and partly from the
 * player's own record of it. The constructor puts a Visitor into the static Lookups.Current before
 * each test; markers take the clock and the player's record from there. The clock stands still, so
 * remaining times are exact.
 */
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests.Records.Galaxy;

public sealed class MarkerTests
{
    /// <summary>
    /// The only marker id for which the Visitor has a record of the player.
    /// </summary>
    private const int Own = 7;

    public MarkerTests() => Lookups.Current = new Visitor();

    [Theory]
    [InlineData((int)MarkerFlag.Global, Own, true, 2)] // the player's own state counts where all players meet
    [InlineData((int)MarkerFlag.Global, 8, false, 4)]
    [InlineData(0, Own, false, 4)]
    public void A_marker_is_collected_and_bought_out_for_each_player_alone(int flags, int id, bool isCollected, int purchases)
    {
        // The marker says 4 and the player's record says 2. The record wins only if the marker is
        // global and the record exists; otherwise the marker's own 4 stands and it isn't
        // collected.
        OvSystemMarker marker = new() { StarSystemMarkerId = id, MarkerFlags = flags, ServerPurchaseFlags = 4 };

        Assert.Equal(isCollected, marker.IsCollected);
        Assert.Equal(purchases, marker.PurchaseFlags);
    }

    [Fact]
    public void A_journey_can_be_cut_short_without_losing_the_arrival_that_the_server_told()
    {
        // The clock stands at midnight, so an arrival at 00:10 is 600 seconds away.
        OvSystemMarker marker = OvObject.Deserialize<OvSystemMarker>("""<StarSystemMarker StarSystemArrivalDate="2030-01-01T00:10:00" />""")!;
        Assert.Equal(600, marker.NextStarSystemTravelTimeRemaining);

        // This overrides the arrival for the game only; the text written afterwards still holds
        // the server's date.
        marker.NextStarSystemArrivalDate = Lookups.Current.CurrentTime;

        Assert.Contains("2030-01-01T00:10:00", marker.Serialize(), StringComparison.Ordinal);
    }

    [Fact]
    public void A_job_without_a_date_is_never_done()
    {
        // An unset date lies before the clock's 2030, yet must not pass for a completed job.
        Assert.False(new OvSystemMarker().IsCompleted);
        Assert.True(new OvSystemMarker { CompletionDate = new(2029, 1, 1) }.IsCompleted);
        Assert.False(new OvSystemMarker { CompletionDate = new(2031, 1, 1) }.IsCompleted);
    }

    private sealed class Visitor : Lookups
    {
        public override DateTime CurrentTime => new(2030, 1, 1);
        public override T? Find<T>(int id) where T : class => null;

        public override UserMarker? FindUserMarker(int starSystemMarkerId) =>
            starSystemMarkerId == Own ? new() { IsCollected = true, PurchaseFlags = 2 } : null;
    }
}
