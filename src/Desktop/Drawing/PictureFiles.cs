using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>Reads picture files on workers, each of them once for all that a frame needs of it.</summary>
internal sealed class PictureFiles(IFiles content)
{
    /// <summary>Half of the processor. The other half goes on drawing.</summary>
    private static readonly TaskScheduler readers =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 2)).ConcurrentScheduler;

    private readonly Dictionary<Texture, (Task<OpenPicture> File, List<Task> Parts)> wanted = [];

    /// <summary>A part of a picture, or all of it. Reading begins with <see cref="Start"/>.</summary>
    public Task<Picture> Read(Texture texture, Rect part)
    {
        if (!wanted.TryGetValue(texture, out (Task<OpenPicture> File, List<Task> Parts) known))
            wanted[texture] = known = (new(() => new OpenPicture(texture.Files ?? content, texture.Path!)), []);
        Task<Picture> reading = known.File.ContinueWith(file => file.GetAwaiter().GetResult().Read(part), TaskScheduler.Default);
        known.Parts.Add(reading);
        return reading;
    }

    public void Start()
    {
        foreach ((Task<OpenPicture> file, List<Task> parts) in wanted.Values)
        {
            file.Start(readers);
            Task.Factory.ContinueWhenAll([.. parts], _ =>
            {
                if (file.IsCompletedSuccessfully) file.Result.Dispose();
            }, CancellationToken.None, TaskContinuationOptions.None, TaskScheduler.Default);
        }
        wanted.Clear();
    }
}
