using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Ship;

namespace Orvane.Game.Tests.Battle.Scene.Hud;

public sealed class WindowSizeTests
{
    [Fact]
    public void A_large_ship_fits_between_the_displays_also_when_the_window_grows()
    {
        Bench large = Player.AtHome(shipLevel: 10).PlayAboard();
        large.Stage.Screen = new(1024, 600);
        large.GoToBattle();
        large.RunUntilFight();
        BattleSceneController battle = large.Stage.Find<BattleSceneController>()!;
        float scale = battle.currentScale;
        FitsWhenSeen("viewPlayerShipButton", battle.attackingShipEntity!);
        FitsWhenSeen("viewEnemyShipButton", battle.defendingShipEntity!);

        void FitsWhenSeen(string button, ShipBattleEntity ship)
        {
            large.Click(button);
            large.Run(1);
            // Much higher, but hardly wider: without a camera that follows, both ends of the ship leave it.
            large.Stage.Screen = new(1280, 1024);
            large.Run(0.1f);
            Rect free = Seen(large.Named("clearView").Box).Shrink(-1);
            Assert.All(ship.roomEntities, room => Assert.Equal(free, free.With(Seen(room.Figure!.Box))));
            large.Stage.Screen = new(1024, 600);
            large.Run(0.1f);
            Assert.Equal(scale, battle.currentScale);
        }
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

        static float End(Box box) => Seen(box).Right;
    }

    private static Rect Seen(Box box) => box.Rect.Around(box.ToScreen);
}
