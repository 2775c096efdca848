namespace Orvane.Game.Engine.Core.Library;

public static partial class DataHandler
{
    public static void SaveText(string filePath, string fileName, string text) => SaveText($"{filePath.TrimEnd('/')}/{fileName}", text);

    /// <summary>False when there was nothing to delete.</summary>
    public static bool DeleteDirectory(string fullPath)
    {
        string[] files = [.. Files.List(fullPath)];
        foreach (string file in files) Files.Delete(file);
        return files.Length > 0;
    }

    /// <summary>The name without its last ending, however often that occurs in it.</summary>
    public static string FileNameExcludeExtension(string file)
    {
        string name = Path.GetFileName(file);
        string extension = Path.GetExtension(name);
        return extension.Length == 0 ? name : name.Replace(extension, "", StringComparison.Ordinal);
    }
}
