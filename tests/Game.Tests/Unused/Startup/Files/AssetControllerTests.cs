using Orvane.Game.Startup.Files;

namespace Orvane.Game.Tests.Startup.Files;

public sealed class AssetControllerTests
{
    private readonly Bench bench = Benches.With();

    [Fact]
    public void A_file_that_cannot_be_had_is_reported_once()
    {
        List<string> reports = [];
        AssetController.Instance.DownloadAssets(new([new() { Id = 1, Filename = "a.png" }, new() { Id = 2, Filename = "../b.png" }]),
            (_, progress, id, success, seed, _) => reports.Add($"{id} {progress} {success} {seed}"), "first", 1);
        bench.Settle();
        Assert.Equal(["2 0 False first"], reports);
    }
}
