using Orvane.Game.Visuals.Widgets.Bars;

namespace Orvane.Game.Tests.Visuals.Widgets;

public sealed class BlockBarTests
{
    private readonly Bench bench = Benches.ShippedWith(
        ("Bar", """
            <Image component="OvsProgressBar" block="Block" size="100 20" marginLeft="2" marginRight="2" spacing="4" value="4" percent="0.5"
              lossColor="#ff0000"/>
            """),
        ("Block", "<Image/>"));

    [Fact]
    public void A_bar_of_blocks_fills_its_picture()
    {
        OvsProgressBar bar = bench.Open("Bar").Get<OvsProgressBar>()!;
        Assert.Equal([-37.5f, -12.5f, 12.5f, 37.5f], bar.blocks.Select(block => block.Box.Position.X));
        Assert.All(bar.blocks, block => Assert.Equal(21, block.Box.Size.X));
        Assert.Equal([1f, 1f, 0f, 1f], bar.blocks.Select(block => block.Color.A));
        Assert.Equal(bar.LossColor, bar.blocks[3].Color);
    }
}
