using Orvane.Game.Regional.Channel.Ciphers;

namespace Orvane.Game.Tests.Regional.Channel.Ciphers;

public sealed class CompoundMathTests
{
    [Theory]
    [InlineData(1, CompoundType.Eight_Bit)]
    [InlineData(255, CompoundType.Eight_Bit)]
    [InlineData(256, CompoundType.Sixteen_Bit)]
    [InlineData(32768, CompoundType.ThirtyTwo_Bit)]
    [InlineData(int.MaxValue, CompoundType.ThirtyTwo_Bit)]
    public void Numbers_that_were_cut_can_be_joined_again(int number, CompoundType type)
    {
        CompoundMath.GenerateAB(number, out CompoundNumber a, out CompoundNumber b);
        Assert.Equal((type, number), (a.Type, CompoundMath.SyntheticAB(a, b)));
    }
}
