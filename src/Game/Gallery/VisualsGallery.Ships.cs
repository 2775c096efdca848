using Orvane.Game.Entities.Ship.Skins;
using Orvane.Game.Visuals.Ship;

namespace Orvane.Game.Gallery;

public sealed partial class VisualsGallery
{
    private void ShowShip()
    {
        Image hull = Stage.Create("hull", stage).Add<Image>();
        hull.Sprite = Stage.Sprites.Find("hull/curlew-2/meridian/exterior");
        hull.UseNativeSize();
        int[] engines = hull.Sprite!.Points["engines"];
        for (int i = 0; i < engines.Length; i += 3) Burn(hull, new(engines[i], -engines[i + 1]));

        ShipSkinParticleManager skin = Stage.Templates.Create("ShipSkinParticles", hull.Object).Get<ShipSkinParticleManager>()!;
        skin.Box.Size = hull.Box.Size;
        skin.Object.Get<Mask>()!.Shape = hull.Sprite;
        skin.ActivateSkinParticle(null, new() { ItemDesignKey = "SnowflakeWrap", ParticleSpriteId = Picture("skin/hull/flake").SpriteId });
    }

    private void Burn(Image hull, Vector2 place)
    {
        SceneObject thruster = Stage.Templates.Create("ThrustersNew", hull.Object);
        thruster.Box.AnchorMin = new(0, 1);
        thruster.Box.AnchorMax = new(0, 1);
        thruster.Box.Offset = place;
        ThrusterAnimator flame = thruster.Add<ThrusterAnimator>();
        flame.anim = AnimationManager.Instance.GetAnimationByKey("effect/thrust/meridian");
        flame.particleSprite = Picture("effect/thrust/meridian/spark");
        flame.particleSize = 12.8f;
        flame.animationDist = 1;
        flame.Initialize(isIntroScene: false, thruster);
    }
}
