namespace Orvane.Game.Competition.Matchmaking;

/// <summary>A bar of equal pieces: one for each point of a hull, or for each win that is asked for.</summary>
public sealed class Segments : Component
{
    public Template piece = null!;

    /// <summary>What isn't reached has this color; usually it isn't seen.</summary>
    public Color missing;

    /// <summary>The last piece that is reached may be reached only in part.</summary>
    public void Show(int count, double reached) => piece.Fill(Object, Enumerable.Range(0, count), (Image shown, int place) =>
    {
        shown.FillAmount = reached > place ? (float)Math.Min(reached - place, 1) : 1;
        shown.Color = reached > place ? Color.White : missing;
    });
}
