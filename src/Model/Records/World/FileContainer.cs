namespace Orvane.Model.Records.World;

[Wire("Files")]
public sealed class FileContainer : DesignAbstractContainer<FileContainer, OvFile>
{
    public List<OvFile> files => Records;
}
