/*
 * Checks the vector arithmetic behind movement: steps toward a target, unit vectors and offsets by
 * angle. Most results are compared exactly, so a change of precision inside the type shows up
 * here.
 */
using Orvane.Model.Records.Battle;

namespace Orvane.Model.Tests.Records.Battle;

public sealed partial class Vector2DoubleTests
{
    /// <summary>
    /// The way to (3, 4) is 5 long: a step of 10 ends at the target, 1 gives (3/5, 4/5), and -1
    /// leads away from it. A target at the start must not cause a division by zero.
    /// </summary>
    [Theory]
    [InlineData(3, 4, 10, 3, 4)]
    [InlineData(3, 4, 1, 0.6, 0.8)]
    [InlineData(3, 4, -1, -0.6, -0.8)]
    [InlineData(0, 0, 1, 0, 0)]
    // The length of the way counts in single precision.
    [InlineData(1, 1, 0.5, 0.5 / 1.4142135381698608, 0.5 / 1.4142135381698608)]
    public void A_step_ends_at_the_target_or_on_the_way(double x, double y, double step, double endX, double endY) =>
        Assert.Equal(new Vector2Double(endX, endY), Vector2Double.MoveTowards(Vector2Double.zero, new(x, y), step));

    [Fact]
    public void What_is_too_short_has_no_direction()
    {
        Assert.Equal(Vector2Double.zero, new Vector2Double(0.000001, 0).normalized);
        Assert.Equal(new Vector2Double(0.6, 0.8), new Vector2Double(3, 4).normalized);
    }

    [Fact]
    public void Angles_are_in_degrees()
    {
        // At 90 degrees the whole distance goes into y: (10 + 0, 10 + 2). Rounding allows for
        // inexact trigonometry.
        Vector2Double end = Vector2Double.GetPositionOffsetByAngle(new(10, 10), 90, 2);
        Assert.Equal((10.0, 12.0), (Math.Round(end.x, 6), Math.Round(end.y, 6)));
    }

    /// <summary>Writing one into the log once ended the game.</summary>
    [Fact]
    public void A_place_can_be_written_down() => Assert.Equal("(1.5, -2)", new Vector2Double(1.5, -2).ToString());
}
