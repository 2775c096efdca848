namespace Orvane.Game.SeasonPass.Track;

/// <summary>The line behind the cards, drawn as far as the player's points lead.</summary>
public sealed class BPProgressRenderer : Component
{
    /// <summary>
    /// The whole way, and what lies over it as far as the player has come. The first points of the way show how it goes on.
    /// </summary>
    public Polyline backLineRenderer = null!, frontLineRenderer = null!, foreLineRendererGlow = null!;

    public SceneObject progressBarMask = null!, currentPointEffect = null!;

    /// <summary>Burns at the head of the line while it is under way.</summary>
    public Particles updateEffect = null!;

    private Vector2[] _renderPoints = [];

    /// <summary>Draws the line, which begins before the first card and turns at each.</summary>
    public void UpdateUI(int dataSize)
    {
        Vector2[] pattern = backLineRenderer.Points;
        Vector2 down = pattern[2] - pattern[1];
        Vector2 up = pattern[3] - pattern[2];
        _renderPoints = new Vector2[dataSize + 1];
        for (int i = 0; i <= dataSize; i++) _renderPoints[i] = i < pattern.Length
            ? pattern[i] : _renderPoints[i - 1] + (i % 2 == 0 ? down : up);
        backLineRenderer.Points = frontLineRenderer.Points = foreLineRendererGlow.Points = _renderPoints;
    }

    /// <summary>Fills the line up to a card, counted from 1, and a share of the way to the next.</summary>
    public void SetProgressPercent01(int lastReward, float ratio)
    {
        Vector2 from = _renderPoints[lastReward];
        Vector2 to = _renderPoints[Math.Min(lastReward + 1, _renderPoints.Length - 1)];
        Vector2 end = Vector2.Lerp(from, to, ratio);
        progressBarMask.Box.Extent = progressBarMask.Box.Extent with { X = end.X };
        currentPointEffect.Box.Offset = updateEffect.Box.Offset = end;
    }

    public void SetMoving(bool isMoving)
    {
        currentPointEffect.Active = !isMoving;
        if (isMoving) updateEffect.Play();
        else updateEffect.Stop();
    }
}
