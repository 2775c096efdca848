namespace Orvane.Game.Startup.Files;

/// <summary>A file that an <see cref="AssetController"/> can fetch.</summary>
public sealed class AssetFile
{
    public int Id { get; set; }
    public string Filename { get; set; } = "";
    public DateTime DateUpdated { get; set; }

    /// <summary>From the last "." on; empty without one.</summary>
    public string FileExtension => Path.GetExtension(Filename);
}
