using Orvane.Game.Visuals.Ship;

namespace Orvane.Game.Entities.Ship.Figures;

/// <summary>What comes out of the ship's engines.</summary>
public partial class ShipFigure
{
    /// <summary>The thruster's middle lies so far right of the place that the tables name.</summary>
    private const float ToNozzle = 30;

    private const float TrailScale = 3;

    /// <summary>Nozzles of about this height have a flame in its own size; smaller ones half of it.</summary>
    private const float PlainNozzle = 36;

    /// <summary>The trails of engines that were made pretty.</summary>
    public List<SceneObject> engineDustParticles = [];

    /// <summary>How far the trail is turned, in degrees. Its engine's skin decides, then the engine's own looks, then the hull.</summary>
    public float ThrusterAngle
    {
        get
        {
            float own = Record?.ShipDesign?.Metadata?.CustomEngineTrailAngle ?? 0;
            return Record?.EngineCosmetics is [{ CustomEngineTrailAngle: > 0 and var angle }, ..] ? angle : own;
        }
    }

    /// <summary>Call it each time an engine has come or gone.</summary>
    public void CreateOrRefreshThrusters()
    {
        CleanEngineCosmeticParticle();
        if (thrustAnimation.Exists()) thrustAnimation.Destroy();
        thrustAnimation = null;
        if (Record?.ShipDesign is { ThrustLineAnimationId: not 0 } && !CreateEngineCosmeticParticle(Object.Layer)) CreateDefaultThrusters();
    }

    /// <summary>One trail for the whole ship, after the first engine that has one.</summary>
    public bool CreateEngineCosmeticParticle(int layerIndex)
    {
        CleanEngineCosmeticParticle();
        // Many a skin changes the engine, but not what comes out of it.
        if (Record?.EngineCosmetics.Select(static look => look.CustomEngineTrailSprite)
            .FirstOrDefault(static trail => trail != null) is not { } own) return false;
        CreateEngineDustParticleWithTexture(own, layerIndex, withTexture: true);
        return true;
    }

    public void CleanEngineCosmeticParticle()
    {
        foreach (SceneObject trail in engineDustParticles) trail.Destroy();
        engineDustParticles.Clear();
    }

    public void CreateEngineDustParticleWithTexture(SpriteDesign? spriteDesign, int layerIndex, bool withTexture)
    {
        if (!thrusterLayer.Exists()) return;
        SceneObject trail = thrusterLayer.AddPart("EngineDust");
        trail.Layer = layerIndex;
        Particles dust = trail.Add<Particles>();
        dust.Rate = 60;
        dust.Life = new(0.5f, 1.1f);
        dust.Speed = new(20, 45);
        dust.Direction = new(170, 190);
        dust.Area = new(2, 10);
        dust.Colors = [Color.White, Color.White.Faded(0)];
        dust.Sizes = [1, 0.4f];
        dust.SortingLayer = "Default";
        if (withTexture) dust.Sprite = spriteDesign?.EngineSprite;
        AdjustShipTailEffect(Ship.isFlipped, trail, TrailScale);
        // Larger engines throw it farther; the pieces stay as they were drawn.
        dust.Grain = new Vector2(1, 2) / trail.Box.Scale.Y;
        engineDustParticles.Add(trail);
    }

    /// <summary>A flame for each nozzle that the hull's picture names; without names, one in the place of the tables.</summary>
    public void CreateDefaultThrusters()
    {
        if (!thrusterLayer.Exists() || Record?.ShipDesign is not { ThrustLineAnimationId: not 0 } hull) return;
        if (thrustAnimation.Exists()) thrustAnimation.Destroy();
        thrustAnimation = thrusterLayer.AddPart("Thrusters");
        thrustAnimation.Box.Scale = new(Ship.isFlipped ? -1 : 1, 1);
        if (AnimationManager.Instance.GetAnimationByID(hull.ThrustLineAnimationId) == null) return;
        Sprite? picture = hull.ExteriorSprite?.EngineSprite;
        if (picture?.Points.GetValueOrDefault("engines") is { Length: > 0 } nozzles)
        {
            for (int i = 0; i + 2 < nozzles.Length; i += 3)
            {
                SceneObject thruster = AddThruster(hull, MathF.Round(2 * nozzles[i + 2] / PlainNozzle) / 2);
                thruster.Box.Position = new(nozzles[i] - picture.Source.Width / 2, picture.Source.Height / 2 - nozzles[i + 1]);
                thruster.Get<ThrusterAnimator>()!.Initialize(isIntroScene: false, thruster);
            }
        }
        else
        {
            SceneObject thruster = AddThruster(hull, 1);
            AdjustShipTailEffect(flipped: false, thruster, 1);
            thruster.Get<ThrusterAnimator>()!.Initialize(isIntroScene: false, thruster);
        }
    }

    /// <summary>Puts something behind the ship's engine.</summary>
    public void AdjustShipTailEffect(bool flipped, SceneObject effect, float scaleFactor)
    {
        if (Record?.ShipDesign is not { } hull) return;
        float side = flipped ? -1 : 1;
        float scale = hull.ThrustScale * scaleFactor;
        effect.Box.Scale = new(side * scale, scale);
        effect.Box.Position = new(side * (hull.EngineX + ToNozzle - effect.Box.Size.X / 2 - (float)Ship.Width / 2),
            (float)Ship.Height / 2 - hull.EngineY);
        effect.Box.Rotation = side * ThrusterAngle;
    }

    private SceneObject AddThruster(ShipDesign hull, float scale)
    {
        SceneObject thruster = thrustAnimation!.AddPart("Thruster");
        thruster.Box.Scale = new(scale);
        thruster.AddPicture("Flame", null, "Default").KeepsSize = true;
        ThrusterAnimator animator = thruster.Add<ThrusterAnimator>();
        animator.BurnLike(hull);
        animator.particleSize = hull.ThrustScale * FlameAnimator.SparksOf(hull).Size;
        return thruster;
    }
}
