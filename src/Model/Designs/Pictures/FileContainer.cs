/*
 * Holds the file records under their wire name, with files reading Records.
 */
namespace Orvane.Model.Designs.Pictures;

[Wire("Files")]
public sealed class FileContainer : DesignAbstractContainer<FileContainer, OvFile>
{
    public List<OvFile> files => Records;
}
