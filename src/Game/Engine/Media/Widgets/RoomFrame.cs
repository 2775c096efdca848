namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>The pieces of the banner on a room, for whoever fills them.</summary>
public sealed class RoomFrame : Component
{
    public SceneObject frameBanner = null!;
    public Text frameText = null!;
    public SceneObject powerBarContainer = null!;
}
