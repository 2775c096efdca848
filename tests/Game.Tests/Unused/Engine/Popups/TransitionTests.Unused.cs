namespace Orvane.Game.Tests.Engine.Popups;

public sealed partial class TransitionTests
{
    [Fact]
    public void The_quick_curtain_tells_when_it_is_closed_but_only_whom_it_was_told_last()
    {
        AlertController.TriggerQuickTransitionScreen(true, () => heard.Add($"{AlertController.GetTransitionProgress()}"));
        bench.Run(0.5f);
        Assert.Equal(["1"], heard);
        AlertController.TriggerQuickTransitionScreen(false);
        bench.Run(0.5f);
        Assert.Equal(0, AlertController.GetTransitionProgress());
        Assert.Single(heard);
    }

    [Fact]
    public void The_quick_curtain_works_again_after_a_change_of_scene_has_opened_it()
    {
        AlertController.TriggerQuickTransitionScreen(true);
        bench.Run(0.5f);
        AlertController.ToggleTransitionScreen(true);
        bench.Run(0.5f);
        AlertController.ToggleTransitionScreen(false);
        bench.Run(0.5f);
        Assert.Equal(0, AlertController.GetTransitionProgress());
        AlertController.TriggerQuickTransitionScreen(true, () => heard.Add("closed"));
        bench.Run(0.5f);
        Assert.Equal(["closed"], heard);
    }
}
