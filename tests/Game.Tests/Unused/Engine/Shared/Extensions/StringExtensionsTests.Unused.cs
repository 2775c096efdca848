namespace Orvane.Game.Tests.Engine.Shared.Extensions;

public sealed partial class StringExtensionsTests
{
    [Theory]
    [InlineData(1, "st")]
    [InlineData(2, "nd")]
    [InlineData(3, "rd")]
    [InlineData(4, "th")]
    [InlineData(11, "th")]
    [InlineData(112, "th")]
    [InlineData(122, "nd")]
    [InlineData(-1, "th")]
    public void Places_have_their_endings(int place, string ending) => Assert.Equal(ending, place.ToOrdinalWords());

    [Fact]
    public void Texts_are_cut_and_coded()
    {
        Assert.Equal(("abc...", "abc"), ("abcdef".Truncate(3, "..."), "abc".Truncate(3, "...")));
        Assert.Equal("für", "für".Base64Encode().Base64Decode());
    }
}
