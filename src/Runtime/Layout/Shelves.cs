/*
 * Fills shelves from the left and begins a new one when the next child would pass the inner width.
 * It wishes for no width itself. Measuring the height and arranging either axis rebuild all places
 * from the box's present width, so that width must be settled before the height is asked for.
 */
using System.Numerics;

namespace Orvane.Runtime;

/// <summary>Things of different sizes side by side, all standing on the board of their shelf. What grows has a shelf of its own.</summary>
public sealed class Shelves : Component, ILayout, IContent, IPadded
{
    private readonly List<(SceneObject Item, Vector2 Corner, Vector2 Size)> places = [];
    private float height;

    public Vector2 Gap { get; set; }
    public Insets Padding { get; set; }

    int? IContent.Flow => 1;

    Wish IContent.Measure(int axis)
    {
        if (axis == 0) return default;
        FindPlaces();
        return new(height + Padding.Along(1), height + Padding.Along(1));
    }

    void ILayout.Arrange(int axis)
    {
        FindPlaces();
        foreach ((SceneObject item, Vector2 corner, Vector2 size) in places) item.Box.Place(axis, Padding.Before(axis) + corner[axis], size[axis]);
    }

    private void FindPlaces()
    {
        places.Clear();
        height = 0;
        int first = 0;
        float room = Box.Size.X - Padding.Along(0), across = 0;
        for (int i = 0; i < Object.Children.Count; i++)
        {
            SceneObject child = Object.Children[i];
            if (!LayoutElement.IsPlaced(child)) continue;
            Vector2 size = new(child.Box.Grows ? room : Wish.Of(child, 0).Preferred, Wish.Of(child, 1).Preferred);
            // The first child of a shelf stays there even when it is wider than the room, so no
            // shelf is left empty.
            if (across > 0 && across + size.X > room)
            {
                first = EndShelf(first);
                across = 0;
            }
            places.Add((child, new(across, 0), size));
            across += size.X + Gap.X;
        }
        EndShelf(first);
    }

    private int EndShelf(int first)
    {
        float highest = 0;
        for (int i = first; i < places.Count; i++) highest = Math.Max(highest, places[i].Size.Y);
        // With a Gap.Y of 5, heights 30 and 20 put the first board at 30 and the corners at 0 and
        // 10; a next shelf 10 high has its board at 45.
        float board = height + (first > 0 ? Gap.Y : 0) + highest;
        for (int i = first; i < places.Count; i++) places[i] = places[i] with { Corner = new(places[i].Corner.X, board - places[i].Size.Y) };
        height = board;
        return places.Count;
    }
}
