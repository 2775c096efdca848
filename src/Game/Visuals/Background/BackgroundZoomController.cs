namespace Orvane.Game.Visuals.Background;

/// <summary>Lets the sky of a battle follow the camera's zoom.</summary>
public sealed class BackgroundZoomController : Component
{
    /// <summary>From 0 to 1.</summary>
    public void UpdateBackgroundZoom(float normalizedZoom) => Pending.Note();
}
