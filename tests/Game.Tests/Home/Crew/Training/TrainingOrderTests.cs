using Orvane.Game.Home.Crew.Training;

namespace Orvane.Game.Tests.Home.Crew.Training;

public sealed class TrainingOrderTests
{
    [Fact]
    public void The_shortest_training_comes_first() => Benches.With().Do(() =>
    {
        TrainingDesignContainer table = new();
        foreach ((int id, int seconds) in ((int, int)[])[(3, 600), (1, 600), (2, 60)])
            table.Records.Add(new() { TrainingDesignId = id, Duration = seconds });
        TrainingManager.Instance.OnParsingDesignFromUnionContainer(new() { TrainingDesignContainer = table });
        Assert.Equal([2, 1, 3], TrainingManager.Instance.GetTrainingDesignList().Select(design => design.TrainingDesignId));
    });
}
