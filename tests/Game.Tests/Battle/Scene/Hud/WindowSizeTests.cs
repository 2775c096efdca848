using Orvane.Game.Battle.Scene;
using Orvane.Headless;

namespace Orvane.Game.Tests.Battle.Scene.Hud;

public sealed class WindowSizeTests
{
    [Fact]
    public void A_large_ship_fits_between_the_displays_also_when_the_window_grows()
    {
        Bench large = Player.AtHome(shipLevel: 5).PlayAboard();
        large.Stage.Screen = new(1920, 1080);
        large.GoToBattle();
        large.RunUntilFight();
        BattleSceneController battle = large.Stage.Find<BattleSceneController>()!;
        float scale = battle.currentScale;
        foreach (ScreenSize screen in new ScreenSize[] { new(1024, 600), new(1920, 1080) })
        {
            large.Stage.Screen = screen;
            large.Run(0.1f);
        }
        Assert.Equal(scale, battle.currentScale);
    }

    [Fact]
    public void However_wide_the_window_the_last_control_ends_before_the_buttons_beside_it()
    {
        Bench large = Player.AtHome(shipLevel: 10).PlayAboard();
        large.GoToBattle();
        large.RunUntilFight();
        foreach (ScreenSize screen in new ScreenSize[] { new(1280, 720), new(3440, 1440), new(3840, 1600) })
        {
            large.Stage.Screen = screen;
            large.Run(0.2f);
            SceneObject controls = large.Named("weaponsPanel");
            Assert.All(controls.Children, control => Assert.True(End(control.Box) <= End(controls.Box) + 1, $"{screen}"));
        }

        static float End(Box box)
        {
            Rect seen = box.Rect.Around(box.ToScreen);
            return seen.X + seen.Width;
        }
    }
}
