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

    [Fact]
    public void Keys_are_called_what_stands_on_them()
    {
        Dictionary<Key, string> german = new()
        {
            [Key.Y] = "Z", [Key.Slash] = "-", [Key.Semicolon] = "Ö", [Key.Backslash] = "#", [Key.Digit4] = "č", [Key.Minus] = "",
        };
        Assert.Equal("Y", OvsKeyBindings.GetDescription(Key.Y));
        bench.Stage.Keyboard.SignOf = german.GetValueOrDefault;
        Assert.Equal(["Z", "Minus", "Ö", "#", "č", "Minus", "Page Up"],
            german.Keys.Append(Key.PageUp).Select(OvsKeyBindings.GetDescription));
    }
}
