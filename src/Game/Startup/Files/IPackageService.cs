namespace Orvane.Game.Startup.Files;

/// <summary>Packages of pictures and texts, listed in catalogs that can change between two releases of the game.</summary>
public interface IPackageService
{
    /// <summary>The catalogs that have changed.</summary>
    Task<IReadOnlyList<string>> FindUpdates();

    /// <summary>Takes up changed catalogs. The keys stand for what they hold.</summary>
    Task<IReadOnlyList<string>> Update(IReadOnlyList<string> catalogues);

    /// <summary>How many bytes are still to be fetched.</summary>
    Task<long> SizeOf(IReadOnlyList<string> keys);

    /// <summary>Progress runs from 0 to 1 and is told on any thread.</summary>
    Task Download(IReadOnlyList<string> keys, Action<float> progressed);

    /// <summary>Null when there is nothing of that kind at the address.</summary>
    Task<T?> Load<T>(string address) where T : class;
}
