using System.Text;
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

/// <summary>In these tests a letter is 5 wide and an ideograph 10, and each unit has two pixels.</summary>
public sealed class TextTests
{
    [Theory]
    [InlineData("x")]
    [InlineData("this is text, and was saved as a font")]
    [InlineData("\0\u0001\0\0\0\u0001\0\0\0\0\0\0cmap\0\0\0\0\0\0\0\u001c\0\0\u0010\0")]
    public void A_font_that_is_none_or_was_cut_off_is_refused(string file) =>
        Assert.Throws<InvalidDataException>(() => new FontFace(Encoding.ASCII.GetBytes(file)));

    [Theory]
    [InlineData("one two three", 40, "one two|three")]
    [InlineData("one  two", 24, "one|two")]
    [InlineData("abcdefghij k", 30, "abcdef|ghij k")]
    [InlineData("a\n\nb", 40, "a||b")]
    [InlineData("to 30 % now", 26, "to|30 %|now")]
    [InlineData("for 30 days, 4x tea, 51K gas", 40, "for|30 days,|4x tea,|51K gas")]
    [InlineData("for 30 minerals", 40, "for|30|minerals")]
    [InlineData("by 1h 20m 5s?", 55, "by|1h 20m 5s?")]
    [InlineData("for \ufffc 30 days", 50, "for|\ufffc 30 days")]
    [InlineData("中文字，好", 30, "中文|字，好")]
    [InlineData("HP中文 1（二）", 35, "HP中文|1（二）")]
    [InlineData("<color=lime>one</color>, <b>two three", 45, "one, two|three")]
    [InlineData("1 < 2 > <color=what> [x] </color>", 500, "1 < 2 > <color=what> [x]")]
    public void Lines_end_where_a_reader_expects_it(string text, float width, string lines)
    {
        Bench bench = Benches.With();
        Text label = Label(bench, text, width, 100);
        label.Wraps = true;
        Assert.Equal(lines, Shown(bench));
    }

    [Theory]
    [InlineData("abcdefghij", "", "abcdefghij")]
    [InlineData("abcdefghij", "cuts", "ab...")]
    [InlineData("\U00020000\U00020000b", "cuts", "...")]
    [InlineData("abc def ghi jkl", "wraps cuts", "abc|def|gh...")]
    [InlineData("abc def ghi jkl", "wraps one", "ab...")]
    [InlineData("abcdefghij", "shrinks", "abc...@8")]
    [InlineData("abcde", "shrinks", "abcde@10")]
    public void What_has_no_room_spills_or_is_cut_or_shrinks(string text, string how, string shown)
    {
        Bench bench = Benches.With();
        Text label = Label(bench, text, 25, 36);
        label.Wraps = how.Contains("wraps");
        label.Cuts = how.Contains("cuts");
        label.Shrinks = how.Contains("shrinks");
        if (how.Contains("one")) label.MaxLines = 1;
        string size = label.Shrinks ? $"@{Commands(bench)[0].Style.Size}" : "";
        Assert.Equal(shown, Shown(bench) + size);
    }

    /// <summary>Three Arabic words, a number and a fourth word: the first one stands at the right of the first line.</summary>
    [Theory]
    [InlineData("wraps", "\uFE8D\uFE8D \uFEA9\uFEA9|12 (\uFEAD\uFEAD\uFEAD)")]
    [InlineData("cuts", "...\uFE8D \uFEA9\uFEA9")]
    public void What_is_read_from_the_right_is_set_from_there(string how, string shown)
    {
        Bench bench = Benches.With();
        Text label = Label(bench, "\uFEA9\uFEA9 <b>\uFE8D\uFE8D</b> (\uFEAD\uFEAD\uFEAD) 12", 55, 100);
        label.Wraps = how == "wraps";
        label.Cuts = how == "cuts";
        Assert.Equal(shown, Shown(bench));
    }

    [Theory]
    [InlineData("to דנה, לי: 12", "to יל ,הנד: 12")]
    [InlineData("<b>דנה כהן</b> (3) won", "ןהכ הנד (3) won")]
    [InlineData("(דנה) דנה (בת 3) > to", "(הנד) (3 תב) הנד > to")]
    [InlineData("יש לי 12 (או 13)!", "!(13 וא) 12 יל שי")]
    [InlineData("<b>דנה</b> כהן", "ןהכ הנד")]
    [InlineData("on דנה (<b>צי</b>)", "on הנד (יצ)")]
    [InlineData("I am דנה כהן", "I am הנד|ןהכ", 50)]
    [InlineData("Hi דנה 30 (40) יול", "Hi הנד|(40) 30|לוי", 40)]
    [InlineData("דנה כהן לוי", "ןהכ הנד|יול", 50)]
    [InlineData("סלאם سلام", "\uFEE1\uFEFC\uFEB3 םאלס")]
    public void Names_and_talk_that_are_typed_from_the_right_are_read_from_there(string text, string shown, float width = 200)
    {
        Bench bench = Benches.With();
        Label(bench, text, width, 40).Wraps = true;
        Assert.Equal(shown, Shown(bench));
    }

    [Fact]
    public void Marks_change_color_size_and_weight_and_bring_in_pictures()
    {
        Bench bench = Benches.With();
        Sprite gas = new("gas", bench.Stage.Sprites.Missing.Texture, new(0, 0, 12, 12));
        Text label = Label(bench, "a<color=#ff0000>b<size=8><b>c</b></size></color>[cost] 5", 200, 20);
        label.SetPicture("cost", gas);
        DrawCommand[] drawn = Commands(bench);
        Assert.Equal(["a", "b", "c", null, " 5"], drawn.Select(command => command.Kind == DrawKind.Text ? command.Text : null));
        Assert.Equal((Color.White, new Color(1, 0, 0), new Color(1, 0, 0)), (drawn[0].Tint, drawn[1].Tint, drawn[2].Tint));
        Assert.Equal((8f, true), (drawn[2].Style.Size, drawn[2].Style.Bold));
        Assert.Same(gas, drawn[3].Sprite);
        Assert.Equal([10, 10, 8, 24], drawn.Skip(1).Zip(drawn, (next, one) => next.ToScreen.M31 - one.ToScreen.M31));
        label.HasMarks = false;
        label.Value = "<b>me</b>";
        Assert.Equal("<b>me</b>", Shown(bench));
    }

    [Fact]
    public void A_click_on_a_link_tells_its_name_and_beside_it_nothing()
    {
        Bench bench = Benches.With(("T", "<Text font=\"10\" size=\"100 10\" value=\"see &lt;link=rules&gt;the rules&lt;/link&gt;\"/>"));
        Text label = bench.Open("T").Get<Text>()!;
        List<string> clicked = [];
        label.LinkClicked = clicked.Add;
        bench.Click("T(Clone)");
        Assert.Equal(["rules"], clicked);
        Assert.Null(label.LinkAt(new(bench.Stage.Screen.Width / 2f - 96, bench.Stage.Screen.Height / 2f)));
    }

    [Fact]
    public void Quiet_frames_allocate_nothing()
    {
        Bench bench = Benches.With(("T", """
            <Column size="60 0" fits="true">
              <Text wraps="true" value="a &lt;color=red&gt;long&lt;/color&gt; text in lines"/><Text shrinks="true" value="another text"/>
              <Text cuts="true" wraps="true" size="0 20" value="and one that is cut somewhere"/>
              <Row><Text value="1"/><Text grows="true" value="2"/></Row><Tiles fits="true"><Box/><Box/></Tiles>
            </Column>
            """));
        bench.Open("T");
        bench.AssertQuiet();
    }

    private static Text Label(Bench bench, string text, float width, float height)
    {
        Canvas canvas = bench.Stage.Create("canvas").Add<Canvas>();
        Text label = bench.Stage.Create("label", canvas.Object).Add<Text>();
        label.Box.Size = new(width, height);
        label.Font = 10;
        label.Value = text;
        return label;
    }

    private static DrawCommand[] Commands(Bench bench)
    {
        bench.Run(0.02f);
        return bench.Stage.DrawList.ToArray();
    }

    /// <summary>What stands on the screen, with a bar between lines.</summary>
    private static string Shown(Bench bench)
    {
        string shown = "";
        float baseline = float.NaN;
        foreach (DrawCommand command in Commands(bench))
        {
            if (command.ToScreen.M32 > baseline)
                shown += new string('|', (int)MathF.Round((command.ToScreen.M32 - baseline) / command.Style.Size / 2.4f));
            baseline = command.ToScreen.M32;
            shown += command.Text;
        }
        return shown.TrimEnd('|');
    }
}
