using Orvane.Game.Home.Crew.Training;
using Orvane.Headless;

namespace Orvane.Game.Tests.Home.Crew.Training;

public sealed class TrainingResultsCompletionHandlerTests
{
    private readonly Bench bench = Benches.With();

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_result_comes_once_and_only_while_all_who_asked_are_there(bool oneLeaves, int expected)
    {
        List<SceneObject?> owners = [bench.Stage.Create("menu"), bench.Stage.Create("figure")];
        int calls = 0;
        TrainingResultsCompletionHandler handler = new(owners, (_, _, _, _) => calls++);
        if (oneLeaves) owners[1]!.Destroy();
        bench.Run(0.02f);
        handler.Invoke(null, false, null, null);
        handler.Invoke(null, false, null, null);
        Assert.Equal(expected, calls);
    }
}
