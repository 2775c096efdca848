namespace Orvane.Game.Competition.Matchmaking;

/// <summary>A bar of equal pieces: one for each point of a hull, or for each win that is asked for.</summary>
public sealed class Segments : Component
{
    public Template piece = null!;

    /// <summary>What isn't reached has this colour; usually it isn't seen.</summary>
    public Color missing;

    /// <summary>The last piece that is reached may be reached only in part.</summary>
    public void Show(int count, double reached)
    {
        SharedManager.Instance.DestroyAllChildObjects(Object);
        for (int i = 0; i < count; i++)
        {
            Image shown = piece.Create<Image>(Object);
            if (reached > i) shown.FillAmount = (float)Math.Min(reached - i, 1);
            else shown.Color = missing;
        }
    }
}
