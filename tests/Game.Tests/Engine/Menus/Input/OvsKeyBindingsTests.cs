using Orvane.Game.Engine.Menus.Input;
using Orvane.Game.Engine.Popups;
using Orvane.Headless;

namespace Orvane.Game.Tests.Engine.Menus.Input;

public sealed class OvsKeyBindingsTests
{
    private readonly Bench bench = Benches.Shipped();

    [Fact]
    public void Letters_steer_nothing_while_the_player_writes()
    {
        bench.Stage.Keyboard.Set(Key.A, isDown: true);
        Assert.True(OvsKeyBindings.GetButton("Pan Camera Left"));
        AlertController.ShowOptionPanel("Name", "What is she called?", static (string _) => { });
        bench.Run(0.3f);
        Assert.False(OvsKeyBindings.GetButton("Pan Camera Left"));
        AlertController.HideOptionPanel();
        bench.Run(0.3f);
        Assert.True(OvsKeyBindings.GetButton("Pan Camera Left"));
    }
}
