/*
 * Checks that a request which keeps failing is repeated at growing intervals, and that the
 * repeating ends with the component that asked.
 */
namespace Orvane.Game.Tests.Engine.Requests;

public sealed class InsistenceTests
{
    [Fact]
    public void A_server_in_trouble_is_asked_ever_more_seldom()
    {
        Bench game = Benches.Shipped();
        Panel panel = game.Stage.Create("panel").Add<Panel>();
        List<int> asked = [];
        bool isAnswered = false;
        panel.AskUntilAnswered(answer =>
        {
            asked.Add((int)game.Stage.Clock.Now);
            answer(asked.Count == 8 ? default : new OvServerMessage("Busy."));
        }, () => isAnswered = true);
        game.Run(125);
        // The waits are 2, 4, 8, 16, 32 and then 60 seconds, so doubling stops at a minute. The
        // eighth call would succeed, but the panel is destroyed before it is due.
        Assert.Equal([0, 2, 6, 14, 30, 62, 122], asked);
        panel.Object.Destroy();
        game.Run(120);
        Assert.Equal((7, false), (asked.Count, isAnswered));
    }

    private sealed class Panel : Component;
}
