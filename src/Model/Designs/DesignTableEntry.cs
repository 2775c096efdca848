using Orvane.Model.Records.Account;

namespace Orvane.Model.Designs;

/// <summary>A table of game data as a server hands it out.</summary>
/// <param name="Table">The element that holds the rows, in replies and in files.</param>
/// <param name="Version">The setting that tells the current version.</param>
/// <param name="Request">Where the table can be had alone, with the names of the fields that a client sends.</param>
public sealed record DesignTableEntry(string Table, string Version, string Request)
{
    /// <summary>What clients call their copy.</summary>
    public string Name { get; init; } = Table;

    /// <summary>It has other rows at another time and doesn't tell them before: whoever plays on asks each day.</summary>
    public bool IsDaily { get; init; }

    public string Path { get; } = Request[..Request.IndexOf('?')];

    /// <summary>The root of the reply: the path without its folder and its number.</summary>
    public string Reply { get; } = Request[(Request.LastIndexOf('/') + 1)..Request.IndexOf('?')].TrimEnd("0123456789".ToCharArray());

    public int VersionIn(Setting setting) => (int)typeof(Setting).GetProperty(Version)!.GetValue(setting)!;
}
