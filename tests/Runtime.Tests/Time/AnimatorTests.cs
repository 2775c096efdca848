using Orvane.Headless;

namespace Orvane.Runtime.Tests;

public sealed class Lamp : Component
{
    public List<string> Calls { get; } = [];
    public SceneObject? Hides { get; set; }

    private void Lit()
    {
        Calls.Add("lit");
        Hides?.Active = false;
    }

    private void Dark() => Calls.Add("dark");
}

public sealed class AnimatorTests
{
    private const string Motions = """
        <Motions>
          <Set name="lamp">
            <Motion flag="on" off="alpha 0 scale 1 frame 0" on="alpha 1 scale 1 frame 4" seconds="0.4" ease="Linear">
              <Key at="0.5" pose="alpha 1 scale 2 frame 2"/>
              <Event at="0.4" call="Lit"/>
              <Event at="0.4" call="Dark" when="off"/>
            </Motion>
          </Set>
        </Motions>
        """;

    [Fact]
    public void A_flag_moves_the_object_by_its_keys_and_calls_its_events()
    {
        Bench bench = Benches.With(("motions", Motions), ("L", "<Image component=\"Lamp Animator\" motions=\"lamp\"/>"));
        Lamp lamp = bench.Open("L").Get<Lamp>()!;
        Animator animator = lamp.Object.Get<Animator>()!;
        animator["on"] = true;
        Assert.Equal(0, lamp.Object.Alpha);
        bench.Run(0.2f);
        Assert.Equal((2f, 2), (MathF.Round(lamp.Object.Box.Scale.X, 1), lamp.Object.Get<Image>()!.Frame));
        Assert.Empty(lamp.Calls);
        bench.Run(0.25f);
        Assert.Equal((1f, 1f), (lamp.Object.Alpha, lamp.Object.Box.Scale.X));
        animator["on"] = false;
        bench.Run(0.5f);
        Assert.Equal(0, lamp.Object.Alpha);
        Assert.Equal(["lit", "dark"], lamp.Calls);
    }

    [Fact]
    public void An_event_that_hides_another_object_does_not_hurry_its_own()
    {
        Bench bench = Benches.With(("motions", """
            <Motions>
              <Set name="lamp">
                <Motion flag="on" off="alpha 0" on="alpha 1" seconds="1" ease="Linear"><Event at="0.1" call="Lit"/></Motion>
              </Set>
            </Motions>
            """), ("L", "<Box component=\"Lamp Animator\" motions=\"lamp\"/>"));
        Lamp first = bench.Open("L").Get<Lamp>()!;
        Lamp second = bench.Open("L").Get<Lamp>()!;
        second.Hides = first.Object;
        second.Object.Get<Animator>()!["on"] = true;
        bench.Run(0.5f);
        Assert.False(first.Object.Active);
        Assert.Equal(0.5f, second.Object.Alpha, 0.005f);
    }

    [Fact]
    public void What_only_the_motion_before_moved_does_not_stay_halfway()
    {
        Bench bench = Benches.With(("motions", """
            <Motions>
              <Set name="panel">
                <Motion flag="grow" off="scale 0.5 alpha 0" on="scale 1 alpha 1" seconds="1" ease="Linear"/>
                <Motion flag="fade" off="alpha 0" on="alpha 1" seconds="1" ease="Linear"/>
              </Set>
            </Motions>
            """), ("P", "<Box component=\"Animator\" motions=\"panel\" entrance=\"grow\"/>"));
        SceneObject item = bench.Open("P");
        item.Get<Animator>()!["fade"] = true;
        Assert.Equal((1f, 0.5f), (item.Box.Scale.X, MathF.Round(item.Alpha, 1)));
    }

    [Fact]
    public void Two_flags_for_the_same_curtain_hand_it_over_without_a_flicker()
    {
        Bench bench = Benches.With(("motions", """
            <Motions>
              <Set name="curtain">
                <Motion flag="full" part="curtain" off="alpha 0" on="alpha 1" seconds="0.4" ease="Linear"/>
                <Motion flag="half" part="curtain" off="alpha 0" on="alpha 0.5" seconds="0.4" ease="Linear"/>
              </Set>
            </Motions>
            """), ("C", "<Box component=\"Animator\" motions=\"curtain\"><Image name=\"curtain\" alpha=\"0\"/></Box>"));
        SceneObject item = bench.Open("C");
        SceneObject curtain = item.Find("curtain")!;
        Animator animator = item.Get<Animator>()!;
        List<float> seen = [];
        foreach ((bool full, bool half) in new[] { (true, false), (false, true), (true, false), (false, false) })
        {
            animator["full"] = full;
            animator["half"] = half;
            bench.Run(0.2f);
            seen.Add(curtain.Alpha);
            bench.Run(0.3f);
            seen.Add(curtain.Alpha);
        }
        float[] wanted = [0.5f, 1, 0.75f, 0.5f, 0.75f, 1, 0.5f, 0];
        for (int i = 0; i < wanted.Length; i++) Assert.Equal(wanted[i], seen[i], 0.05f);
        Assert.Equal((1f, 0f, 1f), (seen[1], seen[7], item.Alpha));
    }
}
