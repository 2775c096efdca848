using System.Numerics;

namespace Orvane.Game.Tests.Engine.Menus;

public sealed class WholeTextHintTests
{
    private const string Long = "The soup of the day is soup, and the day is long.";

    [Theory]
    [InlineData(Long, true)]
    [InlineData("Soup.", false)]
    public void The_pointer_shows_the_whole_of_a_text_that_was_cut(string text, bool isCut)
    {
        Bench bench = Benches.ShippedWith(("Menu", $"""
            <Canvas>
              <Image name="row" at="middle" size="80 16"><Text style="line" at="fill" value="{text}"/></Image>
              <Image name="menu" at="middle" size="90 90" active="false"/>
            </Canvas>
            """));
        bench.Open("Menu");
        bench.Open(nameof(WholeTextHint));
        bench.Click("row");
        Assert.False(bench.IsShown("words"));
        bench.Run(1);
        Assert.Equal((isCut, isCut ? text : ""), (bench.IsShown("words"), bench.TextOf("words")));
        // A hand trembles.
        bench.Stage.Pointer.Set(bench.Stage.Pointer.Pixel + Vector2.One, isDown: false);
        bench.Run(0.02f);
        Assert.Equal(isCut, bench.IsShown("words"));
        // A menu opens above it, and closes.
        SceneObject menu = bench.Named("menu");
        menu.Active = true;
        bench.Run(0.04f);
        Assert.False(bench.IsShown("words"));
        menu.Active = false;
        bench.Run(1);
        // The list scrolls below it.
        bench.Named("row").Box.Position += new Vector2(0, 20);
        bench.Run(0.04f);
        Assert.False(bench.IsShown("words"));
    }
}
