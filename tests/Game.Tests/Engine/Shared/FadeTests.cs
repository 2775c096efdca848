/*
 * Checks the fades of SharedManager: what a panel or button looks like and whether it can be used
 * during a fade, after it, and when another fade or a stop interrupts it.
 */
namespace Orvane.Game.Tests.Engine.Shared;

public sealed partial class FadeTests
{
    private readonly Bench bench = Benches.With(("Panel", """<Box><Button name="sign" size="10 10"/></Box>"""));
    private readonly SceneObject panel;
    private static SharedManager Shared => SharedManager.Instance;

    public FadeTests() => panel = bench.Open("Panel");

    [Fact]
    public void What_fades_out_is_hidden_and_what_fades_in_again_meanwhile_stays()
    {
        Shared.DoFadePanel(panel, 0, 1);
        bench.Run(0.5f);
        Assert.Equal(0.5f, panel.Alpha, 0.05f);
        // Starts halfway through the fade-out. The 2 seconds that follow pass the end of both
        // fades, so a surviving fade-out would have hidden the panel.
        Shared.DoFadePanel(panel, 1, 1);
        bench.Run(2);
        Assert.Equal((true, 1), (panel.Active, panel.Alpha));

        Shared.DoFadePanel(panel, 0, 1);
        bench.Run(1.1f);
        Assert.False(panel.Active);
    }

    [Fact]
    public void A_button_is_of_no_use_while_it_fades()
    {
        Button sign = bench.Named("sign").Get<Button>()!;
        Shared.DoFadeImage(sign.Object, 0.5f, 1);
        bench.Run(0.5f);
        Assert.False(sign.IsUsable);
        bench.Run(0.6f);
        Assert.True(sign.IsUsable);
        Shared.DoFadeImage(sign.Object, 1, 1);
        // Stopping before the fade has moved must free the button again and leave its alpha at
        // 0.5.
        bench.Stage.Tweens.StopAll(sign.Object);
        Assert.True(sign.IsUsable);
        Assert.Equal((true, 0.5f), (sign.Object.Active, sign.Color.A));
    }
}
