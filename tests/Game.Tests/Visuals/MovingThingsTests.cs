using Orvane.Game.Entities.Ship.Skins;
using Orvane.Game.Visuals.Background;
using Orvane.Game.Visuals.Effects;
using Orvane.Game.Visuals.Ship;

namespace Orvane.Game.Tests.Visuals;

public sealed partial class MovingThingsTests
{
    private readonly Bench bench = Benches.Shipped();
    private readonly SceneObject item;

    public MovingThingsTests() => item = bench.Stage.Create("item");

    [Fact]
    public void A_crossing_of_the_sky_ends_once_and_frees_its_object()
    {
        int ends = 0;
        item.Box.WorldPosition = new(7, 3);
        item.Add<BackgroundObject>().inUse = true;
        AnimatedMotionController motion = item.Add<AnimatedMotionController>();
        motion.speed = 10;
        motion.moveDir = -1;
        motion.OnCompletedAnim = () => ends++;
        motion.Initialize();
        bench.Run(0.1f);
        Assert.InRange(item.Box.WorldPosition.X, 900, 1000);
        Assert.Equal((3f, 200f), (item.Box.WorldPosition.Y, item.Box.WorldDepth));
        bench.Run(5);
        Assert.Equal((1, new Vector2(7, 3), false, false),
            (ends, item.Box.WorldPosition, item.Active, item.Get<BackgroundObject>()!.inUse));
    }

    [Fact]
    public void A_flame_trembles_around_its_nozzle_however_often_it_is_seen()
    {
        SceneObject thruster = bench.Stage.Templates.Create("ThrustersNew", item);
        thruster.Box.Position = new(50, 0);
        ThrusterAnimator flame = thruster.Add<ThrusterAnimator>();
        flame.anim = AnimationManager.Instance.GetAnimationByKey("effect/thrust/meridian");
        flame.animationDist = 2;
        for (int i = 0; i < 40; i++)
        {
            flame.Initialize(isIntroScene: false, thruster);
            bench.Run(0.1f);
            item.Active = false;
            item.Active = true;
        }
        Assert.InRange(thruster.Box.Position.X, 48, 52);
        Assert.Equal(-17, thruster.Children[0].Box.Position.X);
        Assert.Single(item.GetAllBelow<Particles>());
    }

    [Theory]
    [InlineData("SnowflakeWrap", SkinParticleType.Normal)]
    [InlineData("SnowflakeWrap2026", SkinParticleType.Normal)]
    [InlineData("Snowflake", SkinParticleType.None)]
    [InlineData("Snowball_Wrap", SkinParticleType.LiquidTemplate)]
    [InlineData("RainbowWrap", SkinParticleType.UberRainbow)]
    public void A_skins_key_tells_what_is_around_it(string key, SkinParticleType type) =>
        Assert.Equal(type, ShipSkinParticleManager.getSkinParticleType(new ItemDesign { ItemDesignKey = key }));

    [Fact]
    public void A_faint_hull_has_fewer_particles_and_an_invisible_one_has_none()
    {
        item.Box.Size = new(300, 200);
        ShipSkinParticleBehaviour snow = bench.Stage.Create("snow", item).Add<ShipSkinParticleBehaviour>();
        Particles particles = snow.Object.Add<Particles>();
        snow.particleDensityFactor = 100;
        snow.Activate(bench.Stage.Sprites.Missing);
        Assert.Equal((600, new Vector2(300, 200)), (particles.Most, particles.Area));
        bench.Run(1);
        snow.SetParticleDensityPercentage(0.5f);
        snow.SetParticleAlphaPercentage(0);
        Assert.Equal((300, 0), (particles.Most, particles.Count));
    }

    [Fact]
    public void A_skin_drifts_on_after_the_hull_was_open()
    {
        SkinParallaxController skin = item.Add<SkinParallaxController>();
        skin.parallax01 = bench.Stage.Create("first", item);
        skin.parallax02 = bench.Stage.Create("second", item);
        skin.refShipSize = new(120, 50);
        skin.UpdateSprite(null);
        bench.Run(1);
        item.Active = false;
        item.Active = true;
        bench.Run(10);
        Assert.InRange(skin.parallax01.Box.Position.X, -119, -1);
        Assert.Equal(120, skin.parallax02.Box.Position.X - skin.parallax01.Box.Position.X, 0.01);
    }

    [Fact]
    public void A_warning_that_is_shown_again_while_it_fades_stays()
    {
        HazardEffectTimedLife warning = item.Add<HazardEffectTimedLife>();
        bench.Run(1.2f);
        Assert.True(item.Alpha < 1);
        warning.Reset();
        bench.Run(0.9f);
        Assert.Equal((1f, true), (item.Alpha, item.Active));
        bench.Run(1);
        Assert.False(item.Active);
    }

    [Fact]
    public void A_light_rests_for_a_second()
    {
        item.Add<Image>();
        LightFlashOnce light = item.Add<LightFlashOnce>();
        Assert.True(light.CanReuse);
        light.InUse = true;
        light.StartFadeOut();
        bench.Run(1.1f);
        Assert.Equal((false, false), (item.Active, light.CanReuse));
        bench.Run(1);
        Assert.True(light.CanReuse);
    }

    [Fact]
    public void What_breathes_goes_from_end_to_end_in_its_time()
    {
        Image picture = item.Add<Image>();
        FadeSpriteAnimator breath = item.Add<FadeSpriteAnimator>();
        breath.minFade = 0.2f;
        breath.r = 127.5f;
        breath.Initialize();
        bench.Run(0.5f);
        Assert.Equal(0.6f, picture.Color.A, 0.02f);
        bench.Run(1.5f);
        Assert.Equal(1, picture.Color.A, 0.02f);
        Assert.Equal(0.5f, picture.Color.R);
        breath.animating = false;
        bench.Run(0.5f);
        Assert.Equal(1, picture.Color.A, 0.02f);
    }
}
