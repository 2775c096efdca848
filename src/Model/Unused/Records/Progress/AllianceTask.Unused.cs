/*
 * Answers questions about an alliance task from its design and the current time.
 */
namespace Orvane.Model.Records.Progress;

public sealed partial class AllianceTask
{
    /// <summary>
    /// Without a design the comparison with null is false, so the task has neither started nor
    /// expired. It stays true after expiry.
    /// </summary>
    public bool HasStarted => TaskDesign?.AvailableFrom < Lookups.Current.CurrentTime;
    public bool HasExpired => TaskDesign?.AvailableTo < Lookups.Current.CurrentTime;
    public bool IsTemplate => TaskDesign?.IsTemplate ?? false;
}
