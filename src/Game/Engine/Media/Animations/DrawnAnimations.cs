/*
 * Reads an XML table into OvAnimation rows, which AnimationManager adds to its own table when it
 * awakes. Each row's sprite names are split at commas and looked up in the stage's sprites, which
 * also give the frame sizes. A name with "#" is one frame, and becomes a null entry if it is
 * unknown; an unknown strip adds no frame.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Orvane.Game.Engine.Media.Animations;

/// <summary>The animations that come with the game: what moves before any server has sent its table.</summary>
internal static class DrawnAnimations
{
    private const string File = "designs/Animations.xml";

    public static IReadOnlyList<OvAnimation> Of(Stage stage) =>
        stage.Platform.Content.Once(typeof(DrawnAnimations), () => Read(stage));

    private static List<OvAnimation> Read(Stage stage)
    {
        if (!stage.Platform.Content.Exists(File)) return [];
        try
        {
            // ToList runs the lazy query inside the try. Without it a bad number would throw
            // later, at whoever walks the rows.
            return XElement.Parse(stage.Platform.Content.ReadText(File)).Elements().Select(row => new OvAnimation
            {
                AnimationId = ReadNumber(row, nameof(OvAnimation.AnimationId)),
                Key = (string?)row.Attribute(nameof(OvAnimation.Key)) ?? "",
                Duration = ReadNumber(row, nameof(OvAnimation.Duration)),
                AnimationSprites = FramesOf(stage.Sprites, (string?)row.Attribute(nameof(OvAnimation.AnimationSprites)) ?? ""),
            }).ToList();
        }
        catch (Exception fault) when (fault is XmlException or FormatException)
        {
            stage.Run.Log.Error($"{File}: {fault.Message}");
            // One malformed number drops the whole table, not just its row.
            return [];
        }
    }

    /// <summary>The name of a strip stands for all its frames, "effect/fire#3" for one.</summary>
    private static SpriteDesign?[] FramesOf(SpriteLibrary sprites, string names) => names.Split(',')
        .SelectMany(name =>
            name.Contains('#') ? [name] : Enumerable.Range(1, sprites.Find(name)?.FrameCount ?? 0).Select(frame => $"{name}#{frame}"))
        .Select(name => sprites.Find(name) is not { } picture ? null : new SpriteDesign
        {
            SpriteKey = name,
            Width = (int)picture.Source.Width,
            Height = (int)picture.Source.Height,
        }).ToArray();

    /// <summary>
    /// A missing attribute counts as 0; text that is no number throws the FormatException that Read
    /// catches.
    /// </summary>
    private static int ReadNumber(XElement row, string name) =>
        int.Parse((string?)row.Attribute(name) ?? "0", CultureInfo.InvariantCulture);
}
