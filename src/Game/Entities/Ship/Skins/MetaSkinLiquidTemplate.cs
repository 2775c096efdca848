/*
 * Hands a skin's liquid settings to two particle objects, one floating and one falling, when
 * ShipSkinParticleManager.UpdateMetaSkin calls it through its base type.
 */
using Orvane.Model.Shared;

namespace Orvane.Game.Entities.Ship.Skins;

/// <summary>A liquid that the skin describes: some of it floats and some falls.</summary>
public sealed class MetaSkinLiquidTemplate : MetaSkinBehaviour
{
    public SceneObject floating = null!, falling = null!;

    public override void UpdateMetaBehaviour(ItemDesignMetadata metadata)
    {
        Show(floating, metadata.MetaLiquidFloatingCount, metadata.MetaLiquidFloatingSpriteId, metadata.MetaLiquidFloatingColor);
        Show(falling, metadata.MetaLiquidFallingCount, metadata.MetaLiquidFallingSpriteId, metadata.MetaLiquidFallingColor);
    }

    private static void Show(SceneObject drops, int count, int spriteId, RgbaColor color)
    {
        // A missing component skips only its own setting. A default color keeps the drops' colors,
        // and an unknown sprite id keeps their picture.
        drops.Get<Particles>()?.Most = count;
        drops.Get<MetaTextureUpdate>()?.PreloadTexture(spriteId);
        drops.Get<MetaColorUpdate>()?.UpdateColor(color);
    }
}
