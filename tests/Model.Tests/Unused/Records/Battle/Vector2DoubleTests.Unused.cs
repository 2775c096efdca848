/*
 * Checks that angles come in degrees, and that a zero vector gives 0 instead of NaN.
 */
using Orvane.Model.Records.Battle;

namespace Orvane.Model.Tests.Records.Battle;

public sealed partial class Vector2DoubleTests
{
    [Fact]
    public void Two_directions_have_an_angle_between_them() => Assert.Equal((90, 0),
        (Vector2Double.Angle(new(1, 0), new(0, 1)), Vector2Double.Angle(Vector2Double.zero, new(0, 1))));
}
