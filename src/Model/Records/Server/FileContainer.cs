/*
 * Collects OvFile records under the wire name Files; files passes on the inherited Records.
 */
namespace Orvane.Model.Records.Server;

[Wire("Files")]
public sealed class FileContainer : DesignAbstractContainer<FileContainer, OvFile>
{
    public List<OvFile> files => Records;
}
