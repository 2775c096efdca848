namespace Orvane.Game.Battle.Scene.Report;

/// <summary>A heading that unfolds into lines and further blocks.</summary>
public sealed record ReportBlock(string Title, IReadOnlyList<string> Texts, IReadOnlyList<ReportBlock> Parts)
{
    public bool IsOpen { get; set; }

    /// <summary>What is to be seen below the heading; of its parts, as much as is open.</summary>
    public IEnumerable<ReportLine> Lines() =>
        [.. Texts.Select(text => new ReportLine(text, null)), .. Parts.SelectMany(part => part.WithHeading())];

    private IEnumerable<ReportLine> WithHeading() => [new(Title, this), .. IsOpen ? Lines() : []];
}
