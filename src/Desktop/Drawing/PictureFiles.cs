using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>
/// Reads picture files on workers. While one is open, whoever wants another part of it gets that too: a view that moves brings new parts
/// of the same file into sight frame after frame.
/// </summary>
internal sealed class PictureFiles(IFiles content)
{
    /// <summary>Half of the processor. The other half goes on drawing.</summary>
    private static readonly TaskScheduler readers =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 2)).ConcurrentScheduler;

    private readonly Dictionary<Texture, (Task<OpenPicture> File, List<Task> Parts)> open = [];

    /// <summary>A part of a picture, or all of it.</summary>
    public Task<Picture> Read(Texture texture, Rect part)
    {
        if (!open.TryGetValue(texture, out (Task<OpenPicture> File, List<Task> Parts) known))
            open[texture] = known = (Task.Factory.StartNew(() => new OpenPicture(texture.Files ?? content, texture.Path!),
                CancellationToken.None, TaskCreationOptions.None, readers), []);
        Task<Picture> reading = known.File.ContinueWith(file => file.GetAwaiter().GetResult().Read(part), TaskScheduler.Default);
        known.Parts.Add(reading);
        return reading;
    }

    /// <summary>Closes the files of which all is read that anybody has wanted.</summary>
    public void Close()
    {
        foreach ((Texture texture, (Task<OpenPicture> file, List<Task> parts)) in open)
        {
            if (!parts.TrueForAll(static part => part.IsCompleted)) continue;
            if (file.IsCompletedSuccessfully) file.Result.Dispose();
            open.Remove(texture);
        }
    }
}
