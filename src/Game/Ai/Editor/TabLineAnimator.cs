namespace Orvane.Game.Ai.Editor;

/// <summary>Arrows that run from one step of the editor to the next, and change their color on the way.</summary>
public sealed class TabLineAnimator : Component
{
    private const float LayoutDelay = 0.1f;

    public Image[] lineArrows = [];
    public Color startColor = Color.White, midColor = Color.White, targetColor = Color.White;
    public float animTime = 2;

    private Vector2[] positions = [];
    private float[] progress = [];
    private Routine? pendingStart;

    public bool animating { get; private set; }

    private bool IsInitialized => positions.Length > 0;

    /// <summary>The arrows need a moment to find their places before the first movement.</summary>
    public void BeginAnimation()
    {
        pendingStart?.Stop();
        pendingStart = null;
        if (lineArrows.Length == 0) return;
        if (!IsInitialized)
        {
            pendingStart = Object.After(LayoutDelay, () =>
            {
                InitializeLine();
                BeginAnimation();
            });
            return;
        }
        ResetAnimation();
        for (int i = 0; i < progress.Length; i++) progress[i] = animTime / progress.Length * i;
        animating = true;
    }

    public void StopAnimation()
    {
        pendingStart?.Stop();
        pendingStart = null;
        if (!animating) return;
        animating = false;
        ResetAnimation();
    }

    public void InitializeLine()
    {
        positions = [.. lineArrows.Select(static arrow => arrow.Box.Offset)];
        progress = new float[positions.Length];
    }

    public void ResetAnimation()
    {
        for (int i = 0; i < positions.Length; i++)
        {
            lineArrows[i].Box.Offset = positions[i];
            UpdateColor(i);
        }
    }

    /// <summary>Two colors on the first half of the way, towards the third on the second half.</summary>
    public void UpdateColor(int index)
    {
        float length = Vector2.Distance(positions[0], positions[^1]);
        float way = length <= 0 ? 1 : Math.Clamp(1 - (Vector2.Distance(lineArrows[index].Box.Offset, positions[^1]) / length), 0, 1);
        Color color = Color.Mix(startColor, midColor, way);
        lineArrows[index].Color = way < 0.5f ? color : Color.Mix(color, targetColor, Math.Clamp((way - 0.5f) * 2, 0, 1));
    }

    protected override void Update()
    {
        if (!animating) return;
        for (int i = 0; i < progress.Length; i++)
        {
            progress[i] += Stage.Clock.Delta;
            lineArrows[i].Box.Offset = Vector2.Lerp(positions[0], positions[^1], Math.Clamp(progress[i] / animTime, 0, 1));
            UpdateColor(i);
            if (progress[i] >= animTime) progress[i] = 0;
        }
    }
}
