namespace Orvane.Game.Startup.Files;

/// <summary>A file that an <see cref="AssetController"/> can fetch.</summary>
public sealed partial class AssetFile
{
    public int Id { get; set; }
    public string Filename { get; set; } = "";
    public DateTime DateUpdated { get; set; }
}
