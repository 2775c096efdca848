using Orvane.Game.Tests.Engine.Menus;

namespace Orvane.Game.Tests.Engine.Popups;

public sealed class BusySignTests
{
    private readonly Bench bench = Deck.Open();

    private float Opacity => bench.Named("busy").Get<Image>()!.Color.A;

    [Fact]
    public void The_sign_stays_until_the_last_request_has_ended()
    {
        AlertController.ShowServerLoadIcon();
        bench.Run(0.25f);
        Assert.InRange(Opacity, 0.3f, 0.7f);
        AlertController.ShowServerLoadIcon();
        AlertController.HideServerLoadIcon();
        bench.Run(0.6f);
        Assert.Equal((1, 1f), (AlertController.numberOfServerLoadQueued, Opacity));

        AlertController.HideServerLoadIcon();
        AlertController.HideServerLoadIcon();
        bench.Run(0.6f);
        Assert.Equal((0, 0f), (AlertController.numberOfServerLoadQueued, Opacity));

        AlertController.ShowServerLoadIcon();
        bench.Run(0.6f);
        Assert.Equal((1, 1f), (AlertController.numberOfServerLoadQueued, Opacity));
    }
}
