namespace Orvane.Model.Designs.Pictures;

/// <summary>A picture: a rectangle of an image file.</summary>
[Wire("Sprite")]
public sealed partial class SpriteDesign : OvObject
{
    [Wire] public int SpriteId { get; set; }
    [Wire] public string SpriteKey { get; set; } = "";
    [Wire] public int ImageFileId { get; set; }
    [Wire] public int X { get; set; } // pixels from the image's top left corner
    [Wire] public int Y { get; set; }
    [Wire] public int Width { get; set; }
    [Wire] public int Height { get; set; }
}
