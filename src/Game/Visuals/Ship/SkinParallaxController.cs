namespace Orvane.Game.Visuals.Ship;

/// <summary>The two layers of a ship's skin that move against each other.</summary>
public sealed class SkinParallaxController : Component
{
    public void UpdateSprite(SpriteDesign? spriteDesign) => Pending.Note();
    public void UpdateMaterial(Material? material) => Pending.Note();
}
