using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Startup.Files;

/// <summary>Tells which files must be on the device before something can be shown. Each call adds to the set.</summary>
public static class AssetDownloadHelper
{
    /// <summary>The files of a record, and of the records that it shows with itself.</summary>
    public static HashSet<int> FilesOf(OvObject? record) => Gather(files => files.Add(record));

    public static HashSet<int> FilesOf(IEnumerable<OvObject?> records) => Gather(files => files.Add(records.OfType<OvObject>()));
    public static HashSet<int> FilesOf(IEnumerable<OvResourceGroup> rewards) => Gather(files => files.Add(rewards));
    public static HashSet<int> FilesOf(FileDownloadCategory category) => Gather(files => files.Add(category));

    /// <summary>All pictures and sounds of a record, and of the records that it shows with itself.</summary>
    public static void ExtractFileIds(HashSet<int> fileIds, OvObject? record) => new FileGatherer(fileIds).Add(record);

    /// <summary>Collects the files of a table of the regional activities.</summary>
    public static void ExtractFileIds(HashSet<int> fileIds, OvJsonObject? table) => new FileGatherer(fileIds).Add(table as ActivityProfile);

    /// <summary>Without its portrait and sounds when only the sprites are wanted.</summary>
    public static void ExtractFileIds(HashSet<int> fileIds, CharacterDesign? design, bool characterSpritesOnly,
        bool includeActionSprites) =>
        new FileGatherer(fileIds).Add(design, characterSpritesOnly, includeActionSprites);

    /// <summary>With the content, the files of what comes out of the item are collected, too.</summary>
    public static void ExtractFileIds(HashSet<int> fileIds, ItemDesign? design, bool includeContent) =>
        new FileGatherer(fileIds).Add(design, includeContent);

    public static void ExtractFileIds(HashSet<int> fileIds, OvResourceGroup reward) => new FileGatherer(fileIds).Add(reward);

    /// <summary>What the server says a scene needs.</summary>
    public static void ExtractFileIds(HashSet<int> fileIds, FileDownloadCategory category) => new FileGatherer(fileIds).Add(category);

    private static HashSet<int> Gather(Action<FileGatherer> gather)
    {
        HashSet<int> files = [];
        gather(new(files));
        return files;
    }
}
