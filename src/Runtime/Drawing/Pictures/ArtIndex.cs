/*
 * Turns a JSON object, whose property names are picture names, into sprites. Read walks it with a
 * single forward-only reader, which the helpers take by reference so that each goes on where the
 * last one stopped. Sprites of the same page share one Texture. When all are read, those named
 * after their width are grouped by the rest of their name and joined as sizes of one picture.
 */
using System.Collections.Frozen;
using System.Globalization;
using System.Text.Json;

namespace Orvane.Runtime;

/// <summary>Reads the list of drawn pictures in one pass: it stands between the player's command and the first frame.</summary>
internal static class ArtIndex
{
    public const string File = Folder + "index.json";
    private const string Folder = "art/";
    private static readonly FrozenDictionary<string, int[]> noPoints = FrozenDictionary<string, int[]>.Empty;

    public static List<Sprite> Read(ReadOnlySpan<byte> text)
    {
        List<Sprite> sprites = new(4096);
        Dictionary<string, Texture> pages = [];
        Utf8JsonReader json = new(text);
        // Steps onto the opening brace, since NextName expects the reader to stand just before a
        // name or the closing brace.
        json.Read();
        while (NextName(ref json)) sprites.Add(ReadSprite(ref json, json.GetString()!, pages));
        IEnumerable<IGrouping<string, Sprite>> things = sprites.Where(NamesItsSize)
            .GroupBy(static sprite => Path.GetDirectoryName(sprite.Name)!);
        // Widest first: "coffee/32" comes before "coffee/16", both under the key that ends in
        // "coffee". A picture with only one size forms a group of its own.
        foreach (IGrouping<string, Sprite> sizes in things)
            Sprite.JoinSizes([.. sizes.OrderByDescending(static sprite => sprite.Source.Width)]);
        return sprites;
    }

    /// <summary>"item/tool/coffee/16" is the small picture of what "item/tool/coffee/32" shows.</summary>
    private static bool NamesItsSize(Sprite sprite) =>
        int.TryParse(sprite.Name.AsSpan(sprite.Name.LastIndexOf('/') + 1), NumberStyles.None, CultureInfo.InvariantCulture, out int size)
        && size == (int)sprite.Source.Width;

    private static Sprite ReadSprite(ref Utf8JsonReader json, string name, Dictionary<string, Texture> pages)
    {
        string page = "";
        int[] area = [];
        int frames = 1, speed = 0, border = 0;
        IReadOnlyDictionary<string, int[]> points = noPoints;
        json.Read();
        // Fields may come in any order, and a repeated one overwrites the earlier. Each branch
        // must use up its value whole, or the next NextName would meet a value and end the loop
        // early.
        while (NextName(ref json))
        {
            if (json.ValueTextEquals("page"u8)) page = ReadText(ref json);
            else if (json.ValueTextEquals("area"u8)) area = ReadNumbers(ref json);
            else if (json.ValueTextEquals("frames"u8)) frames = ReadNumber(ref json);
            else if (json.ValueTextEquals("framesPerSecond"u8)) speed = ReadNumber(ref json);
            else if (json.ValueTextEquals("border"u8)) border = ReadNumber(ref json);
            else if (json.ValueTextEquals("points"u8)) points = ReadPoints(ref json);
            else json.Skip();
        }
        // A missing area is still the empty array here, so it fails like one with three or five
        // numbers.
        if (area is not [var x, var y, var width, var height]) throw new FormatException($"'{name}' needs an area of four numbers.");
        if (!pages.TryGetValue(page, out Texture? texture)) texture = pages[page] = new Texture(Folder + page);
        // The page grows with each picture on it: one at y 100 with height 32 makes it at least
        // 132. The area spans all frames side by side, so a width of 64 with 4 frames gives 16 for
        // each.
        texture.Height = Math.Max(texture.Height, y + height);
        return new(name, texture, new(x, y, width / frames, height), Borders(border, points))
        {
            FrameCount = frames,
            FramesPerSecond = speed,
            Points = points,
        };
    }

    /// <summary>One number serves all sides, unless the picture names each of them.</summary>
    private static Insets Borders(int all, IReadOnlyDictionary<string, int[]> points) =>
        points.GetValueOrDefault("slices") is [var left, var top, var right, var bottom]
            ? new(left, top, right, bottom) : new(all, all, all, all);

    private static Dictionary<string, int[]> ReadPoints(ref Utf8JsonReader json)
    {
        Dictionary<string, int[]> points = [];
        json.Read();
        while (NextName(ref json)) points.Add(json.GetString()!, ReadNumbers(ref json));
        return points;
    }

    /// <summary>
    /// Uses up the closing bracket too, as the loop ends on the first token that is no number. A
    /// fraction such as 1.5 makes GetInt32 throw.
    /// </summary>
    private static int[] ReadNumbers(ref Utf8JsonReader json)
    {
        List<int> numbers = new(4);
        json.Read();
        while (json.Read() && json.TokenType == JsonTokenType.Number) numbers.Add(json.GetInt32());
        return [.. numbers];
    }

    /// <summary>
    /// False means that the closing brace has been used up, which leaves the reader ready for the
    /// enclosing object.
    /// </summary>
    private static bool NextName(ref Utf8JsonReader json) => json.Read() && json.TokenType == JsonTokenType.PropertyName;

    private static string ReadText(ref Utf8JsonReader json) => json.Read() ? json.GetString() ?? "" : "";

    private static int ReadNumber(ref Utf8JsonReader json) => json.Read() ? json.GetInt32() : 0;
}
