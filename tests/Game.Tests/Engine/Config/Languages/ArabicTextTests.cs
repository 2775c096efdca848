using Orvane.Game.Engine.Config.Languages;

namespace Orvane.Game.Tests.Engine.Config.Languages;

public sealed class ArabicTextTests
{
    [Theory]
    [InlineData("Arabic", "Arabic")]
    [InlineData("سفينة", "\uFE94\uFEE8\uFEF4\uFED4\uFEB3")] // A letter that joins nothing after it ends the word.
    [InlineData("سلام", "\uFEE1\uFEFC\uFEB3")] // Two letters melt into one.
    [InlineData("<color=red>درع</color> {0} (10 000)", "(10 000) {0} <color=red>\uFEC9\uFEAD\uFEA9</color>")]
    public void Letters_are_joined_and_drawn_from_right_to_left(string text, string drawn) => Assert.Equal(drawn, ArabicText.Shape(text));
}
