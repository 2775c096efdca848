namespace Orvane.Game.Battle.Scene.Report;

/// <summary>One line of the report. A heading knows the block that it opens.</summary>
public sealed class ReportLine(string text, ReportBlock? block)
{
    public string Text => text;
    public ReportBlock? Block => block;
}
