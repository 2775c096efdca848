using System.Text;

namespace Orvane.Game.Engine.Core.Library;

/// <summary>Text files in the player's data.</summary>
public static partial class DataHandler
{
    private static IFiles Files => GameRun.Current.Stage.Platform.Data;

    public static void SaveText(string fullPath, string text) => Files.Write(fullPath, Encoding.UTF8.GetBytes(text));

    /// <summary>Null when there is no such file.</summary>
    public static string? LoadText(string filePath) => Files.Exists(filePath) ? Files.ReadText(filePath) : null;
}
