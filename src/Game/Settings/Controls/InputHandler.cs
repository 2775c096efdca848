namespace Orvane.Game.Settings.Controls;

/// <summary>Moves a camera as the player drags, pinches, scrolls or holds a key. Its owner calls it in each frame.</summary>
public sealed class InputHandler(Camera inputCamera, bool enableZoom)
{
    /// <summary>Told after the camera has moved or zoomed, and when a drag ends.</summary>
    public Action? panDelegate, scrollDelegate, inputEndDelegate;

    /// <summary>The player's input is ignored.</summary>
    public bool locked;

    public Camera Camera { get; } = inputCamera;

    /// <summary>The least and the greatest place of the camera.</summary>
    public (float Min, float Max) XBoundaries { get; set; } = (-1200, 1200);

    public (float Min, float Max) YBoundaries { get; set; } = (-2000, 300);

    private bool ZoomEnabled { get; } = enableZoom;

    public void HandleInput() => Pending.Note();

    /// <summary>Moves the camera as far as it may go.</summary>
    public void MoveDirection(Vector2 velocityVector)
    {
        Vector2 place = Camera.Box.WorldPosition + velocityVector;
        Camera.Box.WorldPosition = Vector2.Clamp(place, new(XBoundaries.Min, YBoundaries.Min), new(XBoundaries.Max, YBoundaries.Max));
    }
}
