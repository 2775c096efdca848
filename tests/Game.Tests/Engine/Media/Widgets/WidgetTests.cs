namespace Orvane.Game.Tests.Engine.Media.Widgets;

public sealed partial class WidgetTests
{
    private readonly Bench bench = Benches.Shipped();

    [Theory]
    [InlineData(3, 4.04f, "5")]
    [InlineData(2, 3.5f, "4")]
    [InlineData(1, 1, "1.4")]
    public void The_reach_of_a_shot_is_shown_in_short(float x, float y, string shown)
    {
        TargetRangeUpdater label = bench.Open("TargetRangeText").Get<TargetRangeUpdater>()!;
        label.source = bench.Stage.Create("mark");
        label.target = bench.Stage.Create("room");
        label.target.Box.Position = new(x, y);
        bench.Run(0.02f);
        Assert.Equal(shown + bench.Stage.Translate("distanceUnits"), label.Object.Get<Text>()!.Value);
    }

    [Fact]
    public void A_gradient_runs_at_its_angle()
    {
        UIGradientBasic area = bench.Stage.Create("area").Add<UIGradientBasic>();
        area.SetColor(Color.White, Color.Black);
        Assert.Equal((1, 0, 0.5f), (area.ColorAt(new(0, 1)).R, area.ColorAt(new(1, 0)).R, area.ColorAt(new(0.3f, 0.5f)).R));
        area.m_angle = 90;
        Assert.Equal((0, 1), (area.ColorAt(new(0, 1)).R, MathF.Round(area.ColorAt(new(1, 0)).R, 3)));
    }
}
