/*
 * Checks the transition curtain and the alarm effect by starting them through AlertController,
 * running game time and reading progress or visibility. Progress runs from 0, open, to 1, closed,
 * with 0.5 for the half fade.
 */
namespace Orvane.Game.Tests.Engine.Popups;

public sealed partial class TransitionTests
{
    private readonly Bench bench = Benches.Shipped();
    private readonly List<string> heard = [];

    [Fact]
    public void The_curtain_closes_fully_or_half_and_opens_again()
    {
        Assert.Equal(0, AlertController.GetTransitionProgress());
        AlertController.ToggleTransitionScreen(true, "Below");
        bench.Run(0.1f);
        // Partway through the fade a wide range is enough; the exact value is asserted once the
        // fade is over.
        Assert.InRange(AlertController.GetTransitionProgress(), 0.2f, 0.8f);
        bench.Run(0.5f);
        Assert.Equal(1, AlertController.GetTransitionProgress());
        Assert.Equal("Below", bench.TextOf("transitionOverlayBottomText"));
        Assert.False(bench.IsShown("transitionOverlayMiddleText"));

        AlertController.ToggleTransitionScreenHalfFade(true);
        bench.Run(0.5f);
        Assert.Equal(0.5f, AlertController.GetTransitionProgress());
        AlertController.ToggleTransitionScreen(false);
        bench.Run(0.5f);
        Assert.Equal(0, AlertController.GetTransitionProgress());
    }

    [Fact]
    public void Another_hit_keeps_the_alarm_on()
    {
        AlertController.ShowTemporaryAlarm();
        AlertController.SetupAlertCanvas();
        AlertController.ShowTemporaryAlarm(5);
        bench.Run(3);
        // The second hit at 3 seconds moves the end from 5 to 8. The alarm is thus still on at 7
        // and gone at 8.5.
        AlertController.ShowTemporaryAlarm(5);
        bench.Run(4);
        Assert.True(bench.IsShown("alarmEffect"));
        bench.Run(1.5f);
        Assert.False(bench.IsShown("alarmEffect"));
    }
}
