using Orvane.Game.Engine.Media.Widgets;
using Orvane.Headless;

namespace Orvane.Game.Tests.Engine.Media.Widgets;

public sealed class ButtonTests
{
    private readonly Bench bench = Benches.ShippedWith(("Offer", """
        <Box at="fill">
          <MultiGraphicButton name="offer" pressedTint="#808080" size="200 100">
            <Image name="picture"/>
            <Box name="price"><Text name="amount"/><Text name="sale" tag="IgnoreMultiGraphicButton"/></Box>
          </MultiGraphicButton>
          <MultiGraphicButton name="quiet" tag="IgnoreMultiGraphicButtonEvent" pressedTint="#808080" at="bottom" size="200 40"><Image name="sign"/></MultiGraphicButton>
          <ButtonExtended name="told" at="top" size="100 20" m_SelectWhenEnabled="true"/>
        </Box>
        """));

    public ButtonTests() => bench.Open("Offer");

    [Fact]
    public void All_that_stands_on_a_button_is_pressed_with_it()
    {
        Hold("offer");
        Assert.Equal(["picture", "amount"], Darkened());
        bench.Stage.Pointer.Set(default, isDown: false);
        bench.Run(0.2f);
        Assert.Empty(Darkened());
        Hold("quiet");
        Assert.Empty(Darkened());
        bench.Named("offer").Get<Button>()!.Interactable = false;
        bench.Run(0.2f);
        Assert.Equal(["picture", "amount"], Darkened());
    }

    [Fact]
    public void A_button_can_tell_when_the_pointer_comes_and_goes()
    {
        ButtonExtended button = bench.Named("told").Get<ButtonExtended>()!;
        List<string> heard = [];
        button.onEnter = () => heard.Add("enter");
        button.onExit = () => heard.Add("exit");
        Assert.True(button.IsSelected);
        bench.Click("told");
        bench.Click("quiet");
        Assert.Equal(["enter", "exit"], heard);
    }

    private void Hold(string name)
    {
        System.Numerics.Vector2 at = System.Numerics.Vector2.Transform(default, bench.Named(name).Box.ToScreen);
        bench.Stage.Pointer.Set(at + new System.Numerics.Vector2(0, name == "quiet" ? -10 : 10), isDown: true);
        bench.Run(0.2f);
    }

    private IEnumerable<string> Darkened() =>
        new[] { "picture", "amount", "sale", "sign" }.Where(name => bench.Named(name).Tint != Color.White);
}
