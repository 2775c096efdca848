using Orvane.Game.Visuals.Widgets.Bars;

namespace Orvane.Game.Tests.Visuals.Widgets.Bars;

public sealed class ReelTests
{
    [Theory]
    [InlineData(100)]
    [InlineData(37)]
    public void The_reel_stops_on_every_prize(float slotHeight)
    {
        Bench bench = Benches.With();
        for (int items = 2; items <= 15; items++)
        {
            for (int prize = 0; prize < items; prize++)
            {
                SceneObject column = bench.Stage.Create("column");
                for (int i = 0; i < items; i++) bench.Stage.Create("prize", column);
                RowBehavior reel = bench.Stage.Create("reel").Add<RowBehavior>();
                int ends = 0;
                reel.row = column;
                reel.slotHeight = slotHeight;
                reel.forceItemIndex = prize;
                reel.endAction = () => ends++;
                for (int round = 1; round <= 2; round++)
                {
                    reel.Open();
                    // Time to see it, however few prizes there are.
                    bench.Run(0.8f);
                    Assert.Equal(round - 1, ends);
                    bench.Run(12);
                    Assert.Equal((round, slotHeight * (prize == 0 ? items - 1 : prize)), (ends, column.Box.Position.Y));
                }
            }
        }
    }
}
