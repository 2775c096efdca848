using Orvane.Model.Rules;

namespace Orvane.Model.Tests.Rules;

public sealed partial class BattleMathTests
{
    [Fact]
    public void Angles_agree_with_the_platform_to_fourteen_digits()
    {
        for (double angle = -20.0; angle <= 20; angle += 0.0137)
        {
            Assert.Equal(Math.Sin(angle), BattleMath.Sin(angle), 1e-14);
            Assert.Equal(Math.Cos(angle), BattleMath.Cos(angle), 1e-14);
            Assert.Equal(Math.Atan2(angle, 3), BattleMath.Atan2(angle, 3), 1e-14);
            Assert.Equal(Math.Atan2(angle, -3), BattleMath.Atan2(angle, -3), 1e-14);
        }
    }
}
