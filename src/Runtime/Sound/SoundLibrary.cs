using System.Xml;
using System.Xml.Linq;

namespace Orvane.Runtime;

/// <summary>
/// The sounds that come with the game, by their own names ("interface/click") or by those the game's code uses ("Click.ogg").
/// </summary>
public sealed class SoundLibrary
{
    private const string Folder = "art/sounds";
    private const string Table = "designs/Files.xml";
    private readonly Platform platform;
    private readonly Log log;
    private readonly Lazy<Dictionary<string, string>> names;
    private readonly Dictionary<string, AudioClip?> clips = [];

    internal SoundLibrary(Platform platform, Log log)
    {
        this.platform = platform;
        this.log = log;
        names = new(() => platform.Content.Once(typeof(SoundLibrary), ReadNames));
    }

    /// <summary>Null when the game brings no such sound: it may be one of the server's.</summary>
    public AudioClip? Find(string name)
    {
        if (!clips.TryGetValue(name, out AudioClip? clip)) clips[name] = clip = Read(name);
        return clip;
    }

    /// <summary>Looks for a sound without reading it.</summary>
    public bool Has(string name) => platform.Content.Exists(PathOf(name));

    private AudioClip? Read(string name)
    {
        bool isNamed = names.Value.TryGetValue(name, out string? sound);
        string path = PathOf(name);
        if (platform.Content.Exists(path)) return platform.Audio.Read(name, () => platform.Content.Read(path));
        if (isNamed) log.Error($"{Table}: '{name}' is to sound like '{sound}', which does not exist.");
        return null;
    }

    private string PathOf(string name) => $"{Folder}/{names.Value.GetValueOrDefault(name, name)}.qoa";

    private Dictionary<string, string> ReadNames()
    {
        if (!platform.Content.Exists(Table)) return [];
        try
        {
            return XElement.Parse(platform.Content.ReadText(Table)).Elements()
                .ToDictionary(file => Need(file, "Filename"), file => Need(file, "Sound"));
        }
        catch (Exception fault) when (fault is XmlException or ArgumentException)
        {
            log.Error($"{Table}: {fault.Message}");
            return [];
        }
    }

    private static string Need(XElement file, string name) =>
        (string?)file.Attribute(name) ?? throw new XmlException($"{file} has no {name}.");
}
