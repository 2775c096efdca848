namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>What the pointer carries while the player moves a room.</summary>
public sealed class MouseAttachment : Component
{
    /// <summary>Shown while two rooms would change places.</summary>
    public SceneObject roomSwapIcon = null!;
}
