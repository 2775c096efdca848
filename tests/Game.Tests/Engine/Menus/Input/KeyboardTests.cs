using Orvane.Game.Engine.Menus;
using Orvane.Headless;

namespace Orvane.Game.Tests.Engine.Menus.Input;

/// <summary>On devices whose keyboard covers the screen.</summary>
public sealed class KeyboardTests
{
    private readonly Bench bench = Deck.Open(("NamePanel", """
        <Window component="Locker KeyboardAdjuster" size="200 100">
          <Box id="panel" at="fill"/>
          <TextField id="inputField" at="top"/>
          <Box id="actions[]" name="hint" component="KeyboardAjustAction" usingPosition="true" position="5 6" size="10" shift="1 2"/>
        </Window>
        """));

    [Fact]
    public void A_panel_rises_above_the_keyboard_and_comes_down_again()
    {
        bench.Do(() => MenuPanelController.OpenMenuPanel("NamePanel", Deck.Of(bench).GetMenuPanel()));
        bench.Run(0.3f);
        Box panel = bench.Named("panel").Box;
        Box hint = bench.Named("hint").Box;
        float height = panel.Size.Y;
        bench.Click("inputField");
        bench.Device.KeyboardShare = 0.5f;
        bench.Run(0.1f);
        Assert.Equal((height / 2, 5f), (panel.Size.Y, hint.Offset.X));

        bench.Do(MenuPanelController.GoBack);
        bench.Run(0.1f);
        Assert.Equal((height, 1f), (panel.Size.Y, hint.Offset.X));
        Assert.True(bench.IsShown("NamePanel(Clone)"));
    }
}
