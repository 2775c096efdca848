namespace Orvane.Game.Visuals.Ship;

/// <summary>The part of a room that shows on the hull.</summary>
public sealed class RoomExterior : Component
{
    public SceneObject skinMask = null!, skin = null!;

    /// <summary>What drifts below the skin elsewhere on the hull. Here it stands still.</summary>
    public SceneObject depth = null!;
}
