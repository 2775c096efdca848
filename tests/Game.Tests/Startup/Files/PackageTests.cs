using Orvane.Game.Startup.Files;

namespace Orvane.Game.Tests.Startup.Files;

public sealed class PackageTests
{
    private const string Alert = "AlertPanel(Clone)";

    private readonly Bench game = Benches.Shipped();
    private int ends;

    [Theory]
    [InlineData(1023, "1023 bytes")]
    [InlineData(1_048_575, "1023 KB")]
    [InlineData(1_048_576, "1 MB")]
    public void New_packages_are_announced_and_then_fetched(long size, string announced)
    {
        Check(new Packages(size));
        Assert.Contains(announced, game.TextOf($"{Alert}/message"));
        Assert.Equal(0, ends);
        game.Click($"{Alert}/button");
        game.Run(0.5f);
        Assert.Equal(1, ends);
        Assert.False(game.IsShown("AADownloadPanel(Clone)"));
    }

    [Fact]
    public void Without_new_ones_or_without_their_host_the_game_goes_on_at_once()
    {
        Check(new ShippedPackages());
        Check(new Packages(-1));
        Assert.Equal(2, ends);
    }

    private void Check(IPackageService packages)
    {
        game.Do(() =>
        {
            AddressablesManager.Instance.Service = packages;
            AddressablesManager.Instance.StartAddressable(() => ends++);
        });
        game.Run(0.5f);
    }

    /// <summary>One catalog has changed. Without a size its host is gone.</summary>
    private sealed class Packages(long size) : IPackageService
    {
        public Task<IReadOnlyList<string>> FindUpdates() =>
            size < 0 ? Task.FromException<IReadOnlyList<string>>(new IOException()) : Update([]);
        public Task<IReadOnlyList<string>> Update(IReadOnlyList<string> catalogues) => Task.FromResult<IReadOnlyList<string>>(["one"]);
        public Task<long> SizeOf(IReadOnlyList<string> keys) => Task.FromResult(size);
        public Task Download(IReadOnlyList<string> keys, Action<float> progressed) => Task.CompletedTask;
        public Task<T?> Load<T>(string address) where T : class => Task.FromResult<T?>(null);
    }
}
