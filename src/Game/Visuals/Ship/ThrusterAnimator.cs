namespace Orvane.Game.Visuals.Ship;

/// <summary>The flame of a ship's thruster in the world.</summary>
public sealed class ThrusterAnimator : Component
{
    public OvAnimation? anim;
    public float animationDist;
    public SpriteDesign? particleSprite;

    /// <summary>The particles go below the parent. In the intro the flame waits.</summary>
    public void Initialize(bool isIntroScene, SceneObject parent) => Pending.Note();

    public void StopAnimation() => Pending.Note();
}
