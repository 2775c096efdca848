using System.Collections;

namespace Orvane.Game.Tests.Engine.Shared;

public sealed partial class FadeTests
{
    [Fact]
    public void A_script_goes_on_when_its_object_is_destroyed_under_way()
    {
        bool isOver = false;
        Queue<Action> script = new();
        Shared.CompileAndRunActions(script, () => Shared.MoveByAction(script, panel, new(10, 0), 1), () => isOver = true);
        bench.Run(0.5f);
        panel.Destroy();
        bench.Run(0.6f);
        Assert.True(isOver);
    }

    [Fact]
    public void A_canvas_shows_a_little_more_when_it_is_zoomed_a_little()
    {
        Canvas canvas = panel.GetAbove<Canvas>()!;
        float scale = canvas.Scale;
        Shared.ZoomCanvas(canvas.Object, canvas.Reference, 1, 1.05f, 0.1f);
        bench.Run(0.2f);
        Assert.Equal(scale / 1.05f, canvas.Scale, 0.01f);
    }

    [Fact]
    public void Each_step_of_a_script_starts_the_next_even_when_its_object_is_gone()
    {
        List<string> done = [];
        Queue<Action> script = new();
        SceneObject gone = bench.Stage.Create("gone");
        gone.Destroy();
        bench.Run(0.1f);

        Shared.CompileAndRunActions("merge", script,
            () => Shared.ScaleByAction(script, panel, new(1, 1), 1),
            () => Shared.DoFadeImage(gone, 0, 1, actionQueue: script),
            () => Shared.RunAction(script, () => done.Add("told")),
            () => Shared.MoveByAction(script, panel, new(10, 0), 1),
            () => done.Add("moved"));
        bench.Run(0.5f);
        Assert.Empty(done);
        bench.Run(0.6f);
        Assert.Equal(["told"], done);
        Assert.Equal(new Vector2(2), panel.Box.Scale);

        Shared.StopActionQueue("merge");
        bench.Run(2);
        Assert.Equal(["told"], done);
        Assert.Equal(10, panel.Box.WorldPosition.X, 0.01f);
    }

    [Fact]
    public void A_group_that_has_its_alpha_already_is_done_at_once()
    {
        panel.Alpha = 0;
        int frames = 0;
        IEnumerator Watch()
        {
            yield return Shared.FadeGroupRoutine(panel, 0, 5);
            frames = (int)bench.Stage.Clock.Frame;
        }

        int before = (int)bench.Stage.Clock.Frame;
        Shared.Run(Watch());
        bench.Run(0.1f);
        Assert.InRange(frames - before, 1, 3);
        Assert.False(panel.Active);
    }
}
