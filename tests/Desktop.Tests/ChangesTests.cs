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
        Assert.Equal(new Rect(608, 464, 16, 16), Assert.Single(Draw((sky, 1), (ship, 2), (lamp, 4))));
        // What moves leaves a place behind.
        Rect[] places = Draw((sky, 1), (ship, 2), (lamp with { X = 20 }, 4));
        Assert.Equal(2, places.Length);
        Assert.All([new Vector2(612, 472), new(22, 472)], spot => Assert.Contains(places, place => place.Contains(spot)));
        // The lamp lies behind the ship now.
        Assert.Contains(Draw((sky, 1), (lamp, 4), (ship, 2)), static place => place.Contains(new(612, 472)));
        Assert.Contains(Draw((sky, 1), (ship, 2), (lamp, 4)), static place => place.Contains(new(612, 472)));
    }

    [Fact]
    public void What_lies_behind_something_opaque_neither_counts_nor_is_drawn()
    {
        const int Side = 64;
        uint[] pixels = new uint[Side * Side];
        Array.Fill(pixels, uint.MaxValue);
        using Picture picture = Picture.Cut(pixels, Side, new(0, 0, Side, Side));
        Rect hull = new(160, 160, 2 * Side, 2 * Side);
        Curtain curtain = new(picture.Opaque!, new(0, 0, Side, Side), new(hull.X, hull.Y), new(hull.Right, hull.Top));
        DrawBehind(1);
        Assert.Empty(DrawBehind(2));
        // Its outermost cells may show something of what lies behind.
        List<Rect> seen = [];
        changes.FindSeen(hull, 1, seen);
        Assert.Equal(128 * 128 - 96 * 96, seen.Sum(static part => part.Width * part.Height));
        changes.FindSeen(hull, 2, seen);
        Assert.Equal([hull], seen);

        Rect[] DrawBehind(ulong look)
        {
            changes.Begin(new(1280, 720));
            changes.Add(sky, 1);
            changes.Add(new(200, 200, 40, 40), look);
            changes.Cover(hull, 2, curtain);
            changes.Add(hull, 3);
            return changes.Find().ToArray();
        }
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

    /// <summary>Its picture is kept in another texture then, even if there are as many cells as before.</summary>
    [Theory]
    [InlineData(1279, 720)]
    [InlineData(1280, 719)]
    public void Each_new_size_of_the_window_is_drawn_as_a_whole(float width, float height)
    {
        Draw((sky, 1));
        changes.Begin(new(width, height));
        changes.Add(sky, 1);
        Assert.Equal([sky], changes.Find().ToArray());
    }

    private Rect[] Draw(params (Rect Area, ulong Look)[] things)
    {
        changes.Begin(new(1280, 720));
        foreach ((Rect area, ulong look) in things) changes.Add(area, look);
        return changes.Find().ToArray();
    }
}
