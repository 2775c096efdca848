namespace Orvane.Game.Startup.Files;

public sealed partial class AssetFile
{
    /// <summary>From the last "." on; empty without one.</summary>
    public string FileExtension => Path.GetExtension(Filename);
}
