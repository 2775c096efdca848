namespace Orvane.Game.Visuals.Background;

/// <summary>Lets the sky of a battle follow the camera's zoom.</summary>
public sealed class BackgroundZoomController : Component
{
    private const float Share = 1 / 50f;

    public float maxBackgroundZoom = 5;

    private Vector2 originalScale;

    /// <summary>Takes how far the camera has gone away, from 0 to 1.</summary>
    public void UpdateBackgroundZoom(float normalizedZoom)
    {
        if (normalizedZoom < 0) Stage.Run.Log.Error("Cannot use a negative zoom, forcing zoom to 0f.");
        if (normalizedZoom > 1) Stage.Run.Log.Error("Please provide a normalized zoom between 0f and 1f. Forcing to 0f.");
        float zoom = normalizedZoom is >= 0 and <= 1 ? normalizedZoom : 0;
        Box.Scale = originalScale - new Vector2(zoom * maxBackgroundZoom * Share);
    }

    protected override void Awake() => originalScale = Box.Scale;
}
