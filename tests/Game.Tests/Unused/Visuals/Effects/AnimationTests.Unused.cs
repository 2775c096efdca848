namespace Orvane.Game.Tests.Visuals.Effects;

public sealed partial class AnimationTests
{
    [Fact]
    public void Animations_that_cannot_be_had_leave_those_in_memory()
    {
        AnimationManager.Instance.Read("""<Animations><Animation AnimationId="5" Key="a"/></Animations>""");
        List<bool> answers = [];
        AnimationManager.Instance.DownloadAnimations(ended => answers.Add(ended.Succeeded));
        bench.Settle();
        Assert.Equal([false], answers);
        Assert.NotNull(AnimationManager.Instance.GetAnimationByID(5));
    }
}
