using System.Numerics;
using Orvane.Game.Engine.Media.Widgets;
using Orvane.Game.Engine.Menus.Input;
using Orvane.Headless;

namespace Orvane.Game.Tests.Engine.Media.Widgets;

public sealed class WidgetTests
{
    private const string Buttons = """
        <Box at="fill">
          <Image component="SpriteButton" name="near" isWorldSpace="false" at="left" size="100 40"/>
          <Image component="SpriteButton" name="far" at="right" size="100 40"/>
        </Box>
        """;

    private readonly Bench bench = Benches.ShippedWith(("Buttons", Buttons), ("Skill", "<SpriteRendererButton size='40 40'/>"));

    [Fact]
    public void A_picture_lights_up_under_the_pointer_and_is_pressed_once()
    {
        bench.Open("Buttons");
        SpriteButton near = bench.Named("near").Get<SpriteButton>()!;
        SpriteButton far = bench.Named("far").Get<SpriteButton>()!;
        int nearClicks = 0;
        int farClicks = 0;
        near.onClicked = () => nearClicks++;
        far.onClicked = () => farClicks++;
        Assert.Equal(near.buttonNColor, near.buttonIcon!.Color);
        bench.Click("near");
        Assert.Equal(near.buttonHColor, near.buttonIcon.Color);
        far.Pressed();
        far.Pressed();
        bench.Click("far");
        Assert.Equal(near.buttonNColor, near.buttonIcon.Color);
        Assert.Equal((1, 0), (nearClicks, farClicks));
        Assert.Equal(far.buttonNColor, far.buttonIcon!.Color);
    }

    [Fact]
    public void A_button_of_the_world_looks_pressed_while_it_is_held()
    {
        SpriteRendererButton skill = bench.Open("Skill").Get<SpriteRendererButton>()!;
        Image picture = skill.Object.Get<Image>()!;
        int clicks = 0;
        skill.ClickEvent = () => clicks++;
        Sprite? atRest = picture.Sprite;
        Assert.NotNull(atRest);
        bench.Drag("Skill(Clone)", default);
        Assert.Equal((1, atRest), (clicks, picture.Sprite));
        skill.ClickActive();
        Assert.NotEqual(atRest, picture.Sprite);
        skill.SPRITE_KEY_BUTTON_ON = "nothing";
        skill.ClickActive();
        Assert.False(picture.Enabled);
    }

    [Fact]
    public void A_strip_that_has_left_comes_back_behind_the_other()
    {
        SceneObject wide = bench.Stage.Create("wide");
        wide.Box.Size = new(800, 100);
        RepeatingImage strip = wide.Add<RepeatingImage>();
        strip.SetSpeed(60);
        wide.Box.Position = new(-801, 5);
        bench.Run(1 / 60f);
        Assert.Equal(new Vector2(799, 5), wide.Box.Position);
        bench.Run(0.5f);
        Assert.Equal(769, wide.Box.Position.X, 0.1f);
    }

    [Theory]
    [InlineData(3, 4.04f, "5")]
    [InlineData(2, 3.5f, "4")]
    [InlineData(1, 1, "1.4")]
    public void The_reach_of_a_shot_is_shown_in_short(float x, float y, string shown)
    {
        TargetRangeUpdater label = bench.Open("TargetRangeText").Get<TargetRangeUpdater>()!;
        label.source = bench.Stage.Create("mark");
        label.target = bench.Stage.Create("room");
        label.target.Box.Position = new(x, y);
        bench.Run(0.02f);
        Assert.Equal(shown + bench.Stage.Translate("distanceUnits"), label.Object.Get<Text>()!.Value);
    }

    [Theory]
    [InlineData(0.5f, 32)]
    [InlineData(3, 96)]
    public void Lists_follow_the_wheel_as_fast_as_the_player_wants(float chosen, float step)
    {
        OvsKeyBindings.ScrollSensitivityModifier = chosen;
        SceneObject list = bench.Stage.Create("list");
        ScrollArea area = list.Add<ScrollArea>();
        list.Add<ScrollSensitivityModifier>();
        bench.Run(0.02f);
        Assert.Equal(step, area.WheelStep);
    }
}
