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
    public void A_field_takes_only_letters_that_can_be_drawn_and_its_line_stays_where_it_is()
    {
        Bench game = Player.AtHome().PlayAboard();
        game.ShowPanel("RenamePanel");
        TextField field = game.Named("nameField").Get<TextField>()!;
        game.Do(field.Select);
        game.Run(0.1f);
        float before = Paste("Zoë Quipp ");
        Assert.Equal((before, "Zoë Quipp 王!"), (Paste("🚀👍🏽王\ufe0f!"), field.Value));

        float Paste(string text)
        {
            game.Stage.Keyboard.Add(text);
            game.Run(0.1f);
            DrawCommand line = game.Stage.DrawList.Last(command => command.Text == field.Value.TrimEnd());
            return line.ToScreen.M32;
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
