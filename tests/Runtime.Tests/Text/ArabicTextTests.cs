namespace Orvane.Runtime.Tests;

public sealed class ArabicTextTests
{
    [Theory]
    [InlineData("Arabic", "Arabic")]
    [InlineData("سفينة", "\uFEB3\uFED4\uFEF4\uFEE8\uFE94")] // A letter that joins nothing after it ends the word.
    [InlineData("سلام", "\uFEB3\uFEFC\uFEE1")] // Two letters melt into one.
    [InlineData("م\u064Fح\u064Eل\u0651\u064Eا", "\uFEE3\u064F\uFEA4\u064E\uFEFC\u0651\u064E")] // Vowels part no letters.
    [InlineData("مـد", "\uFEE3\u0640\uFEAA")]
    [InlineData("کی", "\uFB90\uFBFD")] // Persian has letters of its own.
    [InlineData("<color=red>درع</color> {0} (10 000)", "<color=red>\uFEA9\uFEAD\uFEC9</color> {0} (10 000)")]
    public void Letters_take_the_form_that_joins_their_neighbours(string text, string drawn) => Assert.Equal(drawn, ArabicText.Shape(text));
}
