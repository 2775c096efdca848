using Orvane.Game.Engine.Config.Languages;

namespace Orvane.Game.Tests.Engine.Config.Languages;

public sealed class ArabicTextTests
{
    [Theory]
    [InlineData("Arabic", "Arabic")]
    [InlineData("سفينة", "\uFEB3\uFED4\uFEF4\uFEE8\uFE94")] // A letter that joins nothing after it ends the word.
    [InlineData("سلام", "\uFEB3\uFEFC\uFEE1")] // Two letters melt into one.
    [InlineData("<color=red>درع</color> {0} (10 000)", "<color=red>\uFEA9\uFEAD\uFEC9</color> {0} (10 000)")]
    public void Letters_take_the_form_that_joins_their_neighbours(string text, string drawn) => Assert.Equal(drawn, ArabicText.Shape(text));
}
