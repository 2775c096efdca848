using System.Numerics;
using Orvane.Runtime;

namespace Orvane.Desktop.Tests;

public sealed class ChangesTests
{
    private static readonly Rect sky = new(0, 0, 1280, 720), ship = new(300, 200, 400, 300), lamp = new(610, 470, 5, 5);
    private readonly Changes changes = new();

    [Fact]
    public void Only_where_something_has_changed_is_the_screen_drawn_anew()
    {
        Assert.Equal(1280 * 720,
            Draw((sky, 1), (ship, 2), (lamp, 3)).Sum(static place => place.Intersect(sky).Width * place.Intersect(sky).Height));
        Assert.Empty(Draw((sky, 1), (ship, 2), (lamp, 3)));
        Assert.Equal(new Rect(608, 448, 32, 32), Assert.Single(Draw((sky, 1), (ship, 2), (lamp, 4))));
        // What moves leaves a place behind.
        Rect[] places = Draw((sky, 1), (ship, 2), (lamp with { X = 20 }, 4));
        Assert.Equal(2, places.Length);
        Assert.All([new Vector2(612, 472), new(22, 472)], spot => Assert.Contains(places, place => place.Contains(spot)));
        // The lamp lies behind the ship now.
        Assert.Contains(Draw((sky, 1), (lamp, 4), (ship, 2)), static place => place.Contains(new(612, 472)));
        Assert.Contains(Draw((sky, 1), (ship, 2), (lamp, 4)), static place => place.Contains(new(612, 472)));
    }

    [Theory]
    [InlineData(-200, 0)]
    [InlineData(1400, 0)]
    [InlineData(0, -200)]
    [InlineData(0, 900)]
    public void What_flies_beside_the_screen_changes_nothing_on_it(float x, float y)
    {
        Draw((sky, 1));
        Assert.Empty(Draw((sky, 1), (lamp with { X = x, Y = y }, 2)));
    }

    private Rect[] Draw(params (Rect Area, ulong Look)[] things)
    {
        changes.Begin(new(1280, 720));
        foreach ((Rect area, ulong look) in things) changes.Add(area, look);
        return changes.Find().ToArray();
    }
}
