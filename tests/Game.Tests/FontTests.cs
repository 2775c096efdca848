using Orvane.Headless;

namespace Orvane.Game.Tests;

public sealed class FontTests
{
    private readonly FontSet fonts = new(TestServer.Shipped);

    [Theory]
    [InlineData(8, 8)]
    [InlineData(9, 10)]
    [InlineData(10, 10)]
    [InlineData(12, 12)]
    [InlineData(14, 15)]
    [InlineData(16, 15)]
    [InlineData(24, 24)]
    [InlineData(30, 30)]
    public void A_text_takes_the_nearest_font_and_no_letter_is_blurred(float size, int pixels)
    {
        foreach (bool bold in new[] { false, true })
        {
            FontCut font = fonts.Cut(size, bold);
            Assert.Equal(pixels, font.Pixels);
            for (int letter = 'A'; letter <= 'z'; letter++)
                Assert.DoesNotContain(font.Draw(font.Find(letter).Index).Coverage, share => share is > 8 and < 247);
        }
    }

    [Fact]
    public void Letters_that_a_font_lacks_come_from_the_one_that_has_them_all()
    {
        TextExtent latin = fonts.Measure("Crew", 12, bold: false);
        TextExtent chinese = fonts.Measure("船员", 12, bold: false);
        Assert.Equal(new TextExtent(32, 14, 2), chinese);
        Assert.Equal(12, latin.Above + latin.Below);
        Assert.Equal(latin.Width + chinese.Width, fonts.Measure("Crew船员", 12, bold: false).Width);
    }
}
