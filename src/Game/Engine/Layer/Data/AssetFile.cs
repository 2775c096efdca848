namespace Orvane.Game.Engine.Layer.Data;

/// <summary>A file that the engine layer can download.</summary>
public sealed class AssetFile
{
    public int Id { get; set; }
    public string Filename { get; set; } = "";
    public DateTime DateUpdated { get; set; }
    public FileType FileType { get; set; }

    /// <summary>From the last "." on; empty without one.</summary>
    public string FileExtension => Path.GetExtension(Filename);
}
