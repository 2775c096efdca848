/*
 * Checks where a RoomHealthBar puts its bars along the X axis.
 */
using Orvane.Game.Battle.Scene.Effects;

namespace Orvane.Game.Tests.Battle.Scene.Effects;

public sealed partial class BattleSignTests
{
    [Fact]
    public void Bars_stand_in_a_row_to_the_left()
    {
        SceneObject row = bench.Stage.Create("row");
        row.Add(new RoomHealthBar { numberOfBars = 3, barWidth = 4, barHeight = 2, barSpacing = 1 });
        // Each step left is barWidth plus barSpacing, 4 + 1 = 5.
        Assert.Equal([0, -5, -10, -15], row.Children.Select(bar => bar.Box.Position.X));
    }
}
