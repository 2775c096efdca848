/*
 * Checks how panels keep clear of the screen's edges. The stage gets a screen of 2436 by 1125, and
 * the expected anchors are shares of that size. The player's own distance lies in the static
 * Configuration values, which the tests set before a panel is adjusted.
 */
namespace Orvane.Game.Tests.Engine.Media.SafeAreas;

public sealed partial class SafeAreaTests
{
    private readonly Bench bench = Benches.ShippedWith();

    public SafeAreaTests() => bench.Stage.Screen = new(2436, 1125);

    [Fact]
    public void Menus_fill_a_plain_window_until_the_player_wants_distance()
    {
        SceneObject panel = bench.Stage.Create("panel");
        panel.Add<OvsSafeArea>();
        bench.Run(0.02f);
        Assert.Equal((Vector2.Zero, Vector2.One), (panel.Box.AnchorMin, panel.Box.AnchorMax));
        // The fallback is 1, so a 0 shows that a value has really been stored.
        Assert.Equal(0, bench.Stage.Platform.Prefs.GetFloat("leftOffsetValue", 1));
        Configuration.leftScreenAdaptationValue = Configuration.rightScreenAdaptationValue = 0.5f;
        bench.Run(0.02f);
        // The full distance is 132 pixels, so a setting of 0.5 gives 66 / 2436 = 0.0271 on each
        // side.
        AssertClose(new(0.0270936f, 0), panel.Box.AnchorMin);
        AssertClose(new(0.9729064f, 1), panel.Box.AnchorMax);
    }

    /// <summary>
    /// The left edge is 132 / 2436 = 0.0542, the right (132 + 2172) / 2436 = 0.9458 and the bottom
    /// 63 / 1125 = 0.056. An axis that does not conform spans from 0 to 1.
    /// </summary>
    [Theory]
    [InlineData(true, true, 0.0541872f, 0.056f, 0.9458128f, 1)]
    [InlineData(false, true, 0, 0.056f, 1, 1)]
    [InlineData(true, false, 0.0541872f, 0, 0.9458128f, 1)]
    public void A_panel_keeps_within_the_safe_area(bool x, bool y, float left, float bottom, float right, float top)
    {
        OvsSafeArea panel = new() { ConformX = x, ConformY = y };
        bench.Stage.Create("panel").Add(panel);
        Configuration.leftScreenAdaptationValue = Configuration.rightScreenAdaptationValue = 1;
        panel.ApplySafeArea(new(132, 63, 2172, 1062));
        AssertClose(new(left, bottom), panel.Box.AnchorMin);
        AssertClose(new(right, top), panel.Box.AnchorMax);
    }

    [Fact]
    public void The_edges_of_the_screen_can_be_tried_out()
    {
        SceneObject panel = bench.Open("ScreenSafePaddingPanel");
        Image bar = bench.Named("leftPadding").Get<Image>()!;
        bench.Named("redSlider").Get<Slider>()!.Value = 51;
        // The slider counts to 255, and 51 / 255 = 0.2.
        Assert.Equal(("51", 0.2f), (bench.TextOf("rValue"), bar.Color.R));
        bench.Named("imageDropdown").Get<Dropdown>()!.Value = 1;
        Assert.Equal("ui/panel/plain", bar.Sprite?.Name);
        panel.Get<ScreenSafePaddingControl>()!.ApplySafeArea(new(243.6f, 0, 2192.4f, 1125));
        // The bar gets half of the left inset: 243.6 / 2 = 121.8.
        Assert.Equal(121.8f, bar.Box.Size.X, 0.01f);
        bench.Run(0.02f);
        bench.Click("closeButton");
        Assert.False(bench.IsShown("rootPanel"));
    }

    /// <summary>
    /// The expected anchors are rounded, so a small distance is let through.
    /// </summary>
    private static void AssertClose(Vector2 expected, Vector2 found) =>
        Assert.True(Vector2.Distance(expected, found) < 0.001f, $"{found}, not {expected}");
}
