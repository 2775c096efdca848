using System.Text.Json;
using System.Xml.Linq;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.World;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The game's own pictures and sounds, as the protocol lists them.</summary>
internal sealed class Art(string folder)
{
    private readonly Lazy<Dictionary<string, (int Width, int Height, int Frames)>> pictures = new(() => Read(Path.Combine(folder, "index.json")));

    /// <summary>What the index says, for whoever wants to know whether it has changed.</summary>
    public byte[] Index => File.ReadAllBytes(Path.Combine(folder, "index.json"));

    /// <summary>Animations of a strip: the protocol shows one picture after the other, "effect/fire#1,effect/fire#2".</summary>
    public string SpreadFrames(string table)
    {
        XElement rows = XElement.Parse(table);
        foreach (XAttribute names in rows.Elements().Attributes("AnimationSprites"))
            names.Value = string.Join(',', names.Value.Split(',').SelectMany(name => FramesOf(name) is { Length: > 0 } frames ? frames : [name]));
        return rows.ToString();
    }

    /// <summary>First the pictures that the game knows by a key or a number of their own, then all by their names.</summary>
    public IEnumerable<SpriteDesign> Sprites(XElement named) =>
    [
        .. from row in named.Elements()
           let key = (string?)row.Attribute("SpriteKey") ?? ""
           select Sprite((int?)row.Attribute("SpriteId") ?? NameIds.Of(key), key, pictures.Value.GetValueOrDefault((string)row.Attribute("Picture")!)),
        .. from picture in pictures.Value
           from name in FramesOf(picture.Key).Prepend(picture.Key)
           select Sprite(NameIds.Of(name), name, picture.Value),
    ];

    /// <summary>Sounds that code asks for by name, and all by the numbers under which other tables mention them.</summary>
    public IEnumerable<OvFile> Files(XElement named)
    {
        string sounds = Path.Combine(folder, "sounds");
        return
        [
            .. from row in named.Elements()
               let name = (string)row.Attribute("Filename")!
               select Sound((int?)row.Attribute("Id") ?? NameIds.Of(name), name),
            .. from file in Directory.EnumerateFiles(sounds, "*.wav", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
               let name = Path.ChangeExtension(Path.GetRelativePath(sounds, file), null).Replace('\\', '/')
               select Sound(NameIds.Of(name), name),
        ];
    }

    /// <summary>None for a still picture.</summary>
    private string[] FramesOf(string name) => pictures.Value.GetValueOrDefault(name).Frames is > 1 and int frames
        ? [.. Enumerable.Range(1, frames).Select(frame => $"{name}#{frame}")] : [];

    private static SpriteDesign Sprite(int id, string key, (int Width, int Height, int Frames) picture) =>
        new() { SpriteId = id, SpriteKey = key, Width = picture.Width, Height = picture.Height };

    private static OvFile Sound(int id, string name) => new() { Id = id, Filename = name, FileType = FileType.Sound };

    private static Dictionary<string, (int, int, int)> Read(string file)
    {
        using JsonDocument index = JsonDocument.Parse(File.ReadAllBytes(file));
        return index.RootElement.EnumerateObject().ToDictionary(picture => picture.Name, picture =>
        {
            JsonElement area = picture.Value.GetProperty("area");
            int frames = picture.Value.GetProperty("frames").GetInt32();
            return (area[2].GetInt32() / frames, area[3].GetInt32(), frames);
        });
    }
}
