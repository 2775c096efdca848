using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Pictures;

/// <summary>A file that the game can download.</summary>
public sealed class OvFile : OvObject
{
    public OvFile() { }

    /// <summary>Stands in for a file that the table doesn't know.</summary>
    public OvFile(int requestedId)
    {
        Id = requestedId;
        Filename = "UnknownFile";
        DateUpdated = GameDate.Origin;
    }

    [Wire] public int Id { get; set; }
    [Wire] public string Filename { get; set; } = "";

    /// <summary>A cached copy that is older is fetched again.</summary>
    [Wire] public DateTime DateUpdated { get; set; }

    [Wire] public FileType FileType { get; set; }

    /// <summary>The scene that needs the file first.</summary>
    [Wire] public FileDownloadCategory FileDownloadCategory { get; set; }

    /// <summary>The path on the file host.</summary>
    [Wire] public string AwsFilename { get; set; } = "";

    [Wire] public double Size { get; set; }
    [Wire] public bool IsLanguageSpecific { get; set; }

    public bool ShouldPersistTextureData { get; set; }
    public bool UseLocalFile { get; set; }
    public bool InMemory { get; set; }
    public byte[]? ByteData { get; set; }

    /// <summary>From the last "." on; empty without one.</summary>
    public string FileExtension => Path.GetExtension(Filename);
}
