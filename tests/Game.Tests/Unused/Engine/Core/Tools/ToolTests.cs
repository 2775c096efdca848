using Orvane.Game.Engine.Core.Tools;
using Orvane.Game.Settings.Diagnostics;

namespace Orvane.Game.Tests.Engine.Core.Tools;

public sealed class ToolTests
{
    private readonly Bench bench = Benches.ShippedWith(("Film",
        """<Box><Camera name="camera"/><CinematicsObject name="film"><Box id="uiLayers[]"/></CinematicsObject></Box>"""));

    [Fact]
    public void A_film_flies_the_camera_from_one_place_to_the_other()
    {
        Configuration.EnableCinematics = true;
        bench.Stage.Templates.Create("Film");
        Camera camera = bench.Named("camera").Get<Camera>()!;
        CinematicsObject film = bench.Named("film").Get<CinematicsObject>()!;
        film.Camera = camera;
        bench.Press(Key.Tab);
        TakePlace(new(10, 0), 40, Key.Y);
        TakePlace(new(30, 20), 60, Key.U);
        bench.Press(Key.O); // without a time nothing moves
        bench.Run(0.2f);
        Assert.Equal(60, camera.FieldOfView);

        film.SetAnimationTime("2");
        bench.Press(Key.O);
        bench.Run(1);
        Assert.Equal(20, camera.Box.Position.X, 0.5f);
        Assert.Equal(50, camera.FieldOfView, 0.5f);

        void TakePlace(Vector2 place, float fieldOfView, Key key)
        {
            camera.Box.Position = place;
            camera.FieldOfView = fieldOfView;
            bench.Press(key);
        }
    }

    [Fact]
    public void Only_one_test_request_runs_at_a_time()
    {
        Configuration.enableLogging = true;
        TestManager.Instance.StartRequestSpamSafeguardTest();
        Assert.Equal((1, 2), Count());
        bench.Run(16);
        TestManager.Instance.StartRequestSpamSafeguardTest();
        Assert.Equal((2, 4), Count());

        (int, int) Count() =>
            (bench.Log.Count(line => line.Text == "Test request added."),
                bench.Log.Count(line => line.Text.StartsWith("Test request denied")));
    }
}
