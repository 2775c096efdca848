using Orvane.Headless;

namespace Orvane.Runtime.Tests
{
    public sealed class Door : Component
    {
        private Text label = null!;
        private Template? key;
        public SceneObject? Handle { get; private set; }
        public List<Button> Keys { get; } = [];
        public Text[]? Signs { get; private set; }
        public List<string> Calls { get; } = [];
        private void Open() => Calls.Add(label.Value);
        private void Turn(int times) => Calls.Add($"turn {times}");
        private void Cut() => Keys.Add(key!.Create<Button>(Object));
    }

    public sealed class Guard : Component;

    public sealed class Fence : Component
    {
        public SceneObject[] boards = [];
    }

    public sealed class TemplateTests
    {
        [Fact]
        public void Names_fill_fields_lists_and_clicks()
        {
            Bench bench = Benches.With(("House/Door", """
                <Box component="Door" at="fill" key="KeyButton">
                  <Text id="label">hello</Text>
                  <Text id="Signs[]" value="1"/>
                  <Text id="Signs[]" value="2"/>
                  <Box id="Handle"/>
                  <Button name="first" id="Keys[]" at="top-left" size="20" click="Open"/>
                  <Button name="second" id="Keys[]" at="top-right" size="20" click="Turn(3)"/>
                  <Toggle name="fourth" at="bottom" size="20" changed="Turn(4)"/>
                  <Toggle name="fifth" at="top" size="20" changed="Open"/>
                  <Button name="third" at="bottom-right" size="20" click="Cut"/>
                </Box>
                """), ("Rows/KeyButton", "<Button/>"));
            bench.Stage.Translate = key => key.ToUpperInvariant();
            Door door = bench.Open("Anywhere/Door").Get<Door>()!;
            Assert.Equal("Door(Clone)", door.Object.Name);
            bench.Click("first");
            bench.Click("second");
            bench.Click("third");
            Assert.Equal(3, door.Keys.Count);
            Assert.Equal("12", string.Concat(door.Signs!.Select(sign => sign.Value)));
            bench.Click("fourth");
            bench.Click("fifth");
            Assert.Equal(["HELLO", "turn 3", "turn 4", "HELLO"], door.Calls);
        }

        [Fact]
        public void A_components_name_is_looked_for_in_the_templates_own_folder_first()
        {
            Bench bench = Benches.With(("Gate/A", "<Box component=\"Guard\"/>"), ("B", "<Box component=\"Gate.Guard\"/>"));
            Assert.NotNull(bench.Open("A").Get<Gate.Guard>());
            Assert.NotNull(bench.Open("B").Get<Gate.Guard>());
        }

        [Fact]
        public void A_part_takes_what_it_has_places_for_and_its_root_the_rest()
        {
            Bench bench = Benches.With(("styles", """<Styles><Style name="caption" at="fill" align="middle"/></Styles>"""),
                ("Parts/Sign", """
                <Box component="Gate.Guard" size="50 10">
                  <Text id="label?" name="{title}Text">{key}</Text>
                  <Text needs="note" name="noteText" value="{note}"/>
                  <Text name="soundText" value="{sound:knock}"/>
                  <Box name="inside"><Content/></Box>
                  <Text name="orphanText" value="left {out}"/>
                  <Text name="ruleText">Open for {OpeningHours}, {0} today</Text>
                </Box>
                """), ("T", """
                <Box>
                  <Sign name="first" component="Door" title="door" at="left">come in<Text name="guest"/></Sign>
                  <Sign name="second" title="gate" note="closed" sound="ring" size="60 20"/>
                  <Button name="bell">Ring</Button>
                </Box>
                """));
            SceneObject panel = bench.Open("T");
            SceneObject first = panel.Find("first")!;
            SceneObject second = panel.Find("second")!;
            Assert.Equal("come in", bench.TextOf("doorText"));
            Assert.NotNull(first.Get<Gate.Guard>());
            Assert.NotNull(first.Get<Door>());
            Assert.Equal("inside", first.Find("guest")!.Parent!.Name);
            Assert.Null(first.Find("noteText"));
            Assert.Equal("closed ring", $"{second.Find("noteText")!.Get<Text>()!.Value} {second.Find("soundText")!.Get<Text>()!.Value}");
            Assert.Equal("", second.Find("orphanText")!.Get<Text>()!.Value);
            Assert.Equal("Open for {OpeningHours}, {0} today", bench.TextOf("ruleText"));
            Assert.Equal(new(60, 20), second.Box.Size);
            Assert.Equal("Ring", bench.TextOf("bell"));
        }

        [Theory]
        [InlineData("<Box><Include template=\"T\"/></Box>", "templates/T.xml(1): template=\"T\": it includes itself")]
        [InlineData("<Box><Text id=\"label\"/></Box>", "id=\"label\"")]
        [InlineData("<Button><Text id=\"icon\"/></Button>", "id=\"icon\"")]
        [InlineData("<Box component=\"Door\">\n<Button id=\"label\"/></Box>", "T.xml(2): id=\"label\"")]
        [InlineData("<Box component=\"Door\"/>", "T.xml(1): nothing here has id=\"label\"")]
        [InlineData("<Box component=\"Fence\"/>", "T.xml(1): nothing here has id=\"boards\"")]
        [InlineData("<Box><Button click=\"Shut\"/></Box>", "click=\"Shut\"")]
        [InlineData("<Box component=\"Gates\"/>", "Gates")]
        [InlineData("<Box component=\"Guard\"/>", "Guard can be any of")]
        [InlineData("<Text fnt=\"3\"/>", "fnt=\"3\"")]
        [InlineData("<Text font=\"big\"/>", "font=\"big\"")]
        [InlineData("<Image sprite=\"nothing\"/>", "sprite=\"nothing\"")]
        [InlineData("<Box at=\"topleft\"/>", "at=\"topleft\"")]
        [InlineData("<Row><Box at=\"top-fill\"/></Row>", "at=\"top-fill\"")]
        [InlineData("<Box style=\"none\"/>", "style=\"none\"")]
        [InlineData("<Box><Include template=\"Missing\"/></Box>", "Missing")]
        [InlineData("<Box>", "T.xml(1)")]
        [InlineData("<Box>\n<Board id=\"list\"/></Box>",
            "templates/T.xml(2) > templates/Parts/Board.xml(1) > templates/Parts/Sign.xml(1): id=\"list\"")]
        [InlineData("<Box>\n<Frame/></Box>",
            "templates/T.xml(2) > templates/Parts/Frame.xml(1) > templates/Parts/Torn.xml(1): wrong=\"x\"")]
        public void A_fault_names_its_file_line_and_binding(string xml, string named)
        {
            Bench bench = Benches.With(("Parts/Sign", "<Box><Text id=\"{id}\"/></Box>"),
                ("Parts/Board", "<Box><Sign id=\"{id}\"/></Box>"),
                ("Parts/Frame", "<Torn/>"), ("Parts/Torn", "<Box wrong=\"x\"/>"), ("T", xml));
            Assert.Contains(named, Assert.Single(bench.Stage.Templates.Check()));
        }

        [Fact]
        public void Two_templates_of_one_name_are_a_fault_and_a_missing_picture_has_a_stand_in()
        {
            Bench bench = Benches.With(("a/T", "<Image sprite=\"nothing\" size=\"8\"/>"), ("b/T", "<Box/>"));
            Assert.Equal(2, bench.Stage.Templates.Check().Count);
            Assert.Same(bench.Stage.Sprites.Missing, bench.Open("T").Get<Image>()!.Sprite);
            Assert.Contains("T.xml(1)", Assert.Single(bench.Log).Text);
        }

        [Fact]
        public void A_template_asked_for_by_address_comes_in_a_later_frame_or_as_none()
        {
            Bench bench = Benches.With(("T", "<Box/>"));
            List<string> made = [];
            bench.Stage.Create("a").Add(new Newcomer(() =>
            {
                bench.Stage.Templates.CreateLater("x/T", null, item => made.Add(item?.Name ?? "none"));
                bench.Stage.Templates.CreateLater("x/U", null, item => made.Add(item?.Name ?? "none"));
            }));
            bench.Run(0.02f);
            Assert.Empty(made);
            bench.Run(0.02f);
            Assert.Equal(["T(Clone)", "none"], made);
            Assert.Single(bench.Log);
        }
    }
}

namespace Orvane.Runtime.Tests.Gate
{
    public sealed class Guard : Component;
}
