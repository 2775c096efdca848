namespace Orvane.Game.Entities.Rooms.Figures;

/// <summary>How far a room has come with what it builds.</summary>
public sealed class RoomProgressBar : Component
{
    public SceneObject progressBar = null!;

    /// <summary>A value above the maximum stretches the bar.</summary>
    public void UpdateProgressBar(float value, float max) =>
        progressBar.Box.Scale = new(max > 0 ? Math.Max(0, value) / max : Ratio.Of(value, max), 1);
}
