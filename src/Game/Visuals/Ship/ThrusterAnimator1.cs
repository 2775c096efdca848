namespace Orvane.Game.Visuals.Ship;

/// <summary>The flame of a thruster in a menu.</summary>
public sealed class ThrusterAnimator1 : Component
{
    public OvAnimation? anim;
    public float animationDist;
    public SpriteDesign? particleSprite;
    public SceneObject? particleLayer;

    public void Initialize() => Pending.Note();
}
