using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;

namespace Orvane.Runtime;

/// <summary>
/// Small settings that outlive the run. They are held in memory, so reading one costs nothing, and written as a whole by
/// <see cref="Save"/>; workers may ask too. A value that isn't there, or is no number where one is asked for, is the given default.
/// Each file has a copy beside it, so that a damaged one costs nothing.
/// </summary>
public sealed class Prefs
{
    private static readonly JsonSerializerOptions readable = new() { WriteIndented = true };
    private readonly IFiles files;
    private readonly Action<string> warn;
    private readonly string name, copy;

    /// <summary>Files that can't be read. They stay as they are until something is saved in their place.</summary>
    private readonly List<string> broken = [];
    private readonly ConcurrentDictionary<string, string> values = new();

    /// <param name="warn">Gets one line for each fault: the game goes on without the file.</param>
    public Prefs(IFiles files, Action<string> warn, string name = "prefs.json")
    {
        this.files = files;
        this.warn = warn;
        this.name = name;
        copy = name + ".copy";
        Dictionary<string, string>? first = Read(name);
        Dictionary<string, string>? second = Read(copy);
        if ((first ?? second) is not { } kept)
        {
            IsLost = broken.Count > 0;
            return;
        }
        foreach ((string key, string value) in kept) values[key] = value;
        // One good file alone is the last one.
        if (first == null || second == null) Save();
    }

    /// <summary>Something was kept, and nothing of it can be read any more.</summary>
    public bool IsLost { get; }

    public IEnumerable<string> Names => values.Keys;

    public bool Has(string key) => values.ContainsKey(key);

    public string GetText(string key, string otherwise = "") => values.GetValueOrDefault(key, otherwise);

    public int GetInt(string key, int otherwise = 0) =>
        values.TryGetValue(key, out string? text) && int.TryParse(text, CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    public float GetFloat(string key, float otherwise = 0) =>
        values.TryGetValue(key, out string? text) && float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value)
            ? value : otherwise;

    public void Set(string key, string value) => values[key] = value;
    public void Set(string key, int value) => values[key] = value.ToString(CultureInfo.InvariantCulture);
    public void Set(string key, float value) => values[key] = value.ToString(CultureInfo.InvariantCulture);

    public void Remove(string key) => values.TryRemove(key, out _);
    public void Clear() => values.Clear();

    /// <summary>Other settings in the same folder.</summary>
    public Prefs Beside(string other) => new(files, warn, other);

    /// <summary>Writes all settings. When the disk refuses, the old file stays and the settings live on in memory.</summary>
    public void Save()
    {
        byte[] text = JsonSerializer.SerializeToUtf8Bytes(values, readable);
        try
        {
            foreach (string file in broken) SetAside(file);
            broken.Clear();
            files.Write(name, text);
            files.Write(copy, text);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            warn($"The settings could not be saved. {fault.Message}");
        }
    }

    private Dictionary<string, string>? Read(string file)
    {
        if (!files.Exists(file)) return null;
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(files.Read(file)) ?? throw new JsonException("It is empty.");
        }
        catch (Exception fault) when (fault is JsonException or IOException or UnauthorizedAccessException)
        {
            broken.Add(file);
            warn($"{file} can't be read, so the game starts without it; it is kept as {Aside(file)}. {fault.Message}");
            return null;
        }
    }

    private void SetAside(string file)
    {
        try
        {
            files.Write(Aside(file), files.Read(file));
        }
        catch (UnauthorizedAccessException)
        {
            // A game that was started as root has written it. Nothing could ever be saved while it is in the way.
            files.Move(file, Aside(file));
        }
    }

    private string Aside(string file)
    {
        string aside = file + ".broken";
        for (int number = 2; files.Exists(aside); number++) aside = $"{file}.broken-{number}";
        return aside;
    }
}
