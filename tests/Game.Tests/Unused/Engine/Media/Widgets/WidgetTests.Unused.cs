namespace Orvane.Game.Tests.Engine.Media.Widgets;

public sealed partial class WidgetTests
{
    [Fact]
    public void A_strip_that_has_left_comes_back_behind_the_other()
    {
        SceneObject wide = bench.Stage.Create("wide");
        wide.Box.Size = new(800, 100);
        RepeatingImage strip = wide.Add<RepeatingImage>();
        strip.SetSpeed(60);
        wide.Box.Position = new(-801, 5);
        bench.Run(1 / 60f);
        Assert.Equal(new Vector2(799, 5), wide.Box.Position);
        bench.Run(0.5f);
        Assert.Equal(769, wide.Box.Position.X, 0.1f);
    }
}
