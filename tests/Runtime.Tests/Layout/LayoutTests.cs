using System.Numerics;
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

/// <summary>Keeps its first child half as wide as its own object.</summary>
public sealed class Halver : Component, IResizeListener
{
    public int Told { get; private set; }

    public void OnResize()
    {
        Told++;
        Object.Children[0].Box.Size = Box.Size with { X = Box.Size.X / 2 };
    }
}

public sealed class LayoutTests
{
    /// <summary>A letter is half as wide as the font is high, and an ideograph as wide as high.</summary>
    [Theory]
    [InlineData("<Row size='100 20' gap='5'><Box size='10'/><Box grows='true' size='0 10'/><Box size='20'/></Row>",
        "0,5,10,10 15,5,60,10 80,0,20,20")]
    [InlineData("<Row size='9 10' gap='1'><Box grows='true' size='0 4'/><Box grows='true' size='0 4'/><Box grows='true' size='0 4'/><Box grows='true' size='0 4'/></Row>",
        "0,3,2,4 3,3,1,4 5,3,2,4 8,3,1,4")]
    [InlineData("<Row size='100 20' align='right' padding='4 0'><Box size='10'/><Box size='10' active='false'/><Box size='10'/></Row>",
        "76,5,10,10 86,5,10,10")]
    [InlineData("<Row size='100 20'><Text font='10' value='abcd'/><Text font='10' value='中文'/></Row>", "0,5,20,10 20,5,20,10")]
    [InlineData("<Column size='50 100' stretches='true'><Text font='10' wraps='true' value='aaaa bbbb cccc'/><Box size='5'/></Column>",
        "0,0,50,22 0,22,50,5")]
    [InlineData("<Column size='50 100' gap='2'><Row gap='1'><Box size='5'/><Box size='7'/></Row><Box size='60 5'/></Column>",
        "0,0,13,7 0,9,60,5")]
    [InlineData("<Row size='60 10'><Box size='40 10'/><Text font='10' cuts='true' value='abcdefgh'/></Row>", "0,0,40,10 40,0,20,10")]
    [InlineData("<Row size='90 10'><Box component='LayoutElement' min='10 0' flexible='1 0' size='0 10'/>"
        + "<Box component='LayoutElement' preferred='20 0' flexible='3 0' size='0 10'/><Box component='LayoutElement' ignoresLayout='true'/></Row>",
        "0,0,25,10 25,0,65,10 0,0,0,0")]
    [InlineData("<Row size='60 30'><Text component='LayoutElement' max='20 -1' font='10' wraps='true' value='aaaa bbbb'/></Row>",
        "0,4,20,22")]
    [InlineData("<Tiles size='50 50' tile='20 10' gap='5 1'><Box/><Box/><Box/></Tiles>", "0,0,20,10 25,0,20,10 0,11,20,10")]
    [InlineData("<Tiles size='50 50' tile='10' rule='rows' count='2' align='bottom-right'><Box/><Box/><Box/></Tiles>",
        "30,30,10,10 40,30,10,10 30,40,10,10")]
    [InlineData("<Tiles size='50 25' tile='10' fillsColumns='true'><Box/><Box/><Box/></Tiles>", "0,0,10,10 0,10,10,10 10,0,10,10")]
    public void Children_are_placed_from_the_upper_left_corner(string xml, string places)
    {
        SceneObject item = Benches.With(("T", xml.Replace('\'', '"'))).Open("T");
        Assert.Equal(places, string.Join(' ', item.Children.Where(child => child.Active).Select(PlaceOf)));
    }

    [Fact]
    public void A_panel_grows_with_the_text_in_it_and_shrinks_again()
    {
        Bench bench = Benches.With(("T", """
            <Column size="60 0" fits="true" padding="5">
              <Row fits="true" stretches="true" gap="2">
                <Box size="10"/><Text name="text" font="10" grows="true" wraps="true" value="a"/>
              </Row>
            </Column>
            """));
        SceneObject panel = bench.Open("T");
        Text text = bench.Named("text").Get<Text>()!;
        Assert.Equal(20, panel.Box.Size.Y);
        text.Value = "aaaa bbbb";
        bench.Run(0.02f);
        Assert.Equal((32f, 38f), (panel.Box.Size.Y, text.Box.Size.X));
        text.Value = "a";
        bench.Run(0.02f);
        Assert.Equal(20, panel.Box.Size.Y);
    }

    [Fact]
    public void A_new_size_is_told_once_and_what_follows_from_it_is_seen_in_the_same_frame()
    {
        Bench bench = Benches.With(("T", "<Box size=\"50 10\"><Row at=\"fill\" component=\"Halver\"><Box size=\"0 5\"/></Row></Box>"));
        SceneObject panel = bench.Open("T");
        Halver halver = panel.Children[0].Get<Halver>()!;
        Assert.Equal((1, 25), (halver.Told, halver.Object.Children[0].Box.Size.X));
        panel.Box.Size = new(60, 10);
        panel.Box.Size = new(80, 10);
        bench.Run(0.1f);
        Assert.Equal((2, 40), (halver.Told, halver.Object.Children[0].Box.Size.X));
    }

    [Theory]
    [InlineData(AspectMode.WidthDecides, 40, 20)]
    [InlineData(AspectMode.HeightDecides, 60, 30)]
    [InlineData(AspectMode.FitsParent, 100, 50)]
    [InlineData(AspectMode.CoversParent, 160, 80)]
    public void An_aspect_holds_in_every_mode(AspectMode mode, float width, float height)
    {
        SceneObject parent = Benches.With(("T", "<Box size=\"100 80\"><Box component=\"AspectFit\" ratio=\"2\" size=\"40 30\"/></Box>"))
            .Open("T");
        parent.Children[0].Get<AspectFit>()!.Mode = mode;
        parent.Children[0].Box.Size = new(40, 30);
        LayoutPass.Run(parent);
        Assert.Equal(new(width, height), parent.Children[0].Box.Size);
    }

    private static string PlaceOf(SceneObject child)
    {
        Box box = child.Box;
        Vector2 size = child.Box.Size;
        return FormattableString.Invariant($"{box.Offset.X - box.Pivot.X * size.X},{0 - box.Offset.Y - (1 - box.Pivot.Y) * size.Y},{size.X},{size.Y}");
    }
}
