using System.Globalization;
using System.Xml;

namespace Orvane.Game.Engine.Media;

/// <summary>
/// The drawn pictures behind the sprites that the game asks for by key or by id. The design table "Sprites" binds them,
/// so a picture is replaced there and not in the code.
/// </summary>
public sealed class DrawnSprites
{
    private const string File = "designs/Sprites.xml";
    private readonly Dictionary<string, string> pictures;
    private readonly Stage stage;

    public DrawnSprites(Stage stage)
    {
        this.stage = stage;
        pictures = stage.Platform.Content.Once(typeof(DrawnSprites), () => Read(stage));
    }

    public IEnumerable<string> Keys => pictures.Keys;

    /// <summary>What the game can show before any server has sent its table.</summary>
    public IEnumerable<SpriteDesign> Designs => Keys.Select(key => Describe(key, Find(key)!));

    /// <summary>Null for a key that the table lacks; a picture that is named but not drawn has a stand-in.</summary>
    public Sprite? Find(string key) =>
        pictures.TryGetValue(key, out string? picture) ? stage.Sprites.Find(picture) ?? stage.Sprites.Missing : null;

    public Sprite? Find(int id) => Find(id.ToString(CultureInfo.InvariantCulture));

    /// <summary>Keys and ids share one dictionary, because no key is a number.</summary>
    private static Dictionary<string, string> Read(Stage stage)
    {
        Dictionary<string, string> pictures = [];
        if (!stage.Platform.Content.Exists(File)) return pictures;
        try
        {
            using XmlReader row = XmlReader.Create(new MemoryStream(stage.Platform.Content.Read(File)));
            while (row.ReadToFollowing("Sprite"))
            {
                string name = row.GetAttribute("SpriteKey") ?? row.GetAttribute("SpriteId") ?? "";
                if (!pictures.TryAdd(name, row.GetAttribute("Picture") ?? ""))
                    stage.Run.Log.Error($"{File}({((IXmlLineInfo)row).LineNumber}): '{name}' has a picture already.");
            }
        }
        catch (XmlException fault)
        {
            stage.Run.Log.Error($"{File}: {fault.Message}");
        }
        return pictures;
    }

    private static SpriteDesign Describe(string key, Sprite sprite)
    {
        bool isId = int.TryParse(key, CultureInfo.InvariantCulture, out int id);
        return new() { SpriteId = id, SpriteKey = isId ? "" : key, Width = (int)sprite.Source.Width, Height = (int)sprite.Source.Height };
    }
}
