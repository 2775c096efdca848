using System.Numerics;
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

public sealed class ControlTests
{
    [Fact]
    public void A_button_shows_its_state_and_only_clicks_when_all_above_it_is_interactable()
    {
        Bench bench = Benches.With(("T", "<Box size=\"100\"><Button name=\"b\" size=\"40 20\"/></Box>"));
        SceneObject panel = bench.Open("T");
        Button button = bench.Named("b").Get<Button>()!;
        int clicks = 0;
        button.Click = () => clicks++;
        List<ControlState> states = [button.State];
        Vector2 middle = Vector2.Transform(default, button.Box.ToScreen);
        void Point(bool isDown, float beside = 0)
        {
            bench.Stage.Pointer.Set(middle + new Vector2(beside, 0), isDown);
            bench.Run(0.02f);
            states.Add(button.State);
        }
        Point(false);
        Point(true);
        Point(isDown: true, 200);
        Point(true);
        Point(false);
        Point(isDown: false, 200);
        Assert.Equal([ControlState.Normal, ControlState.Hover, ControlState.Pressed, ControlState.Selected, ControlState.Pressed,
            ControlState.Hover, ControlState.Selected], states);
        panel.Interactable = false;
        bench.Click("b");
        Assert.Equal((1, ControlState.Disabled), (clicks, button.State));
    }

    [Fact]
    public void A_control_that_is_hidden_under_the_pointer_hears_that_it_has_left()
    {
        Bench bench = Benches.With(("T", "<Box size=\"100\"><Button name=\"b\" size=\"40 20\"/></Box>"));
        bench.Open("T");
        Button button = bench.Named("b").Get<Button>()!;
        List<bool> hovers = [];
        button.Hovered = hovers.Add;
        bench.Stage.Pointer.Set(Vector2.Transform(default, button.Box.ToScreen), isDown: false);
        bench.Run(0.02f);
        button.Object.Active = false;
        Assert.Equal([true, false], hovers);
    }

    [Fact]
    public void What_lies_on_a_button_goes_down_and_fades_with_it()
    {
        Bench bench = Benches.With(("T", """
            <Button name="b" sinks="2" size="40 20"><Image name="sign" shift="5 5"/><Image name="mark"/></Button>
            """));
        bench.Open("T");
        SceneObject button = bench.Named("b");
        SceneObject sign = bench.Named("sign"), mark = bench.Named("mark");
        Color own = mark.Tint = new(1, 0, 0);
        foreach ((bool isDown, float place) in new[] { (true, 3f), (false, 5f), (true, 3f) })
        {
            bench.Stage.Pointer.Set(Vector2.Transform(default, button.Box.ToScreen), isDown);
            bench.Run(0.02f);
            Assert.Equal(place, sign.Box.Offset.Y);
        }
        button.Active = false;
        Assert.Equal(5, sign.Box.Offset.Y);
        button.Active = true;
        button.Interactable = false;
        bench.Run(0.02f);
        Assert.True(sign.Tint.R < 1);
        button.Interactable = true;
        bench.Run(0.02f);
        Assert.Equal((Color.White, own), (sign.Tint, mark.Tint));
    }

    [Fact]
    public void One_toggle_of_a_group_is_on_and_its_page_shows()
    {
        Bench bench = Benches.With(("T", """
            <Box component="Tabs" size="200">
              <Row at="top" size="200 20"><Toggle name="one" size="50 20"/><Toggle name="two" size="50 20"/></Row>
              <Box name="pages"><Box name="first"><Toggle name="mine" isOn="true"/></Box><Box name="second"/></Box>
            </Box>
            """));
        Tabs tabs = bench.Open("T").Get<Tabs>()!;
        List<int> pages = [];
        tabs.Changed = pages.Add;
        Assert.Equal((true, false), (bench.IsShown("first"), bench.IsShown("second")));
        bench.Click("two");
        bench.Click("two");
        Assert.Equal((false, true), (bench.IsShown("first"), bench.IsShown("second")));
        Assert.Equal([false, true, true], new[] { "one", "two", "mine" }.Select(name => bench.Named(name).Get<Toggle>()!.IsOn));
        tabs.Open(0);
        Assert.Equal([1, 0], pages);
    }

    [Fact]
    public void A_slider_follows_the_pointer_in_whole_steps_and_reports_changes_only()
    {
        Bench bench = Benches.With(("T", "<Slider name=\"s\" size=\"108 10\" min=\"10\" max=\"20\" step=\"1\" value=\"10\"/>"));
        Slider slider = bench.Open("T").Get<Slider>()!;
        List<float> values = [];
        slider.Changed = values.Add;
        bench.Click("s");
        bench.Click("s");
        bench.Drag("s", new(60, 0));
        bench.Drag("s", new(-500, 0));
        Assert.Equal([15, 16, 17, 18], values[..4]);
        Assert.Equal(10, values[^1]);
        slider.Interactable = false;
        bench.Click("s");
        Assert.Equal(10, slider.Value);
    }

    [Fact]
    public void A_slider_forgets_a_number_that_new_ends_dont_allow()
    {
        Slider slider = Benches.With(("T", "<Slider value=\"7\" step=\"1\" max=\"9\"/>")).Open("T").Get<Slider>()!;
        Assert.Equal(7, slider.Value);
        slider.Max = 2;
        slider.Max = 9;
        Assert.Equal(2, slider.Value);
        slider.Min = 4;
        slider.Min = 0;
        Assert.Equal(4, slider.Value);
    }

    [Fact]
    public void A_dropdown_opens_its_list_and_closes_by_a_choice_a_press_beside_it_or_escape()
    {
        Bench bench =
            Benches.With(("T", "<Dropdown name=\"d\" size=\"60 12\" keys=\"red|green|blue\" list=\"List\"><Text at=\"fill\"/>"
                + "<Box name=\"arrow\"/></Dropdown>"),
                ("Beside", "<Button name=\"beside\" at=\"top-left\" size=\"20 20\"/>"),
                ("List", "<Box size=\"40 100\"><ScrollList at=\"fill\" margin=\"2\" row=\"Row\" rowHeight=\"12\"/></Box>"),
                ("Row", "<Toggle><Text at=\"fill\"/></Toggle>"));
        Dropdown dropdown = bench.Open("T").Get<Dropdown>()!;
        Assert.Equal("red", bench.TextOf("d"));
        int answered = 0;
        bench.Stage.Used = () => answered++;
        bench.Click("d");
        Assert.Equal((1, -1), (answered, bench.Named("arrow").Box.Scale.Y));
        SceneObject list = bench.Named("List(Clone)");
        Assert.Equal(new(60, 40), list.Box.Size);
        Assert.Equal(["red", "green", "blue"], list.GetAllBelow<Text>().Select(text => text.Value));
        list.GetAllBelow<Toggle>().ElementAt(2).Object.Name = "third";
        bench.Click("third");
        Assert.Equal((2, "blue", false, 1), (dropdown.Value, bench.TextOf("d"), dropdown.IsOpen, bench.Named("arrow").Box.Scale.Y));
        dropdown.Show();
        bench.Press(Key.Escape);
        Assert.False(dropdown.IsOpen);
        bench.Click("d");
        bench.Click("d");
        Assert.False(dropdown.IsOpen);
        int pressed = 0;
        bench.Open("Beside").Get<Button>()!.Click = () => pressed++;
        dropdown.Show();
        bench.Click("beside");
        Assert.Equal((false, 1), (dropdown.IsOpen, pressed));
        dropdown.IsChosenFixed = true;
        bench.Click("d");
        Assert.Equal([true, true, false], bench.Named("List(Clone)").GetAllBelow<Toggle>().Select(static row => row.IsUsable));
    }
}
