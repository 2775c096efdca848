using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;

namespace Orvane.Runtime;

/// <summary>
/// Small settings that outlive the run. They are held in memory, so reading one costs nothing, and written as a whole by
/// <see cref="Save"/>; workers may ask too. A value that isn't there, or is no number where one is asked for, is the given default.
/// </summary>
public sealed class Prefs
{
    private const string Name = "prefs.json";
    private static readonly JsonSerializerOptions readable = new() { WriteIndented = true };
    private readonly IFiles files;
    private readonly Action<string> warn;
    private readonly ConcurrentDictionary<string, string> values = new();

    /// <param name="warn">Gets one line for each fault: the game goes on without the file.</param>
    public Prefs(IFiles files, Action<string> warn)
    {
        (this.files, this.warn) = (files, warn);
        if (files.Exists(Name)) Read(files.Read(Name));
    }

    public bool Has(string key) => values.ContainsKey(key);

    public string GetText(string key, string otherwise = "") => values.GetValueOrDefault(key, otherwise);

    public int GetInt(string key, int otherwise = 0) =>
        values.TryGetValue(key, out string? text) && int.TryParse(text, CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    public float GetFloat(string key, float otherwise = 0) =>
        values.TryGetValue(key, out string? text) && float.TryParse(text, CultureInfo.InvariantCulture, out float value) ? value : otherwise;

    public void Set(string key, string value) => values[key] = value;
    public void Set(string key, int value) => values[key] = value.ToString(CultureInfo.InvariantCulture);
    public void Set(string key, float value) => values[key] = value.ToString(CultureInfo.InvariantCulture);

    public void Remove(string key) => values.TryRemove(key, out _);
    public void Clear() => values.Clear();

    /// <summary>Writes all settings. When the disk refuses, the old file stays and the settings live on in memory.</summary>
    public void Save()
    {
        try
        {
            files.Write(Name, JsonSerializer.SerializeToUtf8Bytes(values, readable));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            warn($"The settings could not be saved. {fault.Message}");
        }
    }

    private void Read(byte[] file)
    {
        try
        {
            foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, string>>(file) ?? []) values[key] = value;
        }
        catch (JsonException fault)
        {
            files.Write($"{Name}.broken", file);
            warn($"{Name} is broken, so the game starts with its default settings; the file is kept as {Name}.broken. {fault.Message}");
        }
    }
}
