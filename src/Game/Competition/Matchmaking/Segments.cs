namespace Orvane.Game.Competition.Matchmaking;

/// <summary>A bar of equal pieces: one for each point of a hull, or for each win that is asked for.</summary>
public sealed class Segments : Component
{
    public Template piece = null!;

    /// <summary>What isn't reached usually isn't seen.</summary>
    public Color reached = Color.White, missing;

    /// <summary>The last piece that is reached may be reached only in part: so much of it is seen.</summary>
    public void Show(int count, double points) => piece.Fill(Object, Enumerable.Range(0, count), (Image shown, int place) =>
        shown.Color = points > place ? reached.Faded((float)Math.Min(points - place, 1)) : missing);
}
