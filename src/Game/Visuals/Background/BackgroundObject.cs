namespace Orvane.Game.Visuals.Background;

/// <summary>A piece of the sky that drifts by, comes back to its pool and drifts by again.</summary>
public sealed class BackgroundObject : Component
{
    public bool inUse;
    public SpriteDesign? picture;

    public void DestroySelf()
    {
        inUse = false;
        Object.Active = false;
    }
}
