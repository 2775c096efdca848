namespace Orvane.Game.Tests.Engine.Shared;

public sealed partial class PositionTests
{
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
