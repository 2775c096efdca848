/*
 * Collects Activity records under the wire name "Activity", which is singular here.
 */
namespace Orvane.Model.Records.Regional;

[Wire("Activity")]
public sealed class ActivityContainer : RecordContainer<ActivityContainer, Activity>
{
    public List<Activity> activities => Records;
}
