using Orvane.Game.Galaxy;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Galaxy;

public sealed class AstrayTests(SharedGame shared) : IClassFixture<SharedGame>
{
    [Fact]
    public void Only_the_better_grades_are_counted_in_a_row()
    {
        shared.ComeHome().Do(static () => Assert.Equal(["LEGEND !", "LEGENDX 2", "PERFECT !", "COOL !", "COOL !", "NOT BAD !"],
            new[] { 0.04f, 0.04f, 0.05f, 0.3f, 0.3f, 1.5f }.Select(static size =>
                GalaxySceneController.Instance!.AstrayEvaluate(size).Text)));
    }
}
