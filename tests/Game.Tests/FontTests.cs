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
        game.Stage.Keyboard.Set(Key.Control, isDown: true);
        game.Press(Key.A);
        game.Stage.Keyboard.Set(Key.Control, isDown: false);
        Paste("🚀");
        Assert.Equal("Zoë Quipp 王!", field.Value);

        float Paste(string text)
        {
            game.Stage.Keyboard.Add(text);
            game.Run(0.1f);
            DrawCommand line = game.Stage.DrawList.Last(command => command.Text == field.Value.TrimEnd());
            return line.ToScreen.M32;
        }
    }

    /// <summary>They are larger than the field's own font. Without its upper stroke 王 reads 土.</summary>
    [Theory]
    [InlineData("王", 20)]
    [InlineData("王\n主\n主", 40)]
    public void Chinese_letters_are_whole_while_one_writes(string written, float height)
    {
        Bench game = new(TestServer.Shipped);
        TextField field = game.Stage.Create("field", game.Stage.Create("canvas").Add<Canvas>().Object).Add<TextField>();
        field.Box.Size = new(100, height);
        (field.Font, field.Padding) = (10, new(6, 4, 6, 4));
        field.MultiLine = written.Contains('\n');
        field.Value = written;
        field.Select();
        game.Run(0.1f);
        for (int i = 0; i < written.Count(static letter => letter == '\n'); i++) game.Press(Key.Up);
        DrawCommand first = game.Stage.DrawList.First(static command => command.Text == "王");
        TextExtent letter = fonts.Measure("王", field.Font, bold: false);
        float baseline = first.ToScreen.M32, scale = Math.Abs(first.ToScreen.M22);
        Assert.InRange(baseline - letter.Above * scale, first.Clip.Y, baseline);
        Assert.InRange(baseline + letter.Below * scale, baseline, first.Clip.Top);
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
