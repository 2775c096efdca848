using Orvane.Game.Battle.Scene.Effects;

namespace Orvane.Game.Tests.Battle.Scene.Effects;

/// <summary>Numbers, bars and the alarm.</summary>
public sealed partial class BattleSignTests
{
    private readonly Bench bench = Benches.Shipped();

    [Theory]
    [InlineData(0.05, "-0.x")]
    [InlineData(25, "-0.2")]
    [InlineData(1250, "-12.5")]
    [InlineData(1000, "-10")]
    [InlineData(-300, "<color=lime>+3</color>")]
    public void Damage_is_told_in_hit_points(double hundredths, string text) => Assert.Equal(text, DamageTextController.TextOf(hundredths));

    [Fact]
    public void Texts_and_flashes_go_by_themselves_and_only_a_few_wait_for_their_next_use()
    {
        SceneObject layer = bench.Stage.Create("layer");
        BattleEffectsController effects = new(layer);
        bench.Do(() =>
        {
            for (int i = 0; i < 8; i++) effects.ShowFloatingText(new(i, 0), "Blocked!");
            effects.ShowDamageText(default, 100);
        });
        bench.Run(0.4f);
        Assert.Equal(8, layer.Children.Count(child => child.Active && child.Box.Position.Y > 0));
        bench.Run(1.2f);
        bench.Do(effects.Trim);
        bench.Run(0.1f);
        Assert.Equal((BattleEffectsController.MEMORY_POOL_SURPLUS_THRESHOLD, 0),
            (layer.Children.Count, layer.Children.Count(child => child.Active)));
    }

    [Fact]
    public void The_alarm_sounds_when_it_is_brightest_and_rests_in_between()
    {
        SceneObject light = bench.Stage.Create("light");
        Image picture = light.Add<Image>();
        light.Add<AlarmEffect>();
        List<float> seen = [];
        for (int i = 0; i < 8; i++)
        {
            bench.Run(0.25f);
            seen.Add(MathF.Round(picture.Color.A * 2) / 2);
        }
        Assert.Equal([0.5f, 1, 0.5f, 0, 0, 0, 0, 0], seen);
        Assert.Single(bench.Sounds.Played);
    }
}
