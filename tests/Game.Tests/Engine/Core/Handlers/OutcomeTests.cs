/*
 * Checks WhileHere, which wraps a callback so that it is passed on only while the screen's object
 * exists. Both the plain and the typed form are called before and after the screen is destroyed.
 */
namespace Orvane.Game.Tests.Engine.Core.Handlers;

public sealed class OutcomeTests
{
    [Fact]
    public void A_screen_that_is_gone_hears_nothing()
    {
        Bench bench = Benches.With();
        List<string> heard = [];
        Text screen = bench.Stage.Create("screen").Add<Text>();
        Action<Outcome> plain = screen.WhileHere(ended => heard.Add($"{ended.Succeeded} {ended.Message}"));
        Action<Outcome<string>> full = screen.WhileHere<string>(ended => heard.Add($"{ended.Succeeded} {ended.Value}{ended.Message}"));
        plain(default);
        plain(new OvServerMessage("No."));
        full(new("lamp"));
        full(new OvServerMessage("No."));
        screen.Object.Destroy();
        bench.Run(0.02f);
        plain(default);
        full(new("lamp"));
        // A success has no message and a failure no value, so each line shows just one of them.
        // The two calls after the destruction leave nothing.
        Assert.Equal(["True ", "False No.", "True lamp", "False No."], heard);
    }
}
