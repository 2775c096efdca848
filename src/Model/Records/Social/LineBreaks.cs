namespace Orvane.Model.Records.Social;

internal static class LineBreaks
{
    /// <summary>What players write travels with "%0a" for a line break.</summary>
    public static string Parse(string text) => text.Replace("%0a", "\n");
}
