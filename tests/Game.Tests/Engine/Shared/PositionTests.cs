/*
 * Checks how SharedManager converts a share of the camera's view into a world position, using a
 * known camera, screen and distance.
 */
namespace Orvane.Game.Tests.Engine.Shared;

public sealed partial class PositionTests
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
        // At 90 degrees half the view's height equals the distance. For 100 percent at distance
        // 100 that gives 100; 50 percent of the width is 100 * 16/9 / 2, about 88.9; a camera at
        // -200 is 300 away and gives 300.
        Assert.Equal(100, Shared.GetCameraConvertedPosY(camera, 100, ship), 0.01f);
        Assert.Equal(100 * 16 / 9f / 2, Shared.GetCameraConvertedPosX(camera, 50, ship), 0.01f);
        Assert.Equal(300, Shared.GetConvertedPosYFromCameraZ(camera, 100, ship, -200), 0.01f);
    }
}
