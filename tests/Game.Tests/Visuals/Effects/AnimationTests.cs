using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Tests.Visuals.Effects;

public sealed partial class AnimationTests
{
    private const float Quarter = 0.25f;
    private readonly Bench bench = Benches.Shipped();
    private readonly SceneObject picture;
    private readonly OvAnimation animation;
    private int ends;

    public AnimationTests()
    {
        picture = bench.Stage.Create("picture");
        picture.Add<Image>();
        animation = Second(4);
    }

    private string Shown => picture.Get<Image>()?.Sprite?.Name.Split('#')[^1] ?? "nothing";
    private AnimationObject OnCanvas => AnimationManager.Instance.AddAnimationToObject(picture, animation);
    private AnimationObjectNew InWorld => AnimationManager.Instance.AddAnimationToObjectNew(picture, animation);

    [Fact]
    public void One_pass_shows_each_frame_for_its_time_and_keeps_the_last()
    {
        OnCanvas.PlayAnimation(endAction: () => ends++);
        List<string> seen = [];
        bench.Run(Quarter / 2);
        for (int i = 0; i < 5; i++)
        {
            seen.Add(Shown);
            bench.Run(Quarter);
        }
        Assert.Equal(["effect/teleport", "2", "3", "4", "4"], seen);
        Assert.Equal((1, false), (ends, OnCanvas.animating));
    }

    [Fact]
    public void A_loop_rests_before_it_begins_again()
    {
        AnimationObject player = AnimationManager.Instance.AddAnimationToObject(picture, animation, repeatDelay: 2);
        player.PlayAnimation(loop: true);
        bench.Run(1.1f);
        Assert.Equal(0, player.currentSprite);
        bench.Run(2);
        Assert.Equal(0, player.currentSprite);
        bench.Run(Quarter);
        Assert.Equal(1, player.currentSprite);
    }

    /// <summary>Rewards were once shown twice, because an old end was called again.</summary>
    [Fact]
    public void The_end_action_of_a_play_runs_once()
    {
        AnimationObject player = OnCanvas;
        player.PlayAnimation(endAction: () => ends++);
        player.PlayAnimation(endAction: () => ends += 10);
        Assert.Equal(1, ends);
        player.StopAnimation();
        player.StopAnimation();
        Assert.Equal(11, ends);
    }

    [Fact]
    public void Hidden_menus_keep_their_loops_and_what_played_once_in_the_world_has_ended()
    {
        OnCanvas.PlayAnimation(loop: true);
        picture.Active = false;
        bench.Run(1);
        Assert.Equal(0, OnCanvas.currentSprite);
        picture.Active = true;
        bench.Run(0.3f);
        Assert.Equal(1, picture.Get<AnimationObject>()!.currentSprite);

        SceneObject spark = bench.Stage.Create("spark");
        spark.Add<Image>();
        AnimationObjectNew player = AnimationManager.Instance.AddAnimationToObjectNew(spark, animation);
        player.PlayAnimation(endAction: () => ends++);
        spark.Active = false;
        spark.Active = true;
        bench.Run(2);
        Assert.Equal((3, 1, false), (player.currentSprite, ends, player.animating));
    }

    [Fact]
    public void A_loop_of_the_world_can_end_with_its_pass()
    {
        AnimationObjectNew player = InWorld;
        player.PlayAnimation(loop: true, endAction: () => ends++);
        bench.Run(1.3f);
        player.StopAnimationLoop();
        bench.Run(0.4f);
        Assert.Equal(0, ends);
        bench.Run(0.4f);
        Assert.Equal((1, 3), (ends, player.currentSprite));
    }

    [Fact]
    public void A_loop_of_one_frame_goes_when_it_is_stopped()
    {
        AnimationManager.Instance.AddAnimationToObjectNew(picture, Second(1))
            .PlayAnimation(loop: true, destroy: true, endAction: () => ends++);
        bench.Run(2);
        Assert.Equal((0, false), (ends, picture.IsDestroyed));
        picture.Get<AnimationObjectNew>()!.StopAnimation();
        bench.Run(0.1f);
        Assert.Equal((1, true), (ends, picture.IsDestroyed));
    }

    [Fact]
    public void An_animation_that_nobody_drew_is_seen_as_missing()
    {
        OvAnimation first = AnimationManager.Instance.GetAnimationByKey("nobody");
        OvAnimation second = AnimationManager.Instance.GetAnimationByKey("nobody");
        Assert.NotEqual(first.AnimationId, second.AnimationId);
        Assert.Null(AnimationManager.Instance.GetAnimationByID(first.AnimationId));
        AnimationManager.Instance.AddAnimationToObjectNew(picture, first);
        Assert.Equal("effect/missing", Shown);
    }

    [Fact]
    public void What_plays_once_is_made_from_its_template_and_goes_by_itself()
    {
        SceneObject layer = bench.Stage.Create("layer");
        SceneObject made = AnimationManager.Instance.CreateAnimationObjectNew(AnimationManager.Instance.GetAnimationByKey("CrewDeath"),
            "AnimationObjectNew", new(10, 20), layer, destroy: true, endAction: () => ends++, scale: 2);
        Assert.Equal(("CrewDeath", new System.Numerics.Vector2(10, 20), layer), (made.Name, made.Box.WorldPosition, made.Parent));
        Assert.Empty(AnimationManager.Instance.CreateAnimationObject(null, "AnimationObject", default, layer,
            endAction: () => ends++).Components);
        bench.Run(1);
        Assert.Equal((1, true), (ends, made.IsDestroyed));
    }

    [Fact]
    public void Of_several_animations_with_one_id_the_last_counts()
    {
        AnimationManager.Instance.Read("""
            <Animations version="3"><Animation AnimationId="5" Key="a"/><Animation AnimationId="5" Key="b"/></Animations>
            """);
        Assert.Equal(("b", 5),
            (AnimationManager.Instance.GetAnimationByID(5)!.Key, AnimationManager.Instance.GetAnimationByKey("a").AnimationId));
        Assert.True(AnimationManager.Instance.HasLoadedDesignsHelper("Animations"));
    }

    [Fact]
    public void A_picture_with_a_key_plays_whenever_it_is_seen()
    {
        picture.Active = false;
        picture.Add<AnimationInitializer>().animationKey = "Fire1";
        picture.Active = true;
        AnimationObject player = picture.Get<AnimationObject>()!;
        Assert.True(player.animating);
        picture.Active = false;
        Assert.False(player.animating);
        picture.Active = true;
        bench.Run(0.2f);
        Assert.True(player.currentSprite > 0);
    }

    private static OvAnimation Second(int frames) => new()
    {
        Duration = 40,
        AnimationSprites = [.. Enumerable.Range(1, frames).Select(frame => new SpriteDesign { SpriteKey = $"effect/teleport#{frame}" })],
    };
}
