namespace Orvane.Game.Engine.Shared.Extensions;

public static class FileInfoExtensions
{
    /// <summary>True when another program has the file open, or when it isn't there.</summary>
    public static bool IsLocked(this FileInfo file)
    {
        try
        {
            using FileStream opened = file.Open(FileMode.Open, FileAccess.Read, FileShare.None);
            return false;
        }
        catch (IOException)
        {
            return true;
        }
    }
}
