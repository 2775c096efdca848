using Orvane.Game.Home.Scene;

namespace Orvane.Game.Tests.Home.Scene;

public sealed class FreeViewTests
{
    private static readonly Rect view = new(-100, -50, 200, 100);

    [Theory]
    [InlineData(100, 40, 0, 0)] // in the middle, where it is free
    [InlineData(190, 20, 0, 0)] // below one corner and above the other
    [InlineData(150, 80, -5, 0)] // beside the lower right corner
    public void A_ship_goes_the_shortest_way_to_where_nothing_covers_it(float width, float height, float x, float y)
    {
        Rect ship = new(-width / 2, -height / 2, width, height);
        Assert.Equal(new Vector2(x, y), FreeView.Place(view, [new(-100, 30, 20, 20), new(70, -50, 30, 30)], [ship]));
    }

    [Theory]
    [InlineData(-15, 5, -15, 5)] // nothing covers it there
    [InlineData(-40, 5, -30, 5)]
    public void A_ship_that_is_wanted_elsewhere_goes_no_further_from_there_than_it_must(float wantedX, float wantedY, float x, float y) =>
        Assert.Equal(new Vector2(x, y),
            FreeView.Place(view, [new(-100, -50, 20, 100)], [new(-50, -20, 100, 40)], new(wantedX, wantedY)));

    [Fact]
    public void There_is_no_place_for_a_ship_that_something_covers_everywhere() =>
        Assert.Null(FreeView.Place(view, [new(-100, 30, 20, 20), new(70, -50, 30, 30)], [new(-80, -45, 160, 90)]));
}
