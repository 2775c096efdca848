using Orvane.Headless;

namespace Orvane.Runtime.Tests;

/// <summary>A letter is 6 wide here, and each unit has two pixels.</summary>
public sealed class TextFieldTests
{
    private readonly Bench bench = Benches.With(("T", """
        <Column size="120 100" gap="5">
          <TextField name="one" size="100 16"/><TextField name="two" size="100 16"/><TextField name="three" size="100 40" multiLine="true"/>
        </Column>
        """));

    public TextFieldTests() => bench.Open("T");

    [Theory]
    [InlineData("abc Left Left X", "aXbc")]
    [InlineData("abc Home Delete End Backspace", "b")]
    [InlineData("one_two Ctrl+Left Ctrl+Backspace", "two")]
    [InlineData("abc Shift+Left Shift+Left X", "aX")]
    [InlineData("abc Ctrl+A X", "X")]
    [InlineData("abc Ctrl+A Left X", "Xabc")]
    [InlineData("😀b Left Backspace", "b")]
    public void Keys_move_delete_and_select(string keys, string result)
    {
        TextField field = Field("one");
        field.Select();
        bench.Run(0.02f);
        Write(keys);
        Assert.Equal(result, field.Value);
    }

    [Theory]
    [InlineData(TextContent.Whole, "-1a-2.5", "-125")]
    [InlineData(TextContent.Password, "ab1", "ab1")]
    public void Only_what_the_content_allows_is_taken_and_only_up_to_the_limit(TextContent content, string typed, string value)
    {
        TextField field = Field("one");
        field.Content = content;
        field.MaxLength = 4;
        field.Select();
        bench.Run(0.02f);
        Write(typed);
        Assert.Equal(value, field.Value);
        Assert.Equal(content == TextContent.Password ? "***" : value, Seen);
    }

    [Fact]
    public void Changes_and_the_end_are_reported()
    {
        TextField field = Field("one");
        List<string> events = [];
        field.Changed = text => events.Add($"changed {text}");
        field.Ended = text => events.Add($"ended {text}");
        bench.Click("one");
        Write("a b Enter");
        bench.Run(1);
        bench.Click("one");
        Write("c Escape");
        Assert.Equal("changed a, changed ab, ended ab, changed abc, ended abc", string.Join(", ", events));
        Assert.Null(bench.Stage.Selection.Item);
    }

    [Fact]
    public void A_field_whose_listener_fails_does_not_end_the_game()
    {
        List<string> errors = [];
        bench.Stage.OnError = error => errors.Add(error.Message);
        TextField field = Field("one");
        TextField other = Field("two");
        field.Ended = _ => throw new InvalidOperationException("nobody listens");
        bench.Click("one");
        bench.Click("two");
        Assert.Equal(["nobody listens"], errors);
        Assert.True(other.IsSelected);
    }

    [Fact]
    public void Letters_travel_by_the_clipboard_but_passwords_stay()
    {
        bench.Click("one");
        Write("abc Shift+Left Ctrl+X Ctrl+V Ctrl+V");
        Assert.Equal("abcc", Field("one").Value);
        bench.Device.Clipboard = "x\r\ny\u0007 \t\u2028";
        Write("Ctrl+V Tab Tab Ctrl+V Tab");
        Assert.Equal(("abccx y ", "x\ny  \n"), (Field("one").Value, Field("three").Value));
        Field("one").Content = TextContent.Password;
        Write("Ctrl+C");
        Assert.StartsWith("x", bench.Device.Clipboard);
        bench.Device.Clipboard = "";
        Write("Ctrl+A Ctrl+V");
        Assert.Equal("abccx y ", Field("one").Value);
    }

    [Fact]
    public void Tab_goes_round_the_fields_that_can_be_reached_and_letters_go_to_one_only()
    {
        bench.Click("one");
        Write("a Tab b Tab c Tab d Shift+Tab e");
        Assert.Equal(("d", "b", "e"), (Field("one").Value, Field("two").Value, Field("three").Value));
        Field("two").Interactable = false;
        Field("one").Select();
        Write("Tab x");
        Assert.Equal("x", Field("three").Value);
    }

    [Fact]
    public void The_pointer_places_the_caret_and_selects()
    {
        TextField field = Field("one");
        field.Value = "abcdefghijklmno";
        bench.Drag("one", new(36, 0));
        Write("X");
        Assert.Equal("abcdefghXlmno", field.Value);
        field.Value = "one two";
        bench.Click("one");
        bench.Click("one");
        Write("X");
        Assert.Equal("one X", field.Value);
    }

    [Fact]
    public void Lines_are_walked_up_and_down_and_a_held_key_repeats()
    {
        TextField field = Field("three");
        field.Select();
        bench.Run(0.02f);
        Write("ab Enter cd Up X Down Down Y");
        Assert.Equal("abX\ncdY", field.Value);
        bench.Stage.Keyboard.Set(Key.Backspace, isDown: true);
        bench.Run(0.3f);
        Assert.Equal("abX\ncd", field.Value);
        bench.Run(1);
        Assert.Equal("", field.Value);
    }

    [Theory]
    [InlineData("one", "ab", "cdefghijklmnopqrstuvwxyz")]
    [InlineData("three", "a\nb", "\nc\nd\ne\nf\ng")]
    public void What_is_left_of_a_long_text_comes_back_into_view(string name, string left, string deleted)
    {
        TextField field = Field(name);
        field.Select();
        bench.Run(0.02f);
        Write(left);
        Rect caret = field.WritingPlace!.Value;
        Write(deleted);
        for (int i = 0; i < deleted.Length; i++) Write("Backspace");
        Assert.Equal((left, caret), (field.Value, field.WritingPlace));
    }

    /// <summary>An input method composes letters in place of the selected "b", and then types them or is left.</summary>
    [Theory]
    [InlineData(TextContent.Text, "a你好c", 48)]
    [InlineData(TextContent.Password, "****", 24)]
    public void What_is_being_composed_is_seen_at_the_caret_and_no_part_of_the_text_until_it_is_typed(
        TextContent content, string seen, float width)
    {
        TextField field = Field("one");
        Keyboard keyboard = bench.Stage.Keyboard;
        field.Content = content;
        Assert.Null(field.WritingPlace);
        bench.Click("one");
        Write("abc Left Shift+Left");
        Rect caret = field.WritingPlace!.Value;
        keyboard.Compose("你好");
        // Of the input method's own keys the field hears nothing.
        keyboard.Add(Key.Enter, isDown: true);
        keyboard.Add(Key.Enter, isDown: false);
        bench.Run(0.02f);
        Assert.Equal((seen, "abc"), (Seen, field.Value));
        Assert.Equal(caret with { Width = width }, field.WritingPlace);
        keyboard.Compose("");
        keyboard.Add("X");
        bench.Run(0.02f);
        Assert.Equal("aXc", field.Value);
        keyboard.Compose("你好");
        bench.Click("two");
        Assert.Equal(("aX你好c", ""), (field.Value, keyboard.Composed));
        Assert.Null(field.WritingPlace);
    }

    [Fact]
    public void The_word_that_is_being_composed_is_written_once_into_the_field_that_is_left()
    {
        Keyboard keyboard = bench.Stage.Keyboard;
        List<string> ended = [];
        Field("one").Ended = ended.Add;
        Field("one").MaxLength = 3;
        bench.Click("one");
        keyboard.Compose("Maud");
        bench.Click("two");
        Assert.Equal(["Mau"], ended);
        // Some input methods send it only now. The next time it is another word.
        foreach (string written in new[] { "", "Maud" })
        {
            keyboard.Compose("");
            keyboard.Add("Maud");
            bench.Run(0.02f);
            Assert.Equal(written, Field("two").Value);
            keyboard.Compose("Maud");
        }
        keyboard.Compose("");
        // Without one, what is selected stays.
        Field("one").Select();
        bench.Click("two");
        Assert.Equal("Mau", Field("one").Value);
    }

    private string Seen => string.Concat(bench.Stage.DrawList.Select(static command => command.Text));

    private TextField Field(string name) => bench.Named(name).Get<TextField>()!;

    /// <summary>Words that name a key press it; all others are typed.</summary>
    private void Write(string keys)
    {
        foreach (string word in keys.Split(' '))
        {
            string[] parts = word.Split('+');
            if (word.Length == 1 || !Enum.TryParse(parts[^1], out Key key))
            {
                bench.Stage.Keyboard.Add(word.Replace('_', ' '));
                bench.Run(0.02f);
                continue;
            }
            Key held = parts[0] == "Ctrl" ? Key.Control : Key.Shift;
            if (parts.Length > 1) bench.Stage.Keyboard.Set(held, isDown: true);
            bench.Press(key);
            bench.Stage.Keyboard.Set(held, isDown: false);
        }
    }
}
