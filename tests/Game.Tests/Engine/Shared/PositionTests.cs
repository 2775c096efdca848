using System.Numerics;
using Orvane.Game.Engine.Shared;
using Orvane.Headless;

namespace Orvane.Game.Tests.Engine.Shared;

public sealed class PositionTests
{
    private readonly Bench bench = Benches.With(("World", """
        <Box>
          <Camera name="camera" fieldOfView="90"/>
          <Box name="ship" depth="100" shift="50 0"/>
        </Box>
        """));
    private readonly SceneObject ship, canvas;
    private readonly Camera camera;
    private static SharedManager Shared => SharedManager.Instance;

    public PositionTests()
    {
        bench.Stage.Screen = new(1280, 720);
        bench.Stage.Templates.Create("World");
        canvas = bench.Stage.Create("canvas").Add<Canvas>().Object;
        ship = bench.Named("ship");
        camera = bench.Named("camera").Get<Camera>()!;
    }

    [Fact]
    public void A_share_of_the_view_depends_on_the_distance()
    {
        Assert.Equal(100, Shared.GetCameraConvertedPosY(camera, 100, ship), 0.01f);
        Assert.Equal(100 * 16 / 9f / 2, Shared.GetCameraConvertedPosX(camera, 50, ship), 0.01f);
        Assert.Equal(300, Shared.GetConvertedPosYFromCameraZ(camera, 100, ship, -200), 0.01f);
    }

    [Fact]
    public void What_moves_to_another_canvas_stays_where_the_player_sees_it()
    {
        Vector2 seen = camera.ToScreen(ship.Box.WorldPosition, 100);
        ScaleAndPos place = Shared.MoveCanvasMaintainScaleandPos(ship, camera, ship, camera, canvas);
        Assert.Equal(seen, canvas.Get<Canvas>()!.ToScreen(place.Position));
        Assert.Equal(3.6f / 2, place.Scale.X, 0.01f);
        Assert.Equal(place.Position, Shared.ConvertScreenToCanvasPosition(seen, canvas));
    }

    [Theory]
    [InlineData("255,51,0,10", 1, 0.2f, 0)]
    [InlineData("a,b,c", 1, 1, 1)]
    public void A_color_can_be_written_in_numbers(string text, float r, float g, float b) =>
        Assert.Equal(new Color(r, g, b), Shared.ConvertStringToColor(text));
}
