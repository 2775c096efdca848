using Orvane.Model.Rules;

namespace Orvane.Model.Tests.Rules;

public sealed partial class BattleMathTests
{
    [Fact]
    public void Cosines_agree_with_the_platform_to_fourteen_digits()
    {
        // Takes about 2,900 cosines from -1 to just below 1; the tolerance is absolute, in
        // radians.
        for (double cosine = -1; cosine <= 1; cosine += 0.000685) Assert.Equal(Math.Acos(cosine), BattleMath.Acos(cosine), 1e-14);
    }
}
