/*
 * Scans the C# sources under three folders of the repository and fails with a list of path and
 * line number for each line that is too long.
 */
using System.Text.RegularExpressions;

namespace Orvane.Check.Tests;

public sealed partial class LineTests
{
    /// <summary>
    /// Five levels up from a folder such as tests/Check.Tests/bin/Debug/net is the root.
    /// </summary>
    private static readonly string root = Path.GetFullPath("../../../../..", AppContext.BaseDirectory);

    /// <summary>As .editorconfig says, which no compiler heeds.</summary>
    [Fact]
    public void Only_a_text_makes_a_line_longer_than_140_characters()
    {
        IEnumerable<string> tooLong =
            from folder in new[] { "src", "tests", "tools" }
            from file in Directory.EnumerateFiles(Path.Combine(root, folder), "*.cs", SearchOption.AllDirectories)
            where !file.Contains("/obj/")
            from line in File.ReadLines(file).Index()
            where line.Item.Length > 140 && !Text().IsMatch(line.Item)
            select $"{Path.GetRelativePath(root, file)}:{line.Index + 1}";
        Assert.Equal([], tooLong);
    }

    /// <summary>
    /// Forty or more characters between two quotes excuse a line.
    /// </summary>
    [GeneratedRegex("""
        "[^"]{40,}"
        """)]
    private static partial Regex Text();
}
