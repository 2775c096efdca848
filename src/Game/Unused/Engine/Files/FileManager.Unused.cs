/*
 * Answers questions about files by their id, and passes downloading and parsing on to the table.
 */
namespace Orvane.Game.Engine.Files;

public sealed partial class FileManager
{
    /// <summary>
    /// An unknown id gives null, which equals no category, so the answer is false.
    /// </summary>
    public bool FileIsCategory(int fileID, FileDownloadCategory category) => GetFileById(fileID)?.FileDownloadCategory == category;
    public bool DoesFileExist(int fileId) => DoesFileExist(GetFileById(fileId));

    public void DownloadFiles(Action<Outcome>? handler) => table.Download(handler);
    public void ParseFiles(string xml) => table.Parse(xml);
}
