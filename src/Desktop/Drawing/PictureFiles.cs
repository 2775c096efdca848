using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>Reads picture files on workers. One that many sprites are cut from stays in memory for a moment.</summary>
internal sealed class PictureFiles(IFiles content)
{
    private const double KeptSeconds = 5;
    private readonly Dictionary<Texture, (Task<Picture> Reading, double LastUse)> files = [];
    private readonly List<Texture> unused = [];

    /// <summary>A part of a picture, or all of it.</summary>
    public Task<Picture> Read(Texture texture, Rect part, double now)
    {
        Task<Picture> whole = files.TryGetValue(texture, out (Task<Picture> Reading, double LastUse) known) ? known.Reading
            : Task.Run(() => Picture.Read(texture.Files ?? content, texture.Path!));
        files[texture] = (whole, now);
        return part.IsEmpty ? whole : whole.ContinueWith(read => read.GetAwaiter().GetResult().Cut(part), TaskScheduler.Default);
    }

    public void Sweep(double now)
    {
        foreach ((Texture texture, (Task<Picture> reading, double lastUse)) in files)
            if (reading.IsCompleted && now - lastUse > KeptSeconds) unused.Add(texture);
        foreach (Texture texture in unused) files.Remove(texture);
        unused.Clear();
    }
}
