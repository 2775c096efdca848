using System.Numerics;

namespace Orvane.Runtime.Tests;

public sealed class ViewTests
{
    private readonly Stage stage = Benches.With().Stage;

    [Fact]
    public void A_camera_with_a_field_of_view_shows_near_things_larger_and_finds_points_on_any_plane()
    {
        Camera camera = stage.Create("camera").Add<Camera>();
        camera.FieldOfView = 90;
        camera.Box.Position = new(100, 0);
        camera.Box.Depth = -360;
        Assert.Equal(new Vector2(640, 360), camera.ToScreen(new(100, 0)));
        Assert.Equal(new Vector2(740, 310), camera.ToScreen(new(200, 50)));
        Assert.Equal(new Vector2(690, 335), camera.ToScreen(new(200, 50), depth: 360));
        Assert.Equal(new Vector2(200, 50), camera.FromScreen(new(690, 335), depth: 360));
        Assert.Equal(0, camera.ZoomAt(-360));
    }

    [Fact]
    public void A_shaken_picture_leaves_the_pointer_alone()
    {
        Camera camera = stage.Create("camera").Add<Camera>();
        camera.Zoom = 2;
        camera.Shake = new(3, 1);
        SceneObject item = stage.Create("item");
        item.Box.Size = new(2);
        item.Add<Image>();
        stage.Run.Tick(0.1f);
        Assert.Equal(new Vector2(640 - 6 - 2, 360 + 2 + 2), stage.DrawList[0].ToScreen.Translation);
        Assert.Equal(default, camera.FromScreen(new(640, 360)));
    }

    /// <summary>In pixels of the screen for each of the art.</summary>
    [Theory]
    [InlineData(1280, 720, 260, 2)]
    [InlineData(600, 900, 260, 1.5)]
    [InlineData(600, 900, 420, 1)]
    [InlineData(600, 900, 640, 0.9375)]
    [InlineData(1280, 2000, 170, 4)]
    public void Menus_that_leave_room_on_an_upright_screen_are_drawn_larger(int width, int height, int breadth, double pixels)
    {
        stage.Screen = new(width, height);
        Canvas canvas = stage.Create("canvas").Add<Canvas>();
        SceneObject menu = stage.Create("menu", canvas.Object);
        menu.Box.Size = new(breadth, 200);
        menu.Add<FillsUpright>();
        stage.Run.Tick(0.1f);
        Assert.Equal(pixels, menu.Box.Zoom * canvas.Scale, 4);
    }

    [Fact]
    public void Each_camera_shows_its_layers()
    {
        Camera far = stage.Create("far").Add<Camera>();
        Camera near = stage.Create("near").Add<Camera>();
        near.Zoom = 2;
        near.Layers = 1 << 5;
        SceneObject ship = stage.Create("ship");
        SceneObject map = stage.Create("map");
        map.Layer = 5;
        foreach (SceneObject item in new[] { ship, map })
        {
            item.Box.Size = new(10);
            item.Add<Image>();
        }
        stage.Run.Tick(0.1f);
        Assert.Equal([("ship", 1f), ("map", 1f), ("map", 2f)],
            stage.DrawList.Select(command => (command.Target!.Name, command.ToScreen.M11)));
        Assert.Equal((far, near), (stage.FindView(ship), stage.FindView(map)));
    }

    [Fact]
    public void Cameras_show_the_world_in_their_order_whenever_they_came()
    {
        Camera above = stage.Create("above").Add<Camera>();
        Camera below = stage.Create("below").Add<Camera>();
        above.Zoom = 2;
        above.Order = 1;
        SceneObject ship = stage.Create("ship");
        ship.Box.Size = new(10);
        ship.Add<Image>();
        stage.Run.Tick(0.1f);
        Assert.Equal([1f, 2f], stage.DrawList.Select(command => command.ToScreen.M11));
        below.Enabled = false;
        stage.Run.Tick(0.1f);
        Assert.Equal([2f], stage.DrawList.Select(command => command.ToScreen.M11));
    }

    [Theory]
    [InlineData(1280, 720, 2, 640, 360)]
    [InlineData(1920, 1080, 3, 640, 360)]
    [InlineData(1366, 768, 2, 683, 384)]
    [InlineData(320, 180, 0.5, 640, 360)]
    [InlineData(960, 720, 1.5, 640, 480)]
    [InlineData(700, 1300, 1, 700, 1300)]
    public void Menus_are_enlarged_by_even_factors_and_fill_the_window(int width, int height, float scale, float across, float down)
    {
        stage.Screen = new(width, height);
        Canvas canvas = stage.Create("canvas").Add<Canvas>();
        Assert.Equal((scale, new Vector2(across, down)), (canvas.Scale, canvas.Box.Size));
    }
}
