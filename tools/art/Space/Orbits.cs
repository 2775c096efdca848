using Orvane.Art.Drawing;
using Orvane.Art.Output;

namespace Orvane.Art.Space;

/// <summary>
/// What a ship is in orbit of. Each picture is as high as the sky and stands at its left or right edge; lights travel around the
/// planet, for other people live there too.
/// </summary>
public static class Orbits
{
    private const int Height = 360, Frames = 6, FramesPerSecond = 4, Lights = 26;

    private sealed record View(string Planet, int Radius, int Width, int X, int Y, string? Neighbor = null,
        int NeighborX = 0, int NeighborY = 0);

    private static readonly View[] All =
    [
        new("giant", 58, 210, 128, 118, "moon", 34, 196),
        new("terra", 66, 170, 128, 112, "moon", 26, 60),
        new("desert", 60, 180, 132, 236, "frost", 40, 150),
        new("lava", 62, 160, 24, 226, "moon", 118, 268),
        new("moon", 54, 150, 40, 218),
    ];

    public static IEnumerable<Sprite> DrawAll() => All.Select(view =>
        Sprite.Strip($"space/orbit/{view.Planet}", FramesPerSecond, [.. Enumerable.Range(0, Frames).Select(frame => Draw(view, frame))]));

    private static Canvas Draw(View view, int frame)
    {
        var canvas = new Canvas(view.Width, Height);
        if (view.Neighbor != null) DrawAt(canvas, Planets.Draw(view.Neighbor), view.NeighborX, view.NeighborY);
        Travel(canvas, view, frame, front: false);
        DrawAt(canvas, Planets.Draw(view.Planet, view.Radius), view.X, view.Y);
        Travel(canvas, view, frame, front: true);
        return canvas;
    }

    private static void DrawAt(Canvas canvas, Canvas picture, int x, int y) =>
        canvas.Draw(picture, x - picture.Width / 2, y - picture.Height / 2);

    /// <summary>After the last frame each light is where the next one was.</summary>
    private static void Travel(Canvas canvas, View view, int frame, bool front)
    {
        for (int light = 0; light < Lights; light++)
        {
            double angle = (light + frame / (double)Frames) * 2 * Math.PI / Lights;
            double reach = view.Radius * 1.16;
            double along = Math.Cos(angle) * reach;
            double across = Math.Sin(angle) * reach * 0.2;
            if (across > 0 != front) continue;
            canvas.Dot((int)(view.X + along), (int)(view.Y + across - along * 0.3),
                light % 5 == 0 ? Palette.Scarlet : light % 2 == 0 ? Palette.Amber : Palette.Cream);
        }
    }
}
