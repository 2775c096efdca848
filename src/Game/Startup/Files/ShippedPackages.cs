namespace Orvane.Game.Startup.Files;

/// <summary>All that came with the game itself. A picture's address is its key in the table of sprites.</summary>
public sealed class ShippedPackages : IPackageService
{
    public Task<IReadOnlyList<string>> FindUpdates() => Task.FromResult<IReadOnlyList<string>>([]);
    public Task<IReadOnlyList<string>> Update(IReadOnlyList<string> catalogues) => FindUpdates();
    public Task<long> SizeOf(IReadOnlyList<string> keys) => Task.FromResult(0L);
    public Task Download(IReadOnlyList<string> keys, Action<float> progressed) => Task.CompletedTask;
    public Task<T?> Load<T>(string address) where T : class => Task.FromResult(SpriteManager.GetSpriteByKey(address)?.EngineSprite as T);
}
