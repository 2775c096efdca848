using System.Collections;
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

/// <summary>Writes down what happens to it.</summary>
public class Diary : Component, IKeyListener
{
    private static readonly PerRun<List<string>> allLines = new(() => []);

    public static List<string> Lines => allLines.Value;
    public bool TakesKeys { get; set; }

    protected override void Awake() => Write("awake");
    protected override void OnEnable() => Write("enable");
    protected override void Start() => Write("start");
    protected override void Update() => Write("update");
    protected override void LateUpdate() => Write("late");
    protected override void OnDisable() => Write("disable");
    protected override void OnDestroy() => Write("destroy");

    public bool OnKey(Key key)
    {
        Write($"key {key}");
        return TakesKeys;
    }

    private void Write(string line) => Lines.Add($"{Object.Name} {line}");
}

public sealed class LifecycleTests
{
    private readonly Bench bench = Benches.With(("Next", "<Box/>"), ("Broken", "<Box sizzle=\"1\"/>"));

    [Fact]
    public void Callbacks_come_in_order_and_destruction_waits_for_the_frame_to_end()
    {
        SceneObject item = bench.Stage.Create("a");
        item.Add<Diary>();
        bench.Run(0.02f);
        item.Destroy();
        Assert.True(item.Exists());
        bench.Run(0.02f);
        Assert.False(item.Exists());
        string lines = string.Join(' ', Diary.Lines.Select(line => line[2..]));
        Assert.Equal("awake enable start update late update late disable destroy", lines);
    }

    /// <summary>Leaves for the objects that last as soon as it wakes.</summary>
    private sealed class Leaver : Component
    {
        protected override void Awake() => Stage.Scenes.Keep(Object);
    }

    [Fact]
    public void A_child_that_leaves_as_it_wakes_does_not_keep_the_next_one_asleep()
    {
        SceneObject parent = bench.Stage.Create("p");
        parent.Active = false;
        bench.Stage.Create("a", parent).Add<Leaver>();
        bench.Stage.Create("b", parent).Add<Diary>();
        parent.Active = true;
        Assert.Equal(["b awake", "b enable"], Diary.Lines);
    }

    [Fact]
    public void Whatever_a_newcomer_brings_along_starts_too()
    {
        SceneObject list = bench.Stage.Create("list").Add<ScrollList>().Object;
        bench.Stage.Create("first").Add<Diary>();
        bench.Stage.Create("second").Add(new Newcomer(() =>
        {
            // A list starts its new rows before they are seen.
            LayoutPass.Run(list);
            bench.Stage.Create("third").Add<Diary>();
        }));
        bench.Run(0.02f);
        Assert.Contains("third start", Diary.Lines);
    }

    [Fact]
    public void A_hidden_parent_keeps_its_children_asleep()
    {
        SceneObject parent = bench.Stage.Create("p");
        parent.Active = false;
        bench.Stage.Create("c", parent).Add<Diary>();
        bench.Run(0.1f);
        Assert.Empty(Diary.Lines);
        parent.Active = true;
        Assert.Equal(["c awake", "c enable"], Diary.Lines);
    }

    [Fact]
    public void Live_components_are_found_by_their_type_and_by_its_bases()
    {
        Assert.Null(bench.Stage.Find<Diary>());
        Diary diary = bench.Stage.Create("a").Add<Diary>();
        Image image = bench.Stage.Create("b").Add<Image>();
        Assert.Same(diary, bench.Stage.Find<Diary>());
        Assert.Same(image, bench.Stage.Find<Drawable>());
        diary.Enabled = false;
        Assert.Same(diary, bench.Stage.Find<Diary>());
        diary.Object.Active = false;
        Assert.Null(bench.Stage.Find<Diary>());
        image.Destroy();
        bench.Run(0.02f);
        Assert.Empty(bench.Stage.FindAll<Drawable>());
    }

    [Fact]
    public void Only_kept_objects_survive_a_scene_change()
    {
        SceneObject kept = bench.Stage.Create("kept");
        SceneObject left = bench.Stage.Create("left");
        bench.Stage.Scenes.Keep(kept);
        bench.LoadScene("Next");
        Assert.True(kept.Exists());
        Assert.False(left.Exists());
        SceneObject first = bench.Stage.Scenes.Active;
        bench.LoadScene("Next");
        Assert.False(first.Exists());
        Assert.Equal("Next", bench.Stage.Scenes.Active.Name);
    }

    [Fact]
    public void A_preloaded_scene_waits_until_it_may_appear_and_a_broken_one_leaves_the_old()
    {
        SceneLoad load = bench.Stage.Scenes.Preload("Next");
        bench.StepUntil(() => load.IsRead);
        bench.Run(0.1f);
        Assert.Equal("", bench.Stage.Scenes.Active.Name);
        load.Allow();
        bench.Run(0.02f);
        Assert.True(load.IsDone);

        bench.Stage.OnError = _ => { };
        SceneLoad broken = bench.Stage.Scenes.Load("Broken");
        bench.StepUntil(() => broken.IsDone);
        Assert.Contains("sizzle", broken.Error?.Message);
        Assert.Same(load.Scene, bench.Stage.Scenes.Active);
    }

    [Fact]
    public void Routines_wait_nest_and_end_when_their_object_is_hidden()
    {
        List<string> steps = [];
        Component owner = bench.Stage.Create("a").Add<Diary>();
        Wait second = Wait.Seconds(1);
        IEnumerator Inner()
        {
            steps.Add("inner");
            yield return second;
        }
        IEnumerator Outer()
        {
            yield return Inner();
            steps.Add("outer");
            yield return second;
            steps.Add("never");
        }
        Routine routine = owner.Run(Outer());
        Assert.Equal(["inner"], steps);
        owner.Enabled = false;
        bench.Stage.Clock.Scale = 0.5f;
        bench.Run(1.9f);
        Assert.Equal(["inner"], steps);
        bench.Run(0.2f);
        Assert.Equal(["inner", "outer"], steps);
        owner.Object.Active = false;
        owner.Object.Active = true;
        Assert.True(routine.IsDone);
        bench.Run(5);
        Assert.DoesNotContain("never", steps);
        owner.Object.Active = false;
        Assert.True(owner.Run(Inner()).IsDone);
        Assert.Contains("hidden", Assert.Single(bench.Log).Text);
    }

    [Fact]
    public void A_task_that_fails_ends_the_routine_that_waits_for_it()
    {
        List<string> errors = [];
        bench.Stage.OnError = error => errors.Add(error.Message);
        IEnumerator Steps()
        {
            yield return Task.FromException(new InvalidOperationException("no such file"));
            errors.Add("went on");
        }
        Routine routine = bench.Stage.Create("a").Add<Diary>().Run(Steps());
        bench.Run(0.1f);
        Assert.Equal(["no such file"], errors);
        Assert.True(routine.IsDone);
    }

    [Fact]
    public void Whoever_waits_for_nothing_or_for_what_is_done_already_goes_on_in_the_next_frame()
    {
        Component owner = bench.Stage.Create("a").Add<Diary>();
        Assert.All(new object?[] { null, Wait.Seconds(0), Task.CompletedTask, Wait.End(Task.CompletedTask) }, wait =>
        {
            List<long> frames = [];
            IEnumerator Steps()
            {
                frames.Add(bench.Stage.Clock.Frame);
                yield return wait;
                frames.Add(bench.Stage.Clock.Frame);
            }
            bench.Game.MainThread.Post(() => owner.Run(Steps()));
            bench.Run(0.1f);
            Assert.Equal([frames[0], frames[0] + 1], frames);
        });
    }

    [Fact]
    public void The_frame_runs_updates_then_posted_work_then_routines_then_tweens()
    {
        Diary diary = bench.Stage.Create("a").Add<Diary>();
        IEnumerator Steps()
        {
            yield return null;
            Diary.Lines.Add("routine");
            yield return Wait.Drawn;
            Diary.Lines.Add("drawn");
        }
        bench.Run(0.02f);
        diary.Run(Steps());
        bench.Game.MainThread.Post(() => Diary.Lines.Add("posted"));
        bench.Stage.Tweens.Value(null, 0f, 1f, 0, _ => Diary.Lines.Add("tween"));
        Diary.Lines.Clear();
        bench.Run(0.02f);
        Assert.Equal(["a update", "posted", "routine", "tween", "a late", "drawn"], Diary.Lines);
    }

    [Fact]
    public void Keys_reach_what_appeared_last_after_the_updates()
    {
        bench.Stage.Create("a").Add<Diary>();
        Diary top = bench.Stage.Create("b").Add<Diary>();
        top.TakesKeys = true;
        bench.Run(0.02f);
        Diary.Lines.Clear();
        bench.Press(Key.Escape);
        Assert.Equal(["a update", "b update", "a late", "b late", "b key Escape"], Diary.Lines);
        top.TakesKeys = false;
        bench.Press(Key.Enter);
        Assert.Equal(["b key Enter", "a key Enter"], Diary.Lines.TakeLast(2));
    }

    [Fact]
    public void A_value_outlives_its_owner_but_a_movement_does_not()
    {
        SceneObject item = bench.Stage.Create("a");
        List<string> ends = [];
        bench.Stage.Tweens.Value(item, 0, 10, 0.2f, _ => { }).Then(() => ends.Add("value"));
        item.Slide(new(5, 0), 0.2f).Then(() => ends.Add("movement"));
        item.Destroy();
        bench.Run(0.3f);
        Assert.Equal(["value"], ends);
    }

    [Fact]
    public void A_change_that_waits_begins_from_what_is_there_by_then()
    {
        SceneObject item = bench.Stage.Create("a");
        item.Fade(0, 1).After(0.5f);
        item.Alpha = 0.2f;
        bench.Run(1);
        Assert.InRange(item.Alpha, 0.05f, 0.15f);
    }

    [Fact]
    public void What_is_stopped_may_begin_something_else()
    {
        SceneObject item = bench.Stage.Create("a");
        item.Slide(new(5, 0), 1).OrElse(() => item.Fade(0, 0.1f));
        item.Turn(90, 1);
        bench.Stage.Tweens.StopAll(item);
        bench.Run(0.3f);
        Assert.Equal((0, 0), (item.Alpha, item.Box.Rotation));
    }

    [Fact]
    public void Whoever_still_holds_a_destroyed_object_brings_it_nowhere()
    {
        SceneObject parent = bench.Stage.Create("p");
        SceneObject item = bench.Stage.Create("c");
        item.Destroy();
        bench.Run(0.02f);
        item.MoveTo(parent);
        Assert.Empty(parent.Children);
    }

    [Fact]
    public void An_object_keeps_its_place_in_the_world_under_a_new_parent()
    {
        SceneObject parent = bench.Stage.Create("p");
        SceneObject item = bench.Stage.Create("c");
        parent.Box.Position = new(100, 50);
        parent.Box.Scale = new(2);
        parent.Box.Rotation = 90;
        item.Box.Position = new(10, 20);
        item.Box.Rotation = 30;
        item.MoveTo(parent, keepsWorldPlace: true);
        Assert.Equal(10, item.Box.WorldPosition.X, 0.001);
        Assert.Equal(20, item.Box.WorldPosition.Y, 0.001);
        Assert.Equal(-60, item.Box.Rotation, 0.001);
        item.MoveTo(bench.Stage.Scenes.Active, keepsWorldPlace: true);
        Assert.Equal((10f, 1f), (MathF.Round(item.Box.Position.X, 3), MathF.Round(item.Box.Scale.X, 3)));
    }

    [Fact]
    public void A_closed_game_ends_every_object_the_lasting_ones_last()
    {
        bench.Stage.Create("manager", bench.Stage.Scenes.Lasting).Add<Diary>();
        bench.Stage.Create("item").Add<Diary>();
        Diary.Lines.Clear();
        bench.Game.Close();
        Assert.Equal(["item disable", "item destroy", "manager disable", "manager destroy"], Diary.Lines);
    }
}
