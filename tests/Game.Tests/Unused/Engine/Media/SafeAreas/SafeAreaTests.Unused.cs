namespace Orvane.Game.Tests.Engine.Media.SafeAreas;

public sealed partial class SafeAreaTests
{
    [Fact]
    public void Decoration_reaches_out_of_the_safe_area()
    {
        Canvas canvas = bench.Stage.Create("canvas").Add<Canvas>();
        SceneObject picture = bench.Stage.Create("picture", canvas.Object);
        picture.Box.AnchorMin = Vector2.Zero;
        picture.Box.AnchorMax = Vector2.One;
        InvertedSafeArea area = new() { InverseLeft = true, InverseRight = true, InverseBottom = true, InverseTop = true };
        picture.Add(area);
        // Three pixels for each unit.
        area.ApplySafeArea(new(132, 63, 2172, 1062));
        AssertClose(new(-44, -21), picture.Box.LowerLeft);
        AssertClose(new(44, 0), picture.Box.UpperRight);
        area.ApplySafeArea(new(0, 0, 2436, 1125));
        AssertClose(default, picture.Box.LowerLeft);
    }

    [Fact]
    public void A_layout_keeps_its_content_in_and_its_ground_out()
    {
        Canvas canvas = bench.Stage.Create("canvas").Add<Canvas>();
        SceneObject bar = bench.Stage.Create("bar", canvas.Object);
        Row row = bar.Add<Row>();
        row.Padding = new(1, 2, 3, 4);
        SafeAreaPadding area = new() { layoutGroup = row, extraPadding = new(10, 0, 0, 0), ConformTop = false };
        bar.Add(area);
        area.ApplySafeArea(new(133, 63, 2172, 1062));
        Assert.Equal(new Insets(54, 2, 43, 21), row.Padding);
    }
}
