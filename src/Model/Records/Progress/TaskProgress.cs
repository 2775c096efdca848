namespace Orvane.Model.Records.Progress;

/// <summary>A task as just received, and how far it was before.</summary>
public sealed class TaskProgress
{
    public required OvTask task { get; init; }
    public int lastProgressValue { get; init; }
}
