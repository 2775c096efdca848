using Orvane.Game.Galaxy;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Home.Scene;

public sealed class HomeCameraTests(SharedGame shared) : IClassFixture<SharedGame>
{
    private static readonly Vector2 middle = new(640, 360);

    [Fact]
    public void On_arrival_the_whole_ship_is_seen_with_open_rooms_and_even_pixels()
    {
        (int ShipLevel, ScreenSize Screen, float Pixels)[] cases =
        [
            (1, new(1280, 720), 2), (1, new(2560, 1080), 4), (1, new(1366, 768), 3), (1, new(700, 1300), 1.5f),
            (5, new(2560, 1080), 3), (8, new(1280, 720), 1.5f), (10, new(1920, 1080), 2),
        ];
        foreach (IGrouping<int, (int, ScreenSize Screen, float Pixels)> ship in cases.GroupBy(static known => known.ShipLevel))
        {
            HomeVisit visit = new(ship.Key);
            Assert.All(ship, known =>
            {
                visit.Game.Stage.Screen = known.Screen;
                visit.ComeBack();
                Assert.Equal(known.Pixels, visit.Home.focusCamera.ZoomAt(0), 0.001f);
                SceneObject hull = visit.Home.playerShipEntity!.Figure!.shipExterior!;
                Assert.Equal(0, hull.Alpha);
                Assert.InRange(hull.Box.Size.X * known.Pixels, 0, known.Screen.Width);
                Assert.InRange(hull.Box.Size.Y * known.Pixels, 0, known.Screen.Height);
            });
        }
    }

    [Fact]
    public void The_wheel_brings_nearer_what_the_pointer_is_on()
    {
        HomeVisit visit = shared.ComeHome();
        Vector2 corner = new(400, 250);
        visit.Game.Stage.Pointer.Set(corner, isDown: false);
        Vector2 pointed = visit.Home.focusCamera.FromScreen(corner);
        float before = visit.Home.currentScale;
        visit.Game.Stage.Pointer.Set(corner, isDown: false, 3);
        visit.Game.Run(0.05f);
        Assert.True(visit.Home.currentScale < before);
        Assert.Equal(0, Vector2.Distance(pointed, visit.Home.focusCamera.FromScreen(corner)), 0.01f);
    }

    [Fact]
    public void From_afar_the_hull_closes_and_nobody_gets_nearer_than_one_face()
    {
        HomeVisit visit = shared.ComeHome();
        Turn(visit, -60);
        Assert.Equal(visit.Home.zoomMax, visit.Home.currentScale);
        Assert.Equal(1, visit.Home.playerShipEntity!.Figure!.shipExterior!.Alpha);
        Turn(visit, 60);
        Assert.Equal(150, -visit.Home.focusCamera.Box.WorldDepth, 0.01f);
    }

    [Fact]
    public void A_key_leads_as_far_on_a_machine_that_draws_half_as_often()
    {
        HomeVisit visit = new();
        visit.Game.Stage.Keyboard.Set(Key.A, isDown: true);
        float often = Move(frames: 12);
        Assert.True(often < -1);
        Assert.Equal(often, Move(frames: 6), 0.01f);

        float Move(int frames)
        {
            float before = visit.Home.focusCamera.Box.Position.X;
            for (int i = 0; i < frames; i++) visit.Game.Game.Tick(0.2f / frames);
            return visit.Home.focusCamera.Box.Position.X - before;
        }
    }

    [Fact]
    public void A_drag_takes_the_ship_along_and_is_no_tap_on_it()
    {
        HomeVisit visit = shared.ComeHome();
        float start = visit.Home.focusCamera.Box.Position.X;
        Point(visit, middle, isDown: true);
        for (int step = 1; step <= 10; step++) Point(visit, middle - new Vector2(20 * step, 0), isDown: true);
        Assert.Equal(start + 100, visit.Home.focusCamera.Box.Position.X, 0.5f);
        for (int step = 0; step < 50; step++) Point(visit, middle - new Vector2(200 + 100 * step, 0), isDown: true);
        float furthest = (50 + 10 * visit.Home.currentScale) / 100 * visit.Home.playerShipEntity!.Object!.Box.Size.X;
        Assert.InRange(visit.Home.focusCamera.Box.Position.X, 101, furthest + 0.5f);
        Point(visit, middle, isDown: false);
        Assert.Null(visit.Ask(static () => MainSceneUIManager.Instance!.selectedObject));
    }

    [Fact]
    public void Behind_a_question_the_ship_stands_still_and_a_menu_in_the_middle_of_a_drag_costs_no_click()
    {
        HomeVisit visit = shared.ComeHome();
        Point(visit, middle, isDown: true);
        for (int step = 1; step <= 10; step++) Point(visit, middle - new Vector2(20 * step, 0), isDown: true);
        visit.Do(static () => AlertController.ShowQuitDialog());
        Point(visit, middle, isDown: true);
        (Vector2, float) view = View();
        Turn(visit, 5);
        Point(visit, new(100, 300), isDown: true);
        Point(visit, new(300, 300), isDown: true);
        Assert.Equal(view, View());

        (Vector2, float) View() => (visit.Home.focusCamera.Box.Position, visit.Home.currentScale);
    }

    [Fact]
    public void The_ship_can_be_dragged_after_a_list_was_closed_under_the_pointer_and_is_in_the_middle_after_the_map()
    {
        HomeVisit visit = new(prepare: static player =>
            player.Save(new OvMainItem { ItemDesignId = 1401, Quantity = 1, ShipId = player.Get<OvShip>().ShipId }));
        visit.Game.ClickThrough("equipmentInventoryButton");
        Point(visit, new(200, 680), isDown: false);
        visit.Game.Press(Key.Escape);
        visit.Game.Run(0.5f);
        Vector2 camera = visit.Home.focusCamera.Box.Position;
        for (int step = 0; step <= 10; step++) Point(visit, middle + new Vector2(20 * step, 0), isDown: true);
        Point(visit, middle, isDown: false);
        Assert.NotEqual(camera, visit.Home.focusCamera.Box.Position);

        visit.Game.ClickThrough("mapButton");
        visit.Game.Run(2);
        visit.Do(static () => GalaxyTransitionController.Instance!.ToggleTransition());
        visit.Game.Run(2);
        Assert.Equal(camera, visit.Home.focusCamera.Box.Position);
    }

    [Fact]
    public void Hurried_clicks_between_ship_and_map_leave_the_ship_as_near_as_it_was()
    {
        HomeVisit visit = shared.ComeHome();
        float depth = visit.Home.focusCamera.Box.Depth;
        // To the map and back, and then as soon as it can be: the camera is still on its way.
        foreach (bool isMap in new[] { true, false, true, false })
        {
            while (visit.Ask(static () => GalaxyTransitionController.Instance!.IsGalaxyMapVisible) != isMap)
            {
                visit.Do(static () => GalaxyTransitionController.Instance!.ToggleTransition());
                visit.Game.Run(0.02f);
            }
        }
        visit.Game.Run(2);
        Assert.Equal(depth, visit.Home.focusCamera.Box.Depth, 1f);
    }

    private static void Turn(HomeVisit visit, float notches)
    {
        visit.Game.Stage.Pointer.Set(middle, isDown: false, notches);
        visit.Game.Run(0.05f);
    }

    private static void Point(HomeVisit visit, Vector2 pixel, bool isDown)
    {
        visit.Game.Stage.Pointer.Set(pixel, isDown);
        visit.Game.Run(0.02f);
    }
}
