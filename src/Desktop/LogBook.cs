using System.Reflection;
using System.Text;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>
/// The log, in a file beside the player's data; faults also go to the console. The same fault is written once, or a
/// component that fails in every frame would fill the disk. The log of the last run is kept.
/// </summary>
internal sealed class LogBook : IDisposable
{
    private static readonly string version = ReadVersion();

    private readonly Lock writing = new();
    private readonly HashSet<string> faults = [];
    private readonly TextWriter console;
    private readonly Stream file = Stream.Null;

    public LogBook(string folder, TextWriter console)
    {
        this.console = console;
        string path = Path.Combine(folder, "log.txt");
        try
        {
            if (File.Exists(path)) File.Move(path, Path.Combine(folder, "log-before.txt"), true);
            // Without a buffer, so that what a full disk refuses isn't tried once more while the game closes.
            file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Another program holds it, as some do while somebody reads there: the game needs none.
        }
    }

    public bool HasErrors { get; private set; }

    public void Write(LogLine line) => Write(line.Level, line.Text, $"{(line.Scene == "" ? "" : $", {line.Scene}")}, frame {line.Frame}");

    /// <summary>What comes from beside the game's frames.</summary>
    public void Note(string text) => Write(LogLevel.Info, text, "");
    public void Warn(string text) => Write(LogLevel.Warning, text, "");
    public void Error(string text) => Write(LogLevel.Error, text, "");

    public void Dispose() => file.Dispose();

    /// <summary>The number, and where it is known the first letters of the commit: 1.0.0+2775469.</summary>
    private static string ReadVersion()
    {
        AssemblyInformationalVersionAttribute build = typeof(LogBook).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()!;
        string[] parts = build.InformationalVersion.Split('+');
        return parts.Length == 1 ? parts[0] : $"{parts[0]}+{parts[1][..7]}";
    }

    private void Write(LogLevel level, string text, string place)
    {
        lock (writing)
        {
            if (level != LogLevel.Info && !faults.Add(text)) return;
            string line = $"{level} in {version}{place}: {text}";
            HasErrors |= level == LogLevel.Error;
            if (level != LogLevel.Info) console.WriteLine(line);
            try
            {
                file.Write(Encoding.UTF8.GetBytes($"{DateTime.Now:HH:mm:ss} {line}\n"));
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                // The disk is full or gone: the console has the line, and the game goes on.
            }
        }
    }
}
