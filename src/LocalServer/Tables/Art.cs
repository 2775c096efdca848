using System.Text.Json;
using System.Xml.Linq;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Server;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The game's own pictures and sounds, as the protocol lists them.</summary>
internal sealed class Art(string folder)
{
    private readonly Lazy<Dictionary<string, Picture>> pictures = new(() => Read(Path.Combine(folder, "index.json")));

    /// <summary>Where the files lie that clients may fetch, by their names on the file host.</summary>
    private readonly Lazy<Dictionary<string, string>> hosted = new(() => Directory.EnumerateFiles(folder, "*.png")
        .Concat(Directory.EnumerateFiles(Path.Combine(folder, "sounds"), "*.qoa", SearchOption.AllDirectories))
        .ToDictionary(path => NameOnHost(Path.GetRelativePath(folder, path))));

    /// <summary>What the index says, for whoever wants to know whether it has changed.</summary>
    public byte[] Index => System.IO.File.ReadAllBytes(Path.Combine(folder, "index.json"));

    /// <summary>
    /// Animations of a strip: the protocol shows one picture after the other, "effect/fire#1,effect/fire#2". What plays just a
    /// strip has the number of its name, by which the other tables know it.
    /// </summary>
    public string SpreadFrames(string table)
    {
        XElement rows = XElement.Parse(table);
        foreach (XAttribute names in rows.Elements().Attributes("AnimationSprites"))
        {
            if (names.Value == (string?)names.Parent!.Attribute("Key"))
                names.Parent.SetAttributeValue("AnimationId", NameIds.Of(names.Value));
            names.Value = string.Join(',',
                names.Value.Split(',').SelectMany(name => FramesOf(name) is { Length: > 0 } frames ? frames : [name]));
        }
        return rows.ToString();
    }

    /// <summary>
    /// First the pictures that the game knows by a key or a number of their own, then all by their names. A game that is older than
    /// the picture fetches the page on which it stands.
    /// </summary>
    public IEnumerable<SpriteDesign> Sprites(XElement named) =>
    [
        .. from row in named.Elements()
           let key = (string?)row.Attribute("SpriteKey") ?? ""
           select Sprite((int?)row.Attribute("SpriteId") ?? NameIds.Of(key), key,
               pictures.Value.GetValueOrDefault((string)row.Attribute("Picture")!)),
        .. from picture in pictures.Value
           from frame in Enumerable.Range(0, picture.Value.Frames > 1 ? picture.Value.Frames + 1 : 1)
           let name = frame == 0 ? picture.Key : $"{picture.Key}#{frame}"
           select Sprite(NameIds.Of(name), name, picture.Value, Math.Max(frame - 1, 0)),
    ];

    /// <summary>
    /// Sounds that code asks for by name, then all sounds and pages of
    /// pictures by the numbers under which other tables mention them.
    /// </summary>
    public IEnumerable<OvFile> Files(XElement named) =>
    [
        .. from row in named.Elements()
           let name = (string)row.Attribute("Filename")!
           select File((int?)row.Attribute("Id") ?? NameIds.Of(name), name, FileType.Sound,
               $"sounds/{(string)row.Attribute("Sound")!}.qoa"),
        .. from path in Directory.EnumerateFiles(Path.Combine(folder, "sounds"), "*.qoa", SearchOption.AllDirectories)
        .Order(StringComparer.Ordinal)
           let name = Path.ChangeExtension(Path.GetRelativePath(Path.Combine(folder, "sounds"), path), null).Replace('\\', '/')
           select File(NameIds.Of(name), name, FileType.Sound, $"sounds/{name}.qoa"),
        .. from page in pictures.Value.Values.Select(picture => picture.Page).Distinct()
           select File(NameIds.Of(page), page, FileType.TextureAtlas, page),
    ];

    /// <summary>Where a file lies, by its name on the file host; null for any other name.</summary>
    public string? Find(string awsFilename) => hosted.Value.GetValueOrDefault(awsFilename);

    /// <summary>Null for a still picture.</summary>
    private string[] FramesOf(string name) => pictures.Value.GetValueOrDefault(name) is { Frames: > 1 } strip
        ? [.. Enumerable.Range(1, strip.Frames).Select(frame => $"{name}#{frame}")] : [];

    private static SpriteDesign Sprite(int id, string key, Picture? picture, int frame = 0) => picture == null
        ? new() { SpriteId = id, SpriteKey = key }
        : new()
        {
            SpriteId = id,
            SpriteKey = key,
            ImageFileId = NameIds.Of(picture.Page),
            X = picture.X + frame * picture.Width,
            Y = picture.Y,
            Width = picture.Width,
            Height = picture.Height,
        };

    private OvFile File(int id, string name, FileType type, string path)
    {
        FileInfo file = new(Path.Combine(folder, path));
        return new()
        {
            Id = id,
            Filename = name,
            FileType = type,
            AwsFilename = NameOnHost(path),
            Size = file.Exists ? file.Length : 0,
            DateUpdated = file.LastWriteTimeUtc,
        };
    }

    /// <summary>On the host, all files lie side by side.</summary>
    private static string NameOnHost(string path) => path.Replace('\\', '/').Replace('/', '-');

    private static Dictionary<string, Picture> Read(string file) =>
        JsonSerializer.Deserialize<Dictionary<string, Strip>>(System.IO.File.ReadAllBytes(file), JsonSerializerOptions.Web)!
            .ToDictionary(static strip => strip.Key, static strip => strip.Value.First);

    /// <summary>Where the first frame stands on its page.</summary>
    private sealed record Picture(string Page, int X, int Y, int Width, int Height, int Frames);

    /// <summary>A picture as the index tells of it.</summary>
    private sealed record Strip(string Page, int[] Area, int Frames)
    {
        public Picture First => new(Page, Area[0], Area[1], Area[2] / Frames, Area[3], Frames);
    }
}
