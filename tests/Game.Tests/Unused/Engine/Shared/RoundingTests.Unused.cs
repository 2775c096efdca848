namespace Orvane.Game.Tests.Engine.Shared;

public sealed partial class RoundingTests
{
    [Fact]
    public void All_numbers_become_hundredths_alike() =>
        Assert.Equal((124, 700, 124), (1.235.ConvertTo3DigitInt(), 7.ConvertTo3DigitInt(), 1.24f.ConvertTo3DigitInt()));
}
