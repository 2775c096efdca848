namespace Orvane.Game.Tests.Engine.Media.Widgets;

public sealed class LookTests
{
    private readonly Bench bench = Benches.With();

    [Theory]
    [InlineData(0, "7/~", false)]
    [InlineData(7, "7/7", true)]
    [InlineData(8, "7/8", false)]
    public void A_field_shows_how_full_it_is(int limit, string shown, bool isFull)
    {
        TextLengthIndicator sign = new()
        {
            inputField = bench.Stage.Create("field").Add<TextField>(),
            lengthLabelText = bench.Stage.Create("label").Add<Text>(), limitColor = Color.Black,
        };
        sign.inputField.MaxLength = limit;
        sign.inputField.Value = "letters";
        bench.Stage.Create("sign").Add(sign);
        bench.Run(0.02f);
        Assert.Equal((shown, isFull), (sign.lengthLabelText.Value, sign.lengthLabelText.Color == Color.Black));
    }

    [Fact]
    public void A_sign_for_large_screens_is_hidden_on_small_ones_whenever_it_is_shown()
    {
        SceneObject sign = bench.Stage.Create("sign");
        bench.Stage.Screen = new(801, 600);
        sign.Add(new ScreenSpaceChecker { checkWidth = true, minScreenWidth = 800, minScreenHeight = 900 });
        bench.Run(0.02f);
        Assert.True(sign.Active);
        sign.Active = false;
        bench.Stage.Screen = new(800, 600);
        sign.Active = true;
        Assert.False(sign.Active);
    }
}
